#include "service/neighbours/Newcomers.h"

#include "cards/tables/PlayerStatTBL.h"

namespace Service::Neighbours {
float CardOverall(const Cards::Owned& card) {
    return float(PlayerStatTBL::GetData(card.tid)->overall) + float(card.growth.enhanceCount) * ofALevel +
           float(card.growth.trainingCount) * ofATraining;
}

bool TakePlace(std::vector<Cards::Owned>& lineup, Cards::Owned newcomer) {
    const auto person = newcomer.design()->playerTID;
    const auto position = newcomer.design()->mainposition;
    auto isHimself = [=](auto& card) { return card.design()->playerTID == person; };
    const bool isThere = std::ranges::any_of(lineup, isHimself);
    Cards::Owned *weakest = nullptr, *starter = nullptr;
    for (auto& card : lineup) {
        if (isThere ? !isHimself(card) : card.design()->mainposition != position) continue;
        if (!weakest || CardOverall(card) < CardOverall(*weakest)) weakest = &card;
    }
    if (!weakest || CardOverall(newcomer) <= CardOverall(*weakest)) return false;
    newcomer.place = weakest->place;
    *weakest = newcomer;
    if (newcomer.place.position != PlayerPosition::Max) return true;
    for (auto& card : lineup)  // the better of the two plays
        if (card.design()->mainposition == position && card.place.position != PlayerPosition::Max &&
            CardOverall(card) < CardOverall(newcomer))
            starter = &card;
    if (starter) std::swap(starter->place, weakest->place);
    return true;
}
}  // namespace Service::Neighbours

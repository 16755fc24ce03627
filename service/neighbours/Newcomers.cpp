/*
 * Decides whether a card gets into a lineup and whose place it takes. PlaceFor only looks, while
 * TakePlace uses its answer to change the lineup.
 */
#include "service/neighbours/Newcomers.h"

#include "cards/tables/PlayerStatTBL.h"

namespace Service::Neighbours {
// Overall 70 with three enhancements and six trainings makes 70 + 2.01 + 0.5 = 72.51. The card
// must be in the table.
float CardOverall(const Cards::Owned& card) {
    return float(PlayerStatTBL::GetData(card.tid)->overall) + float(card.growth.enhanceCount) * ofALevel +
           float(card.growth.trainingCount) * ofATraining;
}

// If the same player is there already, only his own card can go, whatever its position. An equal
// overall isn't enough. The result points into the lineup and lasts as long as that isn't resized.
const Cards::Owned* PlaceFor(const Cards::Owned& newcomer, const std::vector<Cards::Owned>& lineup) {
    const auto design = newcomer.design();
    auto isHimself = [&](auto& card) { return card.design()->playerTID == design->playerTID; };
    const bool isThere = std::ranges::any_of(lineup, isHimself);
    const Cards::Owned* weakest = nullptr;
    for (auto& card : lineup) {
        if (isThere ? !isHimself(card) : card.design()->mainposition != design->mainposition) continue;
        if (!weakest || CardOverall(card) < CardOverall(*weakest)) weakest = &card;
    }
    return weakest && CardOverall(newcomer) > CardOverall(*weakest) ? weakest : nullptr;
}

bool TakePlace(std::vector<Cards::Owned>& lineup, Cards::Owned newcomer) {
    const Cards::Owned* found = PlaceFor(newcomer, lineup);
    if (!found) return false;
    Cards::Owned& own = lineup[size_t(found - lineup.data())];
    newcomer.place = own.place;
    own = newcomer;
    auto isOnBench = [](auto& card) { return card.place.position == PlayerPosition::Max; };
    // A newcomer of 75 who replaced a 68 on the bench changes places with a fielded 72 of his
    // position. After that he is no longer on the bench, so no second swap follows.
    for (auto& card : lineup)  // the better of the two plays
        if (isOnBench(own) && !isOnBench(card) && card.design()->mainposition == own.design()->mainposition &&
            CardOverall(card) < CardOverall(own))
            std::swap(card.place, own.place);
    return true;
}
}  // namespace Service::Neighbours

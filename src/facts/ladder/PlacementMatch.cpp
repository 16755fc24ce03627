#include "facts/ladder/PlacementMatch.h"

#include <algorithm>

#include "facts/club/MyClubCommonDefineTBL.h"

namespace MyClub {
PlacementMatch::PlacementMatch() : action(size_t(maxCount())), highlight(size_t(maxCount())) {}

int PlacementMatch::maxCount() {
    return MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::VERSUS_PLACEMENT_MATCH_MAX_COUNT);
}

void PlacementMatch::Set(LadderType type, const Data& data) {
    auto& matches = type == LadderType::Action ? action : highlight;
    if (data.matchNo >= 1 && size_t(data.matchNo) <= matches.size()) matches[size_t(data.matchNo - 1)] = data;
}

void PlacementMatch::Reset(LadderType type) {
    (type == LadderType::Action ? action : highlight).assign(size_t(maxCount()), {});
}

int PlacementMatch::GetCurrRound(LadderType type) const {
    int round = 0;
    for (auto& match : Of(type)) round = std::max(round, match.matchNo);
    return round;
}
}  // namespace MyClub

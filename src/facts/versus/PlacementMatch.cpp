#include "facts/versus/PlacementMatch.h"

#include <algorithm>

#include "facts/club/MyClubCommonDefineTBL.h"

namespace MyClub {
PlacementMatch::PlacementMatch() : action(size_t(maxCount())), highlight(size_t(maxCount())) {}

int PlacementMatch::maxCount() {
    return MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::VERSUS_PLACEMENT_MATCH_MAX_COUNT);
}

void PlacementMatch::Set(VersusType type, const Data& data) {
    auto& matches = type == VersusType::Action ? action : highlight;
    if (data.matchNo >= 1 && size_t(data.matchNo) <= matches.size()) matches[size_t(data.matchNo - 1)] = data;
}

void PlacementMatch::Reset(VersusType type) {
    (type == VersusType::Action ? action : highlight).assign(size_t(maxCount()), {});
}

int PlacementMatch::GetCurrRound(VersusType type) const {
    int round = 0;
    for (auto& match : Of(type)) round = std::max(round, match.matchNo);
    return round;
}
}  // namespace MyClub

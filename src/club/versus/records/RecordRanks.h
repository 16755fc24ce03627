#pragma once
#include <vector>

#include "cards/records/PlayerRecord.h"
#include "cards/records/TeamRecord.h"
#include "club/season/boards/awards/AwardRace.h"
#include "club/versus/VersusHistory.h"

namespace MyClub::Utility {
// The club's best five of a ladder's season; who has nothing to show is left out.
std::vector<Season::Leader> GetRecordRank(const TeamRecord& team, UnitEnum::PlayerRecord type);
// The best of all clubs, as the service tells them.
std::vector<Season::Leader> ToLeaders(const VersusTopRank& ranks);
}  // namespace MyClub::Utility

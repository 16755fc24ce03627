#pragma once
#include <vector>

#include "cards/records/PlayerRecord.h"
#include "cards/records/TeamRecord.h"
#include "facts/ladder/LadderHistory.h"
#include "facts/season/awards/AwardRace.h"

namespace MyClub::Utility {
// The club's best five of a ladder's season; who has nothing to show is left out.
std::vector<Season::Leader> GetRecordRank(const TeamRecord& team, UnitEnum::PlayerRecord type);
// The best of all clubs, as the service tells them.
std::vector<Season::Leader> ToLeaders(LadderTopRank ranks);
}  // namespace MyClub::Utility

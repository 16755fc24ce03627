#pragma once
#include <span>
#include <string>

struct MyClubHeadCoachKindData;

namespace Match {
class xPlayerData;
}

namespace MyClub::Utility {
// Adds his bonuses to the players of a match. Whether his contract runs is for the caller to know.
void AddCoachBonus(int headCoachTID, std::span<Match::xPlayerData> players);
// Whose figures stand below: those of his club's players, or of all others.
std::string TitleOfHelped(const MyClubHeadCoachKindData& coach, bool isHisClub);
}  // namespace MyClub::Utility

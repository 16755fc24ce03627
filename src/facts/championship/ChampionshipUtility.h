#pragma once
#include <array>
#include <string>

#include "facts/championship/BracketRules.h"

// How the screens name the rounds of a championship, and what it pays.
namespace Championship::Utility {
std::string GetGroupName(int divisionNo);  // A to H; 0 for the winners' rounds
std::string GetRoundName(int roundOf, bool isDivision);
std::string GetRoundMatchName(int roundOf, bool isDivision);
std::string GetRankName(RankType rank, bool isGroup);
std::string GetRankName(int roundOf, bool isDivision);
std::string GetRankName(int roundNo, int totalRoundNo, bool isDivision);
std::string GetChampionshipState(int champState);  // before the tournament

std::array<int, 2> SharesOfFees(int costTID);  // the winner's and the runner-up's, in percent
}  // namespace Championship::Utility

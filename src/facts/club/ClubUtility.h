#pragma once
#include <span>

#include "cards/PlayerBaseList.h"
#include "cards/PlayerStat.h"

namespace Match {
class xPlayerData;
}

namespace MyClub {
struct Attribute;
}

namespace MyClub::Utility {
// What a club has made of a player of whom the service tells only the facts, on his way into a match.
void AddTraining(PlayerDetailStat stat, int value, Match::xPlayerData& player);
void AddSkills(std::span<const Attribute> skills, Match::xPlayerData& player);
void AddEnhancement(int cardTID, int level, Match::xPlayerData& player);
int GetPlayerTIDByUIDAtInGameData(int cardUID, std::span<const Match::xPlayerData> players);  // 0 when he isn't there

PlayerList GetNeedConditionUpPlayers(PlayerList cards);
std::string GetWinRateString(int wins, int losses);  // "0.750"
}  // namespace MyClub::Utility

/*
 * Offers the names and a few plain facts of players, positions, pitches, ratings and stadiums to
 * whoever shows them. A cardTID means one card, while a playerTID means a person who can have
 * cards from several years and so needs a year beside it.
 */
#pragma once
#include <string>

#include "cards/PlayerPosition.h"
#include "cards/PlayerStat.h"
#include "cards/RosterType.h"
#include "cards/utility/UnitEnum.h"
#include "runtime/object/Shared.h"

struct StadiumData;

// What players, positions, pitches and ratings are called.
namespace Manage::Utility {
// "--" when there is no such card.
std::string GetPlayerNameText(int cardTID);
std::string GetPlayerYearNameText(int cardTID);  // "'17 Kim"
// The card of a person from that year; from his last one for 0.
int GetPlayerTIDByPlayerUniqueTID(int playerTID, int year);
std::string GetPlayerNameTextByPlayerUniqueID(int playerTID, int year);
// PlayerPosition::Max when there is no such card.
PlayerPosition GetPlayerMainPosition(int cardTID);

bool IsPitcherPosition(PlayerPosition position);
bool IsFormationIgnorePosition(PlayerPosition position);  // he doesn't field there
std::string GetPositionName(PlayerPosition position);
std::string GetPositionName(int cardTID);
std::string GetPositionNameENG(PlayerPosition position);  // "SS"
std::string GetPositionNameENG(int cardTID);
std::string GetRoleString(PlayerPosition position);
// 0 for a position without a role text.
int GetRoleStringTID(PlayerPosition position);
// Slots run from 0 to 10; others give "--".
std::string GetLineupPositionPitcherName(int slotIndex);
std::string GetAllStarPositionPitcherName(int slotIndex);

std::string GetPitchTypeString(int pitchTID);
std::string GetPitchTypeEngString(int pitchTID);
std::string GetStatName(PlayerDetailStat stat);
std::string GetStatName(PlayerStat stat);
std::string GetStatName(UnitEnum::PlayerStat stat, UnitEnum::Length length);
inline std::string GetStatDesc(PlayerDetailStat) { return ""; }
std::string GetRosterName(RosterType roster);

Row<StadiumData> GetStadiumData(int stadiumTID);
// Empty when the stadium is unknown.
std::string GetStadiumName(int stadiumTID, bool isShort);
}  // namespace Manage::Utility

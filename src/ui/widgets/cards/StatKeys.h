#pragma once
#include "cards/PlayerPosition.h"
#include "cards/PlayerStat.h"
#include "cards/utility/UnitEnum.h"

class PlayerBase;

// The ratings of cards by the keys that widgets have: a main rating, then its two parts.
namespace UnitUtil {
PlayerStat ConvertToStat(UnitEnum::PlayerStat stat);              // Max for what is no main rating
PlayerDetailStat ConvertToDetailStat(UnitEnum::PlayerStat stat);  // Max for what is no part
// 0 without a card. D_Position is how well he plays there.
int GetStat(const PlayerBase* card, UnitEnum::PlayerStat stat, PlayerPosition position);
}  // namespace UnitUtil

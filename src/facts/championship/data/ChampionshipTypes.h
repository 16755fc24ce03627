#pragma once
#include "runtime/base/Enum.h"

namespace Championship {
ENUM(ChampMode, None = -1, Official, Custom)
// As the server says it, and as the screens tell it apart by what is left of the time.
ENUM(ChampState, None, Wait, Tryout, TryoutReward, Tournament, Reward, End)
ENUM(RoomState, None, Recruit, StartWait, TryoutPlay, TryoutBlock, TryoutReward, PlayReady, PlaySingle, PlayBlock,
     Reward, End)
ENUM(RosterType, None, MyClubTeam, SystemTeam, SystemCard, Max)  // what the members play with
ENUM(RankType, None, Winner, Second, Roundof4, Roundof8, Roundof16, Roundof32, Roundof64, Roundof128, Max)
ENUM(MatchState, Wait, Playing, End)
ENUM(DrawRecType, None, HR, HIT, SO, FIELD)  // what decided a drawn match
}  // namespace Championship

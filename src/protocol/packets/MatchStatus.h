#pragma once
#include "runtime/base/Enum.h"

namespace Net {
// What a player does in a match between two people.
ENUM(MatchPlayerStatus, Disconnect, Init, Ready, Loading, Wait, Play, View, Max)
// How far such a match has come.
ENUM(MatchStatus, Init, Buff, Ready, Start, Load, LoadComplete, Intro, IntroComplete, BatterAdmission,
     BatterAdmissionComplete, Prepare2Throw, Prepare2ThrowComplete, Throw, ThrowEnd, TurnEnd, TurnEndComplete, Swing,
     InPlay, InPlayEnd, Score, ScoreComplete, Pause, ChangePlayerComplete, ChangeInning, ChangeInningComplete, Wait,
     End, Exit, Max)
}  // namespace Net

#pragma once
#include "runtime/base/Enum.h"

// What the commentators may speak about.
ENUM(CommentarySituation, None, Openning, InningChange, Closing, BatterAdmission, BatterChange, PitcherChange, Pitching,
     Ball, Strike, SwingOut, BaseOnBalls, HitByPitch, WildPitch, Hold, FoulBall, Bunt, InField, OutField,
     BallCatchByDefender, Hit, Homerun, Error, Hustle, DefenderThrow, DefenderThrowResult, DoublePlay, SwingStrike,
     StrikeOut, Foul, FoulFlyOut, HoldJudge, Steal, StealSuccess, StealFail, GainPoint, LostPoint, HomerunCalled, Max)

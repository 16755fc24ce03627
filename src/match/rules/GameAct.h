#pragma once
#include "match/rules/atbat/Batting.h"
#include "match/rules/atbat/Hold.h"
#include "match/rules/atbat/OverLead.h"
#include "match/rules/atbat/Pitching.h"
#include "match/rules/atbat/Shift.h"
#include "match/rules/atbat/Steal.h"
#include "match/rules/change/Change.h"

namespace Tavo::Mechanism {
class BallPhysics;
}

namespace Match {
// All that the two sides decide in a turn at bat, whether a person decides it or the computer.
class GameAct {
public:
    explicit GameAct(GameManager& gameMgr);
    void Reset();  // after every turn; a shift stays until the next batter

    static HitResult CalcHitResult(const GameInfo& gameInfo, const Engine::BallPhysics& ball);
    static HitResult CalcNonHitResult(const GameInfo& gameInfo, Vec2 ballZeroPos);
    static bool IsNotOutSituation(const GameInfo& gameInfo);  // he may run on a third strike in the dirt
    // Is a row of the substitution tables meant for this match? -1 is any.
    static bool IsEnabledMode(const GameManager& gameMgr, int mode, int subMode);

    Pitching pitching;
    Hold hold;
    Steal steal;
    OverLead overLead;
    Batting batting;
    Change change;
    Shift shift;
};
}  // namespace Match

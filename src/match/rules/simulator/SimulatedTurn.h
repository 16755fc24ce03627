#pragma once
#include <array>

#include "cards/records/GameSituationType.h"
#include "engine/core/EngineTypes.h"

namespace Match {
class Player;
class Team;

// Hits stand in a row by their runs; home runs by those who score, the batter among them.
ENUM(SimulationResult, _NONE, _BALLS, _BALLS_1POINT, _STRIKE_OUT, _HIT, _HIT_1POINT, _HIT_2POINT, _HIT_2BASE,
     _HIT_2BASE_1POINT, _HIT_2BASE_2POINT, _HIT_2BASE_3POINT, _HIT_3BASE, _HIT_3BASE_1POINT, _HIT_3BASE_2POINT,
     _HIT_3BASE_3POINT, _OUTFIELD_F_OUT, _OUTFIELD_F_OUT_2BASE_2_3BASE_OUT, _OUTFIELD_F_OUT_2BASE_2_3BASE,
     _OUTFIELD_F_OUT_3BASE_2_HOME_OUT, _OUTFIELD_F_OUT_3BASE_2_HOME_1POINT, _INFIELD_B_OUT = 21, _INFIELD_B_2OUT,
     _INFIELD_B_OUT_3BASE_2_HOME_1POINT = 24, _INFIELD_B_2OUT_3BASE_2_HOME_1POINT = 26, _STEAL_12BASE = 29,
     _STEAL_12BASE_FAIL, _STEAL_23BASE, _STEAL_23BASE_FAIL, _STEAL_3HBASE, _STEAL_3HBASE_FAIL, _HOMERUN_1RUNNER,
     _HOMERUN_2RUNNER, _HOMERUN_3RUNNER, _HOMERUN_4RUNNER)

// What the ratings and chance made of one turn.
struct SimulatedTurn {
    struct Runner {
        Player* player = nullptr;
        MBaseType target = MBaseType::None;  // None where he stays
        bool isOut = false;
    };
    using Offense = std::array<Player*, 4>;  // the batter, and who is on first, second and third

    // A steal, if anybody may and does try one; else the batter's whole plate appearance.
    static SimulatedTurn Decide(const Offense& offense, const Team& defense, int outCount, bool maySteal = true);
    static int DrawErrors(const Team& team);  // of a whole game

    GameSituationType situation() const;  // BB SO HIT HIT_2B HIT_3B HR AO SF GO GDP, SB or CS
    int GetScore() const;
    bool isSteal() const;
    Player* player() const;  // the batter, or he who steals

    int usualPitches = 0;  // of a turn at bat between these two
    SimulationResult simResult = SimulationResult::_NONE;
    std::array<Runner, 4> runners;  // as in Offense, when the turn began
};
}  // namespace Match

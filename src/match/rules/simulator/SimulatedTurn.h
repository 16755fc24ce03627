#pragma once
#include <array>

#include "engine/core/EngineTypes.h"
#include "match/data/GameSituationType.h"

namespace Match {
class Player;
class Team;

// What the ratings and chance made of one turn.
struct SimulatedTurn {
    // The batter, or the runner who began the turn on that base.
    struct Runner {
        Player* player = nullptr;
        MBaseType target = MBaseType::None;  // None where he stays
        bool isOut = false;
    };
    using Runners = std::array<Player*, 3>;  // on first, second and third

    // A steal, if anybody tries one; else the batter's whole plate appearance.
    static SimulatedTurn Decide(const Team& attack, const Team& defense, const Runners& onBase, int outCount);
    static int DrawErrors(const Team& team);  // of a whole game

    bool isSteal() const { return situation == GameSituationType::SB || situation == GameSituationType::CS; }

    GameSituationType situation = GameSituationType::Max;  // BB SO HIT HIT_2B HIT_3B HR AO SF GO GDP, SB or CS
    Player* player = nullptr;                              // the batter, or he who steals
    int runs = 0;
    std::array<Runner, 4> runners;
};
}  // namespace Match

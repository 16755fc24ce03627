#pragma once
#include <string>

#include "engine/core/EngineTypes.h"

namespace Match {
class DataManager;
class GameManager;

// How a game stands when it is taken up. The away side bats in the top.
struct Standing {
    std::string_view runners;  // on these bases: "13"
    int outs = 0, balls = 0, strikes = 0;
    int inning = 1;
    InningType half = InningType::Top;
    int awayRuns = 0, homeRuns = 0;
    int batter = 3;  // of the order, from 0; the runners are those before him
};

void TakeUp(DataManager& data, const Standing& standing);  // the match will begin there

// Score, count and runners in its first line, then everybody's place and counters: to compare two matches.
std::string StandingOf(const GameManager& gameMgr);
}  // namespace Match

#pragma once
#include <array>

#include "foundation/tables/Columns.h"
#include "runtime/base/Enum.h"

// A pitcher knows up to eight pitches; Max stands for none of them.
ENUM(PitchType, Pitch01, Pitch02, Pitch03, Pitch04, Pitch05, Pitch06, Pitch07, Pitch08, Max)
ENUM(PitchStatType, Movement, Velocity, Max)

// A pitch and how good it is. Without a pitch, the place is empty whatever its ratings.
struct PlayerPitchStat {
    int pitchTID = 0;
    std::array<int, +PitchStatType::Max> stats{};

    bool isValid() const { return pitchTID > 0; }
    int movement() const { return stats[0]; }
    int velocity() const { return stats[1]; }
    int average() const {
        int sum = isValid() ? movement() + velocity() : 0;
        return sum > 0 ? sum / 2 : sum;
    }
    void Reset() { stats = {}; }

    COLUMNS(pitchTID, stats)
};

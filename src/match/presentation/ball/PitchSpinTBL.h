#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Math.h"

struct PitchSpinData {
    int TID = 0;
    Vec3 axis{1, 0, 0};       // of a right-hander's pitch, as the batter has it before him
    float turns = 0;          // a second
    float right = 0, up = 0;  // so many metres its drawn flight is from the true one on its way

    COLUMNS(TID, Skip(1), axis.x, axis.y, axis.z, turns, right, up)
};

// How the seams turn and the flight bends, by which a batter tells one pitch from another.
class PitchSpinTBL : public KeyedTable<PitchSpinTBL, PitchSpinData, &PitchSpinData::TID> {};

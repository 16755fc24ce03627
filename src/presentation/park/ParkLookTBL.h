#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(Mowing, Rings, Lanes, Bands, Slants, Checks, Diamonds)

// Colours are written #RRGGBB.
struct ParkLookData {
    int stadiumTID = 0;
    std::string wall = "#15483A", trim = "#FFB640", seats = "#3C5B70", grass = "#2F7D4F", clay = "#C07F52";
    Mowing mowing = Mowing::Rings;
    int upperDeckFrom = 9;  // degrees from centre field; before it trees look over the stands

    COLUMNS(stadiumTID, wall, trim, seats, grass, clay, mowing, upperDeckFrom)
};

// What tells one ballpark from another, beside its fences.
class ParkLookTBL : public KeyedTable<ParkLookTBL, ParkLookData, &ParkLookData::stadiumTID> {};

#pragma once
#include "foundation/tables/Table.h"

struct PlayerDefinePitch {
    int TID = 0;
    std::string korName;
    int stringTID = 0, commonStrTID = 0;  // its name, and the short English one
    std::string icon, icon2;
    uint8_t pitchGroup = 0;
    uint8_t pitchTurn = 0;                      // where the sign of its break points
    std::array<uint8_t, 5> pitchStatSection{};  // the pitch's stat from which on the sign has one more mark; 0 ends it
    // Where the sign begins, for a movement of 100 and of 40.
    float pitchStartX100 = 0, pitchStartX40 = 0, pitchStartY100 = 0, pitchStartY40 = 0;
    float pitchDistanceOffset = 0;

    COLUMNS(TID, korName, stringTID, commonStrTID, icon, icon2, pitchGroup, pitchTurn, pitchStatSection, pitchStartX100,
            pitchStartX40, pitchStartY100, pitchStartY40, pitchDistanceOffset)
};

class PlayerDefinePitchTBL : public KeyedTable<PlayerDefinePitchTBL, PlayerDefinePitch, &PlayerDefinePitch::TID> {
public:
    static Row<Data> GetData(int TID) { return TID < 1 ? nullptr : KeyedTable::GetData(TID); }
};

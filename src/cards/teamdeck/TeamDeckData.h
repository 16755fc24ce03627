#pragma once
#include "runtime/object/Shared.h"

struct TeamDeckListTBLData;

// A deck slot of a team, as screens, matches and servers pass it on.
struct TeamDeckData {
    int slotNum = 0;
    int teamDeckTID = 0;  // 0 is an empty slot
    bool isRequirementLock = false;
    bool isContentsLock = false;

    Row<TeamDeckListTBLData> tblData() const;
    bool operator==(const TeamDeckData&) const = default;
};

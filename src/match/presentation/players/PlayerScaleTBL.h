#pragma once
#include "cards/tables/PartsTypes.h"
#include "foundation/tables/Table.h"
#include "runtime/base/Math.h"

struct PlayerScaleDataItem {
    std::string name;  // of a bone
    Vec3 position{0}, rotation{0}, scale{1};
};

struct PlayerScaleData {
    int TID = 0;
    bodyType type = {};
    std::string desc;
    std::vector<PlayerScaleDataItem> boneData;

    void ReadColumns(Cells& cells);
};

// Builds and heights: a person's own, or one that his card names.
class PlayerScaleTBL : public KeyedTable<PlayerScaleTBL, PlayerScaleData, &PlayerScaleData::TID> {
public:
    static Row<PlayerScaleData> Find(int playerTID, int scaleTID) {
        auto own = GetData(playerTID);
        return own ? own : GetData(scaleTID);
    }
};

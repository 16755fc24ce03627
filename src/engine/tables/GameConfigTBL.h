#pragma once
#include "engine/core/GameLevel.h"
#include "foundation/tables/Table.h"

// How far from the zone's middle, as a share of its half, a swing is still one at the middle.
ENUM(GameConfigType, HitBlendDeadZone_X = 129, HitBlendDeadZone_Y)

struct GameConfigData {
    int type = 0;
    float veryEasy = 0, easy = 0, normal = 0;  // harder levels are as the normal one

    COLUMNS(type, veryEasy, easy, normal)
};

class GameConfigTBL : public KeyedTable<GameConfigTBL, GameConfigData, &GameConfigData::type> {
public:
    static float GetData(GameConfigType type);

    static inline Match::GameLevel level = Match::GameLevel::Normal;
};

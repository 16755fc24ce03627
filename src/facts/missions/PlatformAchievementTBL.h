#pragma once
#include "foundation/tables/Table.h"

struct PlatformAchievementData {
    int tID = 0;                                 // of a mission of the game
    int type = 0, extraValue = 0, maxCount = 0;  // what is to be done (MissionType), of which kind, and how often
    std::string googlePlayCode, appStoreCode;

    COLUMNS(tID, type, extraValue, maxCount, googlePlayCode, appStoreCode)
};

// Missions that the platform knows as achievements.
class PlatformAchievementTBL : public KeyedTable<PlatformAchievementTBL, PlatformAchievementData,
                                                 &PlatformAchievementData::tID, Repeats::Allowed> {};

#pragma once
#include "cards/PlayerStat.h"
#include "foundation/tables/Table.h"

struct MyClubUniformPatchEffectData {
    struct Effect {
        int targetTID = 0;   // a row of MyClubLineupDefineTBL
        int addStatTID = 0;  // a row of MyClubUniformPatchStatTBL
        COLUMNS(targetTID, addStatTID)
    };

    int tID = 0;
    std::array<Effect, 2> effects{};  // a card gets the first that covers it

    COLUMNS(tID, effects)
};

// Whom a uniform or a patch helps.
class MyClubUniformPatchEffectTBL
    : public KeyedTable<MyClubUniformPatchEffectTBL, MyClubUniformPatchEffectData, &MyClubUniformPatchEffectData::tID> {
};

struct MyClubUniformPatchStatData {
    int tID = 0;
    int stringID = 0;
    std::array<int, +PlayerDetailStat::Max> addStat{};

    COLUMNS(tID, stringID, addStat)
};

// What it adds to them.
class MyClubUniformPatchStatTBL
    : public KeyedTable<MyClubUniformPatchStatTBL, MyClubUniformPatchStatData, &MyClubUniformPatchStatData::tID> {};

struct PatchListData {
    int TID = 0;
    int nameTID = 0, descTID = 0;
    std::string resIcon;

    COLUMNS(TID, nameTID, descTID, resIcon)
};

// The patches that a team can sew on.
class PatchListTBL : public KeyedTable<PatchListTBL, PatchListData, &PatchListData::TID> {};

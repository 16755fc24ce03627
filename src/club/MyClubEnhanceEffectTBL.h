#pragma once
#include "cards/PlayerStat.h"
#include "foundation/tables/Table.h"

struct MyClubEnhanceEffectData {
    int cardKindTID = 0;
    int count = 0;                                      // the level
    std::array<int, +PlayerDetailStat::Max> addStat{};  // by PlayerDetailStat, on top of the levels before

    COLUMNS(cardKindTID, count, addStat)
};

// What each level of enhancement adds to a kind of card.
class MyClubEnhanceEffectTBL
    : public GroupTable<MyClubEnhanceEffectTBL, MyClubEnhanceEffectData, &MyClubEnhanceEffectData::cardKindTID> {};

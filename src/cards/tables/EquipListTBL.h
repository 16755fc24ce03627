/*
 * Holds the pieces of equipment that players wear, keyed by TID. A row tells what kind of piece it
 * is, which model parts it puts on the left and the right, what it adds to ratings and which set
 * it belongs to. The table's functions search by kind, grade and rating or by set, while the row
 * itself answers questions about its own kind.
 */
#pragma once
#include "cards/AddStatData.h"
#include "foundation/tables/Table.h"

// The tens digit carries the trade, which isBatter and isPitcher rely on: batters have 11 to 19,
// all taken, and pitchers 21 to 26. Uniform is 1 and so belongs to neither.
ENUM(EquipType, Uniform = 1, Bat = 11, BatterGlove, ElbowGuard, AnkleGuard, BatterGoggles, BatterDefGlove, BatterSpikes,
     BatterNecklace, BatterGuard, PitcherGoggles = 21, PitcherGlove, PitcherSpikes, PitcherNecklace, PitcherRosinbag,
     PitcherBubblegum, Max)

struct PlayerEquipData {
    int TID = 0;
    int equipType = 0;
    int grade = 0;
    int position = 0;
    int showing = 0;
    int partsItemLeft = 0, partsItemRight = 0;  // of the player's model
    int partsItemLeft_Guard = 0, partsItemRight_Guard = 0;
    std::array<AddStatData, 3> addStat;
    int transcendItemID = 0;
    int setID = 0;

    EquipType enum_EquipType() const { return EquipType(equipType); }
    bool isBatter() const { return equipType >= 10 && equipType <= 19; }
    bool isPitcher() const { return equipType >= 20 && equipType <= 29; }
    bool isSetEquip() const { return setID > 0; }

    COLUMNS(TID, Skip(), equipType, grade, position, showing, partsItemLeft, partsItemRight, partsItemLeft_Guard,
            partsItemRight_Guard, addStat, transcendItemID, setID)
};

class EquipListTBL : public KeyedTable<EquipListTBL, PlayerEquipData, &PlayerEquipData::TID> {
public:
    EquipListTBL() : KeyedTable("EquipListTBL") {}

    // A piece is in it once for each time it adds to that rating.
    static std::vector<Row<Data>> GetDataList(int equipType, int grade, PlayerDetailStat stat);
    static std::vector<int> GetData_SetItemList(int setID);
    static bool IsMatchType(int equipType, int TID) { return false; }
};

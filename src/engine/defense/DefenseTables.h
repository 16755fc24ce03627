#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"
#include "runtime/base/Math.h"

// The columns that the game reads.
ENUM(AIDefenseConstantsType, Default_Formation_ID = 51, HomeRun_Formation_ID, ERR_BOUNCE_DIGREE_MIN = 73,
     ERR_BOUNCE_DIGREE_MAX, ERR_BOUNCE_SPEED_MIN, ERR_BOUNCE_SPEED_MAX, INFIELDFLY_CALL_TIME = 127, Max)

struct AIDefenseConstRow {
    std::vector<float> data;

    COLUMNS(data)
};

// It has one row.
class AIDefenseConstTBL : public ListTable<AIDefenseConstTBL, AIDefenseConstRow> {
public:
    static float GetData(AIDefenseConstantsType type);  // 0 where the table has none
};

// Where the nine stand before the pitch.
struct FormationData {
    int TID = -1, stadiumTID = 0, groupTID = 0;
    int formNameTID = 0;
    std::string mapIcon;
    std::array<Vec3, 9> position{};  // from the pitcher to the right fielder
    int orderNo = 0;
    // With a 1 here, the baseman has a spot of his own while there is a runner on his base.
    int runner1B = 0, runner3B = 0;
    Vec3 positionFB{0}, positionTB{0};

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        cells.Read(TID, stadiumTID, groupTID, formNameTID, mapIcon);
        for (Vec3& spot : position) cells.Read(spot.x, spot.z);
        cells.Read(orderNo, runner1B, positionFB.x, positionFB.z, runner3B, positionTB.x, positionTB.z);
    }
};

// A formation is known by its group; every stadium has its own row for it.
class DefenseFormationTBL : public GroupTable<DefenseFormationTBL, FormationData, &FormationData::stadiumTID> {
public:
    static Row<FormationData> GetFormationData_ByGroupTID(int stadiumTID, int groupTID);
    static RowList<FormationData> GetDataList_ByStadium(int stadiumTID) { return GetDatas(stadiumTID); }
};

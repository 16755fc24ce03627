#pragma once
#include "cards/PlayerPosition.h"
#include "foundation/tables/Table.h"

struct QuickMatchTeamLineupData {
    int teamTID = 0;  // of QuickMatchTeamTBL
    int cardTID = 0;
    int lineupIndex = 0;
    PlayerPosition position{};

    COLUMNS(teamTID, cardTID, lineupIndex, position)
};

class QuickMatchTeamLineupTBL
    : public GroupTable<QuickMatchTeamLineupTBL, QuickMatchTeamLineupData, &QuickMatchTeamLineupData::teamTID> {};

struct QuickMatchPlayerinfoData {
    int cardTID = 0;
    int conditionTID = 0;

    COLUMNS(cardTID, conditionTID, Skip(3))
};

class QuickMatchPlayerinfoTBL
    : public KeyedTable<QuickMatchPlayerinfoTBL, QuickMatchPlayerinfoData, &QuickMatchPlayerinfoData::cardTID> {
public:
    static int GetConditionTID(int cardTID) {
        auto row = GetData(cardTID);
        return row ? row->conditionTID : 0;
    }
};

struct QuickMatchTeamDeckTBLData {
    int teamListID = 0;
    std::array<int, 3> teamDeckTIDs{};
    int headcoachTID = 0;

    COLUMNS(teamListID, teamDeckTIDs, headcoachTID)
};

class QuickMatchTeamDeckTBL : public KeyedTable<QuickMatchTeamDeckTBL, QuickMatchTeamDeckTBLData,
                                                &QuickMatchTeamDeckTBLData::teamListID, Repeats::Allowed> {};

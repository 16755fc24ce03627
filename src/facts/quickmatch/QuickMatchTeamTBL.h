#pragma once
#include "foundation/tables/AlignedTable.h"

struct QuickMatchTeamData {
    int TID = 0;
    int teamTID = 0, teamGroupTID = 0;
    int align = 0;
    bool isMyClub = false;  // it stands for the player's own club

    COLUMNS(TID, teamTID, teamGroupTID, align, Skip(3), isMyClub)
};

// The teams that play quick matches.
class QuickMatchTeamTBL : public AlignedTable<QuickMatchTeamTBL, QuickMatchTeamData, &QuickMatchTeamData::TID> {};

struct QuickMatchTeamUniformListData {
    int teamTID = 0;  // of QuickMatchTeamTBL
    std::vector<int> uniformItemTID;

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        int uniformCount = 0;
        cells.Read(teamTID, uniformCount);
        for (int i = 0; i < uniformCount; ++i) cells.Read(uniformItemTID.emplace_back());
    }
};

class QuickMatchTeamUniformListTBL : public KeyedTable<QuickMatchTeamUniformListTBL, QuickMatchTeamUniformListData,
                                                       &QuickMatchTeamUniformListData::teamTID> {};

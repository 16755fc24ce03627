/*
 * Keeps one row per uniform with its home and away parts, and finds the uniform that a given part
 * belongs to.
 */
#pragma once
#include "foundation/tables/Table.h"

struct UniformListData {
    int TID = 0;
    int uniformName = 0;
    int descriptionTID = 0;
    int awayTID = 0, homeTID = 0;
    int itemTID = 0;
    std::string icon;
    bool useBackName = false;

    COLUMNS(TID, uniformName, descriptionTID, awayTID, homeTID, itemTID, icon, IfOne(useBackName))
};

// What teams can wear, away and at home.
class UniformListTBL : public KeyedTable<UniformListTBL, UniformListData, &UniformListData::TID> {
public:
    // Matches on either side, so a home and an away part lead to the same row; of several matches
    // the first counts.
    static Row<UniformListData> GetData_TeamPartsTID(int teamPartsTID) {
        return FirstThat(
            [&](auto& uniform) { return uniform.homeTID == teamPartsTID || uniform.awayTID == teamPartsTID; });
    }
};

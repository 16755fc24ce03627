#pragma once
#include <vector>

#include "foundation/tables/Table.h"

struct UserSettingTeamData {
    int TID = 0;
    int teamTID = 0;
    int defaultSkinTID = 0;

    COLUMNS(TID, teamTID, defaultSkinTID)
};

// The lobby skin that goes with each club.
class UserSettingTeamTBL : public KeyedTable<UserSettingTeamTBL, UserSettingTeamData, &UserSettingTeamData::teamTID> {
public:
    static std::vector<int> GetTeamList();
};

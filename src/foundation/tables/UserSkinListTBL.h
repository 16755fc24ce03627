#pragma once
#include "foundation/tables/Table.h"

struct UserSkinListData {
    static constexpr int pictures = 19;

    int TID = 0;
    int orderNo = 0;  // below 1, it is only on display for whoever has it
    int skinKindTID = 0;
    int skinNameTID = 0, skinDescTID = 0;
    int shopLinkTID = 0;  // below 1, it is a reward and not for sale
    int appMoveTID = 0;
    int colorSkinTID = 0;  // a group of ContentsColorTBL
    std::string iconRescName, previewResc, userInfoResc, bundelName;
    std::array<std::string, pictures> resources;

    COLUMNS(TID, orderNo, skinKindTID, skinNameTID, skinDescTID, shopLinkTID, appMoveTID, colorSkinTID, iconRescName,
            previewResc, userInfoResc, bundelName, resources)
};

// The themes of the lobby. Number 0 is everybody's.
class UserSkinListTBL : public KeyedTable<UserSkinListTBL, UserSkinListData, &UserSkinListData::TID, Repeats::Allowed> {
public:
    static int GetDefaultTID() { return 0; }
    static Row<UserSkinListData> GetDefaultData() { return GetData(GetDefaultTID()); }
};

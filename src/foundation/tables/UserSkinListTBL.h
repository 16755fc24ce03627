#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

// The pictures of a lobby skin.
ENUM(SkinType, Main_MyClubBtn, Main_LeagueBtn, Main_BG_Morning, Main_BG_Afternoon, Main_BG_Night, MainSub_QuickMatch,
     MainSub_MyClub, MainSub_League, MainSub_Event, MainSub_Challenge, QuickMatch_Lobby_0, QuickMatch_Lobby_1,
     QuickMatch_Lobby_2, TopMenuBar_Base, TopMenuBar_LeftBtn_Normal, TopMenuBar_LeftBtn_Press,
     TopMenuBar_RightBtn_Normal, TopMenuBar_RightBtn_Press, TopMenuBar_Highlight, Max)

struct UserSkinListData {
    int TID = 0;
    int orderNo = 0;  // below 1, it is only on display for whoever has it
    int skinKindTID = 0;
    int skinNameTID = 0, skinDescTID = 0;
    int shopLinkTID = 0;  // below 1, it is a reward and not for sale
    int appMoveTID = 0;
    int colorSkinTID = 0;  // a group of ContentsColorTBL
    std::string iconRescName, previewResc, userInfoResc, bundelName;
    std::array<std::string, +SkinType::Max> resources;  // by SkinType

    bool isDefault() const { return TID == 0; }
    bool isOnDisplay() const { return orderNo > 0; }
    bool isReward() const { return shopLinkTID < 1; }
    std::string name() const;
    std::string_view GetResource(int index) const {  // empty beyond the pictures there are
        return size_t(index) < resources.size() ? resources[size_t(index)] : std::string_view();
    }

    // How the box of skins lists it.
    bool isChoice() const { return !isDefault(); }
    int filterType() const { return skinKindTID; }
    int boxOrder() const { return orderNo; }

    COLUMNS(TID, orderNo, skinKindTID, skinNameTID, skinDescTID, shopLinkTID, appMoveTID, colorSkinTID, iconRescName,
            previewResc, userInfoResc, bundelName, resources)
};

// The themes of the lobby. Number 0 is everybody's.
class UserSkinListTBL : public KeyedTable<UserSkinListTBL, UserSkinListData, &UserSkinListData::TID, Repeats::Allowed> {
public:
    static int GetDefaultTID() { return 0; }
    static Row<UserSkinListData> GetDefaultData() { return GetData(GetDefaultTID()); }
};

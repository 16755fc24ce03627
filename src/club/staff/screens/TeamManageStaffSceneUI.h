#pragma once
#include "facts/club/staff/MyClubStaffConstTBL.h"
#include "ui/UIBase.h"

class TabFrameUI;
class TeamManageStaffSlotUI;
class Text;

// A page for each post, with its three grades side by side.
class TeamManageStaffSceneUI : public UIBase {
public:
    NESTED_ENUM(UIType, Scouter, Farm, Trainer, Max)

    void Init() override;
    void Apply();  // opens the page that the player asked for
    void Refresh();
    void Welcome();  // somebody was hired on this page

    Action<const MyClubStaffConstData&> onClickRecruit, onExpire;

private:
    void OnClickTap(int page);

    Ref<TabFrameUI> tabFrameUI;
    Ref<Text> text_Desc;
    std::vector<Ref<TeamManageStaffSlotUI>> uiSlots;
    UIType curType = UIType::Scouter;

    FIELDS(UIBase, tabFrameUI, text_Desc, uiSlots)
};

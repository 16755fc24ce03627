#pragma once
#include "ui/UIBase.h"

class TabFrameUI;
class TeamManageEquipUI;
class TeamManageHeadCoachUI;

// Two pages: the head coach, and the uniform with the patch.
class TeamManageOptionSceneUI : public UIBase {
public:
    void Init() override;
    void Apply();  // opens the page that the player asked for
    void Refresh();

    Ref<TeamManageHeadCoachUI> uiHeadCoach;
    Ref<TeamManageEquipUI> uiEquip;

private:
    void OnClickHeadCoach();
    void OnClickEquip();
    void ShowPage(bool isEquip);

    Ref<TabFrameUI> tabFrameUI;

    FIELDS(UIBase, uiHeadCoach, uiEquip, tabFrameUI)
};

#pragma once
#include "modes/quickmatch/setup/QuickMatchCommonTeamUI.h"
#include "modes/quickmatch/setup/QuickMatchSubTabUI.h"

// The part that the screens of all set-ups share: what the player touches, and the row of tabs.
class QuickMatchSetUpSceneUI : public UIBase {
public:
    void InitTabs(QuickMatch::Mode mode);

    Action<FieldType, int> onSelectedTeam;
    Action<bool> onClickLineup;  // of the player's own side?
    Action<QuickMatchSubSceneX::Type> onClickContents;
    Action<> onClickGameSetting, onClickUniform;

protected:
    void InitSide(QuickMatchCommonTeamUI& panel, FieldType field);
    void OnShown() override;

private:
    Ref<QuickMatchSubTabUI> uiSubTab;

    FIELDS(UIBase, uiSubTab)
};

#pragma once
#include "modes/quickmatch/setup/QuickMatchCommonCompareUI.h"
#include "modes/quickmatch/setup/QuickMatchCommonTeamUI.h"
#include "modes/quickmatch/setup/QuickMatchSubTabUI.h"

// The set-up of a match against the computer: the player chooses for both sides.
class QuickMatchComSceneUI : public UIBase {
public:
    void Init() override;
    void Refresh(QuickMatch::MatchInfo& match);

    Action<FieldType, int> onSelectedTeam;
    Action<bool> onClickLineup;
    Action<FieldType> onChangeField;
    Action<QuickMatchSubSceneX::Type> onClickContents;
    Action<> onClickStart, onClickGameSetting, onClickUniform;

protected:
    void OnShown() override;

private:
    void InitSide(QuickMatchCommonTeamUI& panel, FieldType field);
    void OnClickStart();
    void OnClickGameSetting();

    Ref<QuickMatchCommonTeamUI> uiAway, uiHome;
    Ref<QuickMatchCommonCompareUI> uiCompare;
    Ref<QuickMatchSubTabUI> uiSubTab;
    Ref<Button> button_GameSetting, button_Start;

    FIELDS(UIBase, uiAway, uiHome, uiCompare, uiSubTab, button_GameSetting, button_Start)
    METHODS(OnClickStart, OnClickGameSetting)
};

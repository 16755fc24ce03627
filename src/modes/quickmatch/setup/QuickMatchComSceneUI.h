#pragma once
#include "modes/quickmatch/setup/QuickMatchCommonCompareUI.h"
#include "modes/quickmatch/setup/QuickMatchSetUpSceneUI.h"

// The set-up of a match against the computer: the player chooses for both sides.
class QuickMatchComSceneUI : public QuickMatchSetUpSceneUI {
public:
    void Init() override;
    void Refresh(QuickMatch::MatchInfo& match);

    Action<FieldType> onChangeField;
    Action<> onClickStart;

private:
    void OnClickStart();
    void OnClickGameSetting();

    Ref<QuickMatchCommonTeamUI> uiAway, uiHome;
    Ref<QuickMatchCommonCompareUI> uiCompare;
    Ref<Button> button_GameSetting, button_Start;

    FIELDS(QuickMatchSetUpSceneUI, uiAway, uiHome, uiCompare, button_GameSetting, button_Start)
    METHODS(OnClickStart, OnClickGameSetting)
};

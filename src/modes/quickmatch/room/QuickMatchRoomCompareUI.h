#pragma once
#include "modes/quickmatch/room/QuickMatchCountDown.h"
#include "modes/quickmatch/setup/QuickMatchCommonCompareUI.h"

// The middle of the room of two players. Strangers play four innings and have only so long to get ready; among friends
// he who made the room sets the match up, until he is ready, and may send the other away.
class QuickMatchRoomCompareUI : public UIBase {
public:
    void Init() override;
    void Clear() override;
    void Refresh();
    void OnStart();  // both are ready

    Ref<QuickMatchCommonCompareUI> uiCommonCompare;
    Action<> onClickGameSetting, onClickSides, onClickSendAway, onClickReady, onExpireReady, onExpireStart;

private:
    void TellWhyEmpty();
    void AllowChanges(bool isAllowed);
    void ShowMatch(bool isAbleChange);
    void OnClickGameSetting();
    void OnClickSides();
    void OnClickSendAway();
    void OnClickReady();

    Ref<Text> text_Empty;
    Ref<SceneObject> go_Host;
    Ref<Button> button_GameSetting, button_Sides, button_SendAway, button_Ready;
    Ref<QuickMatchCountDown> readyCount, startCount;

    FIELDS(UIBase, uiCommonCompare, text_Empty, go_Host, button_GameSetting, button_Sides, button_SendAway,
           button_Ready, readyCount, startCount)
    METHODS(OnClickGameSetting, OnClickSides, OnClickSendAway, OnClickReady)
};

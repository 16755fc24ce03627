#pragma once
#include "modes/quickmatch/room/QuickMatchCountDown.h"
#include "modes/quickmatch/setup/QuickMatchCommonCompareUI.h"

// The middle of the room of two players. Strangers play four innings and have only so long to get ready; among friends
// he who made the room sets the match up, until he is ready.
class QuickMatchRoomCompareUI : public UIBase {
public:
    void Init() override;
    void Clear() override;
    void Refresh();
    void OnStart();  // both are ready

    Ref<QuickMatchCommonCompareUI> uiCommonCompare;
    Action<> onClickGameSetting, onClickReady, onExpireReady, onExpireStart;

private:
    void AllowChanges(bool isAllowed);
    void OnClickGameSetting();
    void OnClickReady();

    Ref<SceneObject> go_Empty;
    Ref<Button> button_GameSetting, button_Ready;
    Ref<QuickMatchCountDown> readyCount, startCount;

    FIELDS(UIBase, uiCommonCompare, go_Empty, button_GameSetting, button_Ready, readyCount, startCount)
    METHODS(OnClickGameSetting, OnClickReady)
};

#pragma once
#include "modes/quickmatch/room/QuickMatchRoomCompareUI.h"
#include "modes/quickmatch/room/QuickMatchRoomTeamUI.h"
#include "modes/quickmatch/setup/QuickMatchSetUpSceneUI.h"

// The room of two players, as the quick match's manager has it.
class QuickMatchRoomSceneUI : public QuickMatchSetUpSceneUI {
public:
    void Init() override;
    void Clear() override;
    void Refresh();
    void OnMatchingSearchStart(int seconds) { uiAway->OnMatchingSearchStart(true, seconds); }
    void OnStartCount() { uiCompare->OnStart(); }

    Action<bool> onClickMatching;  // true ends a search
    Action<> onExpireMatchingTime, onClickInvite, onChangePitcher, onClickSides, onClickSendAway, onClickReady,
        onExpireReady, onExpireStart;
    Action<int> onChangeInning;  // the play type; the match has it already

private:
    void InitPanel(QuickMatchRoomTeamUI& panel, FieldType field);

    Ref<QuickMatchRoomTeamUI> uiAway, uiHome;
    Ref<QuickMatchRoomCompareUI> uiCompare;

    FIELDS(QuickMatchSetUpSceneUI, uiAway, uiHome, uiCompare)
};

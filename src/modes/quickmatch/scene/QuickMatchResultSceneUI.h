#pragma once
#include "facts/quickmatch/QuickMatchMode.h"
#include "foundation/timers/ExpireTimer.h"
#include "match/results/MatchResultSceneUI.h"

// The pages of every result, with a button for a rematch. A friend can be asked only so often, and only for a while.
class QuickMatchResultSceneUI : public UIBase {
public:
    void Init() override;
    bool Shuts() override { return ui_Result->Shuts(); }
    void Apply(QuickMatch::Mode mode, int requestsLeft, const Shared<Match::DataManager>& matchMgr);
    void Refresh(QuickMatch::Mode mode, int requestsLeft);

    Action<> onPageEnd, onClickRematch;

protected:
    void OnFrame() override;

private:
    void OnClickRematch() { onClickRematch(); }

    Ref<MatchResultSceneUI> ui_Result;
    Ref<Button> button_Rematch;
    Ref<Text> label_Rematch;
    int rematchCount = 0;
    bool isRematchCount = false;
    ExpireTimer rematchTimer;

    FIELDS(UIBase, ui_Result, button_Rematch, label_Rematch)
    METHODS(OnClickRematch)
};

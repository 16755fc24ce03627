#pragma once
#include "facts/quickmatch/QuickMatchMode.h"
#include "foundation/timers/ExpireTimer.h"
#include "match/results/MatchResultSceneUI.h"

// The pages of every result, with a button for a rematch and one that leads to who has played against him. A friend can
// be asked only so often, and only for a while; who has left the match isn't asked.
class QuickMatchResultSceneUI : public UIBase {
public:
    void Init() override;
    bool Shuts() override { return ui_Result->Shuts(); }
    void Apply(QuickMatch::Mode mode, int requestsLeft, const Shared<Match::DataManager>& matchMgr);
    void Refresh(QuickMatch::Mode mode, int requestsLeft);
    void ShowOpponent(int accountID, std::string_view name);  // 0 is the computer

    Action<> onPageEnd, onClickRematch;

protected:
    void OnFrame() override;

private:
    void FitRematch();
    void EndRematches();
    void OnClickRematch() { onClickRematch(); }
    void OnClickOpponent();

    Ref<MatchResultSceneUI> ui_Result;
    Ref<Button> button_Rematch;
    Ref<SceneObject> button_Opponent;
    Ref<Text> label_Rematch, label_Opponent;
    int rematchCount = 0, opponentID = 0;
    bool isRematchCount = false;
    ExpireTimer rematchTimer;

    FIELDS(UIBase, ui_Result, button_Rematch, label_Rematch, button_Opponent, label_Opponent)
    METHODS(OnClickRematch, OnClickOpponent)
};

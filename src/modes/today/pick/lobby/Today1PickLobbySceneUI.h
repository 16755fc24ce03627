#pragma once
#include "modes/today/pick/lobby/Today1PickLobbySceneItemUI.h"
#include "ui/widgets/Countdown.h"

// The week of the player of the day: how the user stands, what today is good for, and a card for each day.
class Today1PickLobbySceneUI : public UIBase {
public:
    void Init() override;
    void SetComplete(bool isComplete, bool isLoad);  // else why there is nothing to see
    void Apply();                                    // the week was told
    void Refresh();                                  // he has picked somebody
    void RefreshState();

    Action<int> onChoicePlayer;  // the person
    Action<int> onViewRankUI;    // a tab of Today1PickRankUI

protected:
    void OnFrame() override;

private:
    void ShowTimeLeft();
    void OnOpenSelectUI();
    void OnClickRule();
    void OnClickRank() { View(0); }
    void OnClickReward() { View(1); }
    void View(int tab);

    std::vector<Ref<Today1PickLobbySceneItemUI>> items;  // Monday first
    Ref<SceneObject> goWait, goInfo;
    Ref<Text> txt_week, txt_point, txt_rank, txt_status, txt_time, txt_Wait;
    Countdown countdown;

    FIELDS(UIBase, items, goWait, goInfo, txt_week, txt_point, txt_rank, txt_status, txt_time, txt_Wait)
    METHODS(OnClickRule, OnClickRank, OnClickReward)
};

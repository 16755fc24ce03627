#pragma once
#include "modes/today/scene/TodayModeSubScene.h"
#include "runtime/object/Action.h"
#include "ui/UIManager.h"

class TabFrameUI;

// Holds a screen for each place among today's games, made when it is first asked for, and the two tabs over them.
class TodayModeSceneUI : public UIManager {
public:
    NESTED_ENUM(UIType, Prediction, PredictionReward, PredictionLineup, PredictionResult, MatchStart, MatchResult,
                Pick_Lobby, Pick_SelectPlayer, Pick_PlayerDetail, Pick_Rank, Pick_Rule, Pick_WeeklyResult, Max)

    static int GetPath(UIType type);  // the number of its template; 0 where there is none

    void Init() override;

    template <class T>
    Ref<T> ActiveSubSceneUI(UIType type, bool isShown = true) {
        auto ui = Active<T>(+type, UIResc(GetPath(type)), contentRoot, false);
        if (ui) ui->SetActive(isShown);
        return ui;
    }
    void InactiveSubSceneUI(UIType type) { Inactive(+type); }

    void ShowTabs(TodayModeSubSceneType current);  // a match has none

    Action<TodayModeSubSceneType> onChangeTab;
    Ref<SceneObject> contentRoot;  // below the tabs

private:
    void OnClickTab(int index);

    Ref<TabFrameUI> tabFrameUI;
    TodayModeSubSceneType currentTab{};

    FIELDS(UIManager, contentRoot, tabFrameUI)
};

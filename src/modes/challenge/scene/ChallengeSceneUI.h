#pragma once
#include "modes/challenge/scene/ChallengeSubScene.h"
#include "runtime/object/Action.h"
#include "ui/UIManager.h"

class TabFrameUI;

// Holds a screen for each place within the challenges and the boxes that open there, made when they are first asked
// for, and the tabs over them.
class ChallengeSceneUI : public UIManager {
public:
    NESTED_ENUM(UIType, NonScene, RankBreakerProgress, RankBreakerInviting, RankBreakerHistory, RankBreakerMatchStart,
                RankBreakerMatchResult, RankBreakerRankerReward, RankBreakerBreakerReward, RankBreakerMatchReward,
                RankBreakerDayReward, Max)

    static int GetPath(UIType type);  // the number of its template

    void Init() override;
    void Clear() override { RemoveAll(); }  // boxes lie in a layer of their own

    template <class T>
    Ref<T> ActiveUI(UIType type, bool isShown = true) {
        auto ui = Active<T>(+type, UIResc(GetPath(type)), ParentOf(type), false);
        if (ui) ui->SetActive(isShown);
        return ui;
    }
    void InactiveUI(UIType type) { Inactive(+type); }

    void SelectTab(ChallengeSubSceneType scene);  // shows the tabs, with that place's chosen; nothing when it has none
    void ActiveTab(bool value);                   // a match has none

    Action<ChallengeSubSceneType> onChangeScene;

private:
    Ref<SceneObject> ParentOf(UIType type) const;
    void OnClickTab(int subScene);

    Ref<SceneObject> rootScene;
    Ref<TabFrameUI> tabFrameUI;

    FIELDS(UIManager, rootScene, tabFrameUI)
};

#pragma once
#include "runtime/base/Enum.h"
#include "runtime/object/Action.h"
#include "ui/UIManager.h"

class Button;
class MatchResultUI;
class RankBreakerMatchRewardPageUI;
namespace Match {
class DataManager;
}

// After a match against a ranker: how it went, then what it has brought.
class RankBreakerMatchResultSceneUI : public UIManager {
public:
    NESTED_ENUM(Page, None = -1, ResultView, RewardView, Max)

    void Init() override;
    void Clear() override { RemoveAll(); }
    bool Shuts() override;

    void Apply(const Match::DataManager& dataMgr);
    void ShowPage(Page page);  // None shows nothing

    Action<> onPrevPage, onNextPage, onViewReward;

private:
    void OnClickPrev() { onPrevPage(); }
    void OnClickNext() { onNextPage(); }
    void OnOkSound();

    Ref<SceneObject> go_UIRoot;
    Ref<Button> prevButton, nextButton;
    Ref<MatchResultUI> uiResult;
    Ref<RankBreakerMatchRewardPageUI> uiReward;

    FIELDS(UIManager, go_UIRoot, prevButton, nextButton)
    METHODS(OnClickPrev, OnClickNext, OnOkSound)
};

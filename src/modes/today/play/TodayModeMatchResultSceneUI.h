#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class MatchResultUI;
namespace Match {
class DataManager;
}

// How one of today's games went here. It has earned nothing, so this is its only page.
class TodayModeMatchResultSceneUI : public UIBase {
public:
    void Init() override;
    void Clear() override;
    bool Shuts() override;
    void Apply(const Match::DataManager& match);

    Action<> onExit;

private:
    void OnClickExit() { onExit(); }

    Ref<SceneObject> go_RootResult;
    Ref<MatchResultUI> uiResult;

    FIELDS(UIBase, go_RootResult)
    METHODS(OnClickExit)
};

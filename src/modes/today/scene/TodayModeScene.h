#pragma once
#include "modes/today/scene/TodayModeSceneUI.h"
#include "ui/scenes/ModeScene.h"

// Today's games of the league: who wins them, who shines in them, and playing one of them. The service says first what
// the day is good for; only then the player is somewhere.
class TodayModeScene : public ModeScene<TodayModeScene, TodayModeSubScene, TodayModeSceneUI> {
public:
    using ModeScene::ChangeSubScene;
    void ChangeSubScene(int subSceneType) override;
    void Adjust();  // the state of the day was told

protected:
    void OnStarted() override;
    void OnRemoved() override;
    void ShowTabs(SubScene current) override { sceneUI->ShowTabs(current); }

private:
    FIELDS(Component)
};

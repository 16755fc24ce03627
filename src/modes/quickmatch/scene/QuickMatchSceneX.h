#pragma once
#include "modes/quickmatch/QuickMatchSubSceneX.h"
#include "modes/quickmatch/scene/QuickMatchSceneUIX.h"
#include "ui/scenes/ModeScene.h"

// One game, right now: the set-up, who meets whom, and the result. The match between them has a scene of its own.
class QuickMatchSceneX : public ModeScene<QuickMatchSceneX, QuickMatchSubSceneX, QuickMatchSceneUIX> {
public:
    using ModeScene::ChangeSubScene;
    void ChangeSubScene(int subSceneType) override;
    bool isAt(SubScene subScene) const { return currentType() == subScene; }

protected:
    void OnStarted() override;
    void OnRemoved() override;

    FIELDS(Component)
};

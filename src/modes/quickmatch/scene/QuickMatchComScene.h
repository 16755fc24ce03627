#pragma once
#include "modes/quickmatch/scene/QuickMatchSetUpScene.h"
#include "runtime/object/Ref.h"

class QuickMatchComSceneUI;

// The player sets up a match against the computer, and starts it.
class QuickMatchComScene : public QuickMatchSetUpScene {
public:
    using QuickMatchSetUpScene::QuickMatchSetUpScene;
    void Enter() override;
    void Exit() override;

private:
    void SetUpNewMatch();
    void Redraw() override;
    void OnClickGameSetting() override;
    bool Start();

    Ref<QuickMatchComSceneUI> subSceneUI;
};

#pragma once
#include "modes/challenge/scene/ChallengeSceneUI.h"
#include "ui/scenes/ModeScene.h"

// The challenges, and every place within them.
class ChallengeScene : public ModeScene<ChallengeScene, ChallengeSubScene, ChallengeSceneUI> {
public:
    // For answers, which come wherever the player is. Nothing while he is elsewhere.
    static void Refresh(Challenge::RefreshID eID);
    static void GoTo(SubScene type);

    bool OnBack() override {
        if (!sceneUI->Shuts()) ModeScene::OnBack();
        return true;
    }
    void ChangeSubScene(int subSceneType) override { LoadSubScene(SubScene(subSceneType)); }
    void LoadSubScene(SubScene type);                          // with its tab
    bool ChangeScene(SubScene subScene, bool forced = false);  // false when it is the current one already

protected:
    void OnStarted() override;

private:
    FIELDS(Component)
};

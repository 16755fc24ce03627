#pragma once
#include "foundation/scenes/AppScene.h"
#include "modes/challenge/scene/ChallengeSceneUI.h"
#include "runtime/object/Component.h"

// The challenges. Everything that the player sees there is one of its sub-scenes.
class ChallengeScene : public Component, public IScene {
public:
    using SubScene = ChallengeSubScene::Type;

    // For answers, which come wherever the player is. Nothing while he is elsewhere.
    static void Refresh(Challenge::RefreshID eID);
    static void GoTo(SubScene type);

    bool OnBack() override;
    void ChangeSubScene(int subSceneType) override { LoadSubScene(SubScene(subSceneType)); }
    void LoadSubScene(SubScene type);                          // with its tab
    bool ChangeScene(SubScene subScene, bool forced = false);  // false when it is the current one already
    bool isAt(SubScene type) const { return sceneMgr.currentScene() == type; }

    Ref<ChallengeSceneUI> sceneUI;

protected:
    void OnStarted() override;
    void OnFrame() override { sceneMgr.Update(); }
    void OnRemoved() override;

private:
    std::shared_ptr<ChallengeSubScene> current() const;

    TSceneManager<SubScene> sceneMgr;

    FIELDS(Component)
};

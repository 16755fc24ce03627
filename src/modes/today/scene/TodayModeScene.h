#pragma once
#include "foundation/scenes/AppScene.h"
#include "modes/today/scene/TodayModeSceneUI.h"
#include "runtime/object/Component.h"

// Today's games of the league: who wins them, who shines in them, and playing one of them. The service says first what
// the day is good for; only then the player is somewhere.
class TodayModeScene : public Component, public IScene {
public:
    using SubScene = TodayModeSubScene::Type;

    // For answers, which come wherever the player is: the sub-scene that he sees, when it is a T.
    template <class T = TodayModeSubScene>
    static std::shared_ptr<T> Current() {
        auto scene = AppScene::scene<TodayModeScene>();
        return scene ? std::dynamic_pointer_cast<T>(scene->sceneMgr.currentObject()) : nullptr;
    }

    bool OnBack() override;
    void ChangeSubScene(int subSceneType) override { ChangeSubScene(SubScene(subSceneType), true); }
    void ChangeSubScene(SubScene type, bool force = false);
    SubScene currentType() const { return sceneMgr.currentScene(); }
    void Adjust();  // the state of the day was told

    Ref<TodayModeSceneUI> sceneUI;

protected:
    void OnStarted() override;
    void OnFrame() override { sceneMgr.Update(); }
    void OnRemoved() override;

private:
    TSceneManager<SubScene> sceneMgr;

    FIELDS(Component)
};

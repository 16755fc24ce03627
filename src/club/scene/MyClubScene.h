#pragma once
#include "club/scene/MyClubSceneDataBase.h"
#include "club/scene/MyClubSceneUI.h"
#include "club/scene/MyClubSubScene.h"
#include "foundation/scenes/AppScene.h"

// The club. Everything that the player sees there is one of its sub-scenes.
class MyClubScene : public Component, public IScene {
public:
    using SubScene = MyClubSubScene::Type;

    // For answers, which come wherever the player is: the sub-scene that he sees, when it is a T.
    template <class T = MyClubSubScene>
    static std::shared_ptr<T> Current() {
        auto scene = AppScene::scene<MyClubScene>();
        return scene ? std::dynamic_pointer_cast<T>(scene->sceneMgr.currentObject()) : nullptr;
    }
    static void RefreshSubScene(SubScene type);  // only while he sees it

    bool OnBack() override;
    void ChangeSubScene(int subSceneType) override { ChangeSubScene(SubScene(subSceneType), true); }
    void ChangeSubScene(SubScene type, bool force = false);
    bool Has(SubScene type) const { return bool(sceneMgr.Find(type)); }
    SubScene currentType() const { return sceneMgr.currentScene(); }

    Ref<MyClubSceneUI> sceneUI;
    std::unique_ptr<MyClubSceneDataBase> sceneDataBase;

protected:
    void OnStarted() override;
    void OnFrame() override { sceneMgr.Update(); }
    void OnRemoved() override;

private:
    TSceneManager<SubScene> sceneMgr;

    FIELDS(Component)
};

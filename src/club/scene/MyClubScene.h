#pragma once
#include "club/scene/MyClubSceneDataBase.h"
#include "club/scene/MyClubSceneUI.h"
#include "club/scene/MyClubSubScene.h"
#include "foundation/scenes/AppScene.h"

namespace MyClub::Season {
enum class NextRound;
}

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
    void ChangeSubScene(int subSceneType) override;  // asked for from outside
    void ChangeSubScene(SubScene type, bool force = false);
    bool Has(SubScene type) const { return bool(sceneMgr.Find(type)); }
    SubScene currentType() const { return sceneMgr.currentScene(); }
    SubScene previousType() const { return sceneMgr.previousScene(); }

    // The season's ways: season/flow/SeasonFlow.cpp
    void ChangeSeasonScene(MyClub::Season::NextRound next);
    void OnMatchStart();  // the service has opened the player's game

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

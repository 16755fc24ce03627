#pragma once
#include "club/scene/MyClubSceneDataBase.h"
#include "club/scene/MyClubSceneUI.h"
#include "club/scene/MyClubSubScene.h"
#include "ui/scenes/ModeScene.h"

namespace MyClub::Season {
enum class NextRound;
}

// The club, and every place within it.
class MyClubScene : public ModeScene<MyClubScene, MyClubSubScene, MyClubSceneUI> {
public:
    static void RefreshSubScene(SubScene type);  // only while he sees it

    using ModeScene::ChangeSubScene;
    void ChangeSubScene(int subSceneType) override;  // asked for from outside
    bool TakesInvitations() override;

    // The season's ways: season/flow/SeasonFlow.cpp
    void ChangeSeasonScene(MyClub::Season::NextRound next);
    void OnMatchStart();  // the service has opened the player's game

    std::unique_ptr<MyClubSceneDataBase> sceneDataBase;

protected:
    void OnStarted() override;
    void OnRemoved() override;
    void ShowTabs(SubScene current) override;

private:
    FIELDS(Component)
};

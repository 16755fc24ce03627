#pragma once
#include "cards/RosterType.h"
#include "club/scene/MyClubSubScene.h"
#include "runtime/object/Ref.h"

class TeamManageLineupSceneUI;

// The club's lineup. The screen proposes changes; they are made once the service has agreed.
class TeamManageLineupScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override;
    void Exit() override;

    static void OnSwapPlayer(int srcUID, RosterType srcRoster, int dstUID, RosterType dstRoster);
    static void OnSwapPosition(int srcUID, RosterType srcRoster, int dstUID, RosterType dstRoster);
    static void OnLineupOptimize();
    static bool TakeAutoLineup();  // true once for each time that he has the best players chosen

private:
    Ref<TeamManageLineupSceneUI> subSceneUI;
};

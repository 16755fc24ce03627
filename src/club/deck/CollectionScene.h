#pragma once
#include "club/scene/MyClubSubScene.h"
#include "runtime/object/Ref.h"

class TeamManageTeamDeckUI;

// The tab of team management where decks are put on the club's slots.
class CollectionScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void OnMade() override;
    void Enter() override;
    void Exit() override;

private:
    void Show();
    static void OnExtend(int slotNum);

    Ref<TeamManageTeamDeckUI> subSceneUI;
};

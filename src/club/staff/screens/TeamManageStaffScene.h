#pragma once
#include "club/scene/MyClubSubScene.h"
#include "runtime/object/Ref.h"

class TeamManageStaffSceneUI;
struct MyClubStaffConstData;

// Team management, Staff: the club hires a scout, a farm coach and a trainer.
class TeamManageStaffScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void OnMade() override;
    void Enter() override;
    void OnHired();

private:
    void OnClickRecruit(const MyClubStaffConstData& person);
    void OnExpire(const MyClubStaffConstData& person);

    Ref<TeamManageStaffSceneUI> subSceneUI;
};

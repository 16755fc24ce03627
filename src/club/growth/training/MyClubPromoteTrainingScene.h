#pragma once
#include "club/growth/training/MyClubPromoteScene.h"
#include "runtime/object/Ref.h"

class MyClubPromoteTrainingSceneUI;
class PlayerDetailPromoteUI;

// Where cards gather experience, are trained and upgraded.
class MyClubPromoteTrainingScene : public MyClubPromoteScene {
public:
    using MyClubPromoteScene::MyClubPromoteScene;

    void Enter() override;
    void Pick(int cardUID);  // 0 for none

private:
    void Listen(PlayerDetailPromoteUI& panel);

    Ref<MyClubPromoteTrainingSceneUI> subSceneUI;
};

#pragma once
#include "club/growth/training/MyClubPromoteScene.h"
#include "runtime/object/Ref.h"

class MyClubPromoteTrainingSceneUI;
class PlayerDetailPromoteUI;
class PlayerTrainingResultEffectBoxUI;

// Where cards gather experience, are trained and upgraded.
class MyClubPromoteTrainingScene : public MyClubPromoteScene {
public:
    using MyClubPromoteScene::MyClubPromoteScene;

    void Enter() override;
    void Exit() override;
    bool Back() override;
    void Refresh() override;
    void OfferNext(PlayerTrainingResultEffectBoxUI& result);

private:
    void Listen(PlayerDetailPromoteUI& panel);

    Ref<MyClubPromoteTrainingSceneUI> subSceneUI;
};

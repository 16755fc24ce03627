#pragma once
#include "club/growth/training/MyClubPromoteScene.h"
#include "runtime/object/Shared.h"

class PlayerBase;

// An item undoes all training of a card, so that it can be trained another way.
class MyClubPromoteResetScene : public MyClubPromoteScene {
public:
    using MyClubPromoteScene::MyClubPromoteScene;

    void Enter() override;

private:
    void OnResetTraining(const Shared<PlayerBase>& card);
};

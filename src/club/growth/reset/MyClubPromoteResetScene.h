#pragma once
#include "club/scene/MyClubSubScene.h"

class MyClubPromoteResetSceneUI;
class PlayerBase;

// An item undoes all training of a card, so that it can be trained another way.
class MyClubPromoteResetScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override;
    void Exit() override;
    void Refresh() override;

private:
    void OnResetTraining(const Shared<PlayerBase>& card);

    Ref<MyClubPromoteResetSceneUI> subSceneUI;
};

#pragma once
#include "cards/PlayerBaseList.h"
#include "club/scene/MyClubSubScene.h"

class MyClubPromoteChangeSceneUI;

// Spare cards are given up for training points or skill points.
class MyClubPromoteChangeScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override;
    void Exit() override;
    void Refresh() override;

private:
    void OnPointChange(int64_t least, int64_t most, const PlayerList& cards);

    Ref<MyClubPromoteChangeSceneUI> subSceneUI;
};

#pragma once
#include "cards/PlayerBaseList.h"
#include "club/growth/training/MyClubPromoteScene.h"
#include "runtime/object/Ref.h"
#include "runtime/object/Shared.h"

class MyClubPromoteChangeSceneUI;

// Spare cards are given up for training points or skill points.
class MyClubPromoteChangeScene : public MyClubPromoteScene {
public:
    using MyClubPromoteScene::MyClubPromoteScene;

    void OnMade() override;
    void Enter() override;
    void Refresh() override;

private:
    void OnPointChange(int64_t least, int64_t most, const PlayerList& cards);

    Ref<MyClubPromoteChangeSceneUI> subSceneUI;
};

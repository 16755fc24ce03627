#pragma once
#include "club/scene/MyClubSubScene.h"

// Every way into the club leads through here: it fetches what the game lacks, then opens the place that was asked for.
class MyClubLoadScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override;
    void NextLoad();

private:
    void ChangeScene();
};

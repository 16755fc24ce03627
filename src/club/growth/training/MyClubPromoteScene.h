#pragma once
#include "club/scene/MyClubSubScene.h"

// One of the five places where cards grow. Each lists the club's cards, so the new ones have been seen afterwards.
class MyClubPromoteScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Exit() override {
        MarkNewCardsSeen();
        MyClubSubScene::Exit();
    }
};

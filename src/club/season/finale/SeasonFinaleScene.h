#pragma once
#include "club/scene/MyClubSubScene.h"

// A place at the end of a stage. The service has paid for what lies behind it, so there is no way back from it, nor to
// it.
class SeasonFinaleScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    bool isBackScene() const override { return false; }
    bool Back() override { return true; }
};

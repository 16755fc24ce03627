#pragma once
#include "club/scene/MyClubSubScene.h"
#include "facts/season/SeasonManager.h"
#include "foundation/app/DataCenter.h"

// A place at the end of a stage. The service has paid for what lies behind it, so there is no way back from it, nor to
// it.
class SeasonFinaleScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    bool isBackScene() const override { return false; }
    bool Back() override { return true; }

protected:
    static void ForgetSeason() {
        if (auto& season = DataCenter::Inst::myClubSeasonMgr) season->CleanUp();  // it may have gone with the login
    }
};

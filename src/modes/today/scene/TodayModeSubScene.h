#pragma once
#include "ui/scenes/ModeSubScene.h"

class TodayModeScene;
class TodayModeSceneUI;
namespace DataCenter {
class TodayModeManager;
}

ENUM(TodayModeSubSceneType, None, LivePrediction, Player1Pick, MatchStart, MatchResult, MAX)

// One place among today's games. What it shows it follows.
class TodayModeSubScene : public ModeSubScene<TodayModeScene, TodayModeSubSceneType> {
public:
    using ModeSubScene::ModeSubScene;

    void Enter() override;
    virtual void Adjust() {}  // the state of the day was told anew: what is there to ask, or to close?

protected:
    TodayModeSceneUI& sceneUI() const;
    static DataCenter::TodayModeManager& todayMgr();
};

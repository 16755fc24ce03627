#pragma once
#include "ui/scenes/ModeSubScene.h"

class TodayModeScene;
class TodayModeSceneUI;
namespace DataCenter {
class TodayModeManager;
}

ENUM(TodayModeSubSceneType, None, LivePrediction, Player1Pick, MatchStart, MatchResult, MAX)

// One place among today's games.
class TodayModeSubScene : public ModeSubScene<TodayModeScene, TodayModeSubSceneType> {
public:
    using ModeSubScene::ModeSubScene;

    void Enter() override;
    virtual void Apply() {}   // it was told what it had asked for
    virtual void Adjust() {}  // the state of the day was told anew

protected:
    TodayModeSceneUI& sceneUI() const;
    static DataCenter::TodayModeManager& todayMgr();
};

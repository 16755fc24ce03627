#include "facts/match/DataManager.h"
#include "facts/today/TodayModeManager.h"
#include "match/results/score/MatchResultUI.h"
#include "modes/today/play/TodayModeMatchResultSceneUI.h"
#include "modes/today/scene/TodayModeScene.h"
#include "runtime/object/Reflect.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

COMPONENT(TodayModeMatchResultSceneUI)

void TodayModeMatchResultSceneUI::Init() { uiResult = MatchResultUI::Load(go_RootResult); }
void TodayModeMatchResultSceneUI::Clear() { uiResult->Clear(); }
bool TodayModeMatchResultSceneUI::Shuts() { return uiResult->UIManager::Shuts(); }  // a box score
void TodayModeMatchResultSceneUI::Apply(const Match::DataManager& match) { uiResult->SetResult(match); }

namespace {
// Shows the game that the player has played or had simulated, and leads back to its details.
class TodayModeMatchResultScene : public TodayModeSubScene {
public:
    using TodayModeSubScene::TodayModeSubScene;

    void Enter() override {
        constexpr int todaysGames = 972059;
        TodayModeSubScene::Enter();
        MainTopUI::Active(todaysGames);
        MainTopUI::HideBackButton();
        isCachingLastOpenGameKey = false;
        auto screen = sceneUI().ActiveSubSceneUI<TodayModeMatchResultSceneUI>(TodayModeSceneUI::UIType::MatchResult);
        screen->onExit = Bind(this, &TodayModeMatchResultScene::OnClickExit);
        screen->Apply(*todayMgr().live.matchDataMgr);
    }

    void Exit() override {
        auto& live = todayMgr().live;
        if (!isCachingLastOpenGameKey) live.lastOpenMatchGameKey.clear();
        live.matchDataMgr->gameReward.Clear();
    }

    bool Back() override {
        constexpr int useTheButton = 920080;
        MessageBoxUI::Open(MsgType::Ok, useTheButton);
        return true;
    }

private:
    void OnClickExit() {
        isCachingLastOpenGameKey = true;
        scene.ChangeSubScene(Type::LivePrediction, true);
    }

    bool isCachingLastOpenGameKey = false;
};

SUB_SCENE(MatchResult, TodayModeMatchResultScene)
}  // namespace

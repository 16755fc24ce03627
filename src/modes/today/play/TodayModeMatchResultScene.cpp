#include "facts/match/DataManager.h"
#include "facts/today/TodayModeManager.h"
#include "match/results/score/MatchResultUI.h"
#include "modes/today/play/TodayModeMatchResultSceneUI.h"
#include "modes/today/scene/TodayModeScene.h"
#include "runtime/object/Reflect.h"
#include "texts/QuickMatch.h"
#include "texts/TodayGames.h"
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
        TodayModeSubScene::Enter();
        MainTopUI::Active(Texts::todaysGames);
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
        MessageBoxUI::Open(MsgType::Ok, Texts::useButtonsAtFoot);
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

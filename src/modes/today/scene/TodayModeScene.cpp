#include "modes/today/scene/TodayModeScene.h"

#include "foundation/app/AppData.h"
#include "foundation/app/DataCenter.h"
#include "foundation/timers/EventTimer.h"
#include "lobby/topbar/MainTopUI.h"
#include "match/data/GameData.h"
#include "match/scene/GamePlayScene.h"
#include "modes/today/TodayModeManager.h"
#include "net/PacketChecker.h"
#include "protocol/lobby/Today.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(TodayModeScene)

namespace {
void ComeBackFromTodaysGame(Match::GameSubMode, bool isEnded) {
    using SubScene = TodayModeScene::SubScene;
    auto& live = DataCenter::Inst::todayMgr->live;
    live.matchDataMgr = GameData::matchDataMgr;
    live.isLastOpenMatchSimulationPlay = false;
    AppScene::Load(SceneType::TodayModeScene, +(isEnded ? SubScene::MatchResult : SubScene::LivePrediction), true);
}
const bool hasWayBackFromTodaysGame = GamePlayScene::AddWayBack(Match::GameMode::Today, ComeBackFromTodaysGame);
}  // namespace

void TodayModeScene::OnStarted() {
    constexpr int screens = 14000, title = 972059;
    AppScene::Push(this);
    if (!AppData::isValid()) AppData::Initialize();
    MainUI::SettingUI();
    PacketChecker::UnlockAll();
    for (int type = 0; type < +SubScene::MAX; ++type)
        if (auto subScene = TodayModeSubScene::Make(*this, SubScene(type))) sceneMgr.Add(SubScene(type), subScene);
    sceneUI = MainUI::ActiveUI<TodayModeSceneUI>(UI::TodayModeScene, UIResc(screens), 1);
    sceneUI->onChangeTab = Bind(this, [this](SubScene type) { ChangeSubScene(type, true); });
    MainTopUI::Active(title);
    Net::GProtocol::OnSend_R_TODAY_LIVE_TIME_STATUS();
}

void TodayModeScene::OnRemoved() {
    EventTimer::Inst().RemoveAction(EventTimer::EVENTID_TODAYMODE);
    sceneMgr.Destroy();
    if (sceneUI) MainUI::CleanUIs();
}

// Asks again once the state of the day is due to change.
void TodayModeScene::Adjust() {
    auto& timer = EventTimer::Inst();
    timer.RemoveAction(EventTimer::EVENTID_TODAYMODE);
    timer.AddAction(
        EventTimer::EVENTID_TODAYMODE, std::max(DataCenter::Inst::todayMgr->state.stateRemainTime, 1),
        [] { Net::GProtocol::OnSend_R_TODAY_LIVE_TIME_STATUS(); }, false);
    if (auto current = Current())
        current->Adjust();
    else
        ChangeSubScene(SubScene(AppScene::subSceneType()));
}

// Who asks for a place that there isn't calls the games.
void TodayModeScene::ChangeSubScene(SubScene type, bool force) {
    if (!sceneMgr.Find(type)) type = SubScene::LivePrediction;
    if (!force && type == currentType()) return;
    sceneUI->SetActiveAll(false);
    sceneMgr.Change(type, true);
    sceneUI->ShowTabs(currentType());
}

bool TodayModeScene::OnBack() {
    if (AppScene::sceneType() == SceneType::GamePlayScene) return true;
    if (auto current = Current(); !current || !current->Back()) AppScene::Load(SceneType::MainMenuScene);
    return true;
}

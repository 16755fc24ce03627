#include "modes/today/scene/TodayModeScene.h"

#include "facts/match/GameData.h"
#include "facts/today/TodayModeManager.h"
#include "foundation/app/DataCenter.h"
#include "foundation/timers/EventTimer.h"
#include "match/scene/GamePlayScene.h"
#include "protocol/today/Today.h"
#include "runtime/object/Reflect.h"
#include "texts/TodayGames.h"
#include "ui/topbar/MainTopUI.h"

COMPONENT(TodayModeScene)
POPUP(TodayModeScene, 164, Popup::Page, 1, UIResc(14000))

namespace {
void ComeBackFromTodaysGame(Match::GameSubMode, bool isEnded) {
    using SubScene = TodayModeScene::SubScene;
    DataCenter::Inst::todayMgr->live.matchDataMgr = GameData::matchDataMgr;
    AppScene::Load(SceneType::TodayModeScene, +(isEnded ? SubScene::MatchResult : SubScene::LivePrediction), true);
}
const bool hasWayBackFromTodaysGame = GamePlayScene::AddWayBack(Match::GameMode::Today, ComeBackFromTodaysGame);
}  // namespace

void TodayModeScene::OnStarted() {
    Open(UI::TodayModeScene);
    sceneUI->onChangeTab = Bind(this, [this](SubScene type) { ChangeSubScene(type, true); });
    MainTopUI::Active(Texts::todaysGames);
    Net::GProtocol::OnSend_R_TODAY_LIVE_TIME_STATUS();
}

void TodayModeScene::OnRemoved() {
    EventTimer::Inst().RemoveAction(EventTimer::EVENTID_TODAYMODE);
    ModeScene::OnRemoved();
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
        ChangeSubScene(AppScene::subSceneType());
}

// Who asks for a place that there isn't calls the games.
void TodayModeScene::ChangeSubScene(int subSceneType) {
    const auto type = SubScene(subSceneType);
    ChangeSubScene(Has(type) ? type : SubScene::LivePrediction, true);
}

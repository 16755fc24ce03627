#include "modes/today/games/TodayModeMatchPredictScene.h"

#include "facts/today/TodayModeManager.h"
#include "foundation/app/DataCenter.h"
#include "modes/today/games/TodayMatchPredictDetailUI.h"
#include "modes/today/games/TodayModeMatchPredictSceneUI.h"
#include "modes/today/play/TodayMatchLineupPopupUI.h"
#include "modes/today/play/TodayMatchPlayPopupUI.h"
#include "modes/today/scene/TodayModeScene.h"
#include "protocol/today/Today.h"
#include "texts/TodayGames.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(LivePrediction, TodayModeMatchPredictScene)

using namespace Net::GProtocol;

void TodayModeMatchPredictScene::OnMade() {
    Follow(this, &TodayModeMatchPredictScene::Refresh, DataCenter::TodayModeManager::changed);
}

void TodayModeMatchPredictScene::Enter() {
    TodayModeSubScene::Enter();
    subSceneUI = sceneUI().ActiveSubSceneUI<TodayModeMatchPredictSceneUI>(TodayModeSceneUI::UIType::Prediction, false);
    subSceneUI->onSubmit = Bind(this, &TodayModeMatchPredictScene::OnSubmit);
    subSceneUI->onMatchDetailInfo = &TodayModeMatchPredictScene::OnMatchDetailInfo;
    MainTopUI::Active(Texts::todaysGames);
    OnSend_R_TODAY_LIVE_PREDICT_MAIN();
}

void TodayModeMatchPredictScene::Exit() {
    subSceneUI = {};
    CloseBoxes();
}

void TodayModeMatchPredictScene::CloseBoxes() {
    TodayMatchPlayPopupUI::Close();
    TodayMatchLineupPopupUI::Close();
    TodayMatchPredictDetailUI::Close();
}

// Who has looked at a game before he played it looks at it again.
void TodayModeMatchPredictScene::Show() {
    subSceneUI->SetActive(true);
    OnMatchDetailInfo(todayMgr().live.lastOpenMatchGameKey);
}

void TodayModeMatchPredictScene::Refresh() {
    if (subSceneUI->isActive()) subSceneUI->Apply();
}

// The games of yesterday are gone once their results have been settled.
void TodayModeMatchPredictScene::Adjust() {
    using enum Today::LiveMatchStatus;
    auto& state = todayMgr().state;
    auto& games = todayMgr().live.matchMgr;
    const bool areGamesOver =
        state.currState != Settlement && (games.isEmpty() || !state.IsToday(games.dic.begin()->second.matchDate));
    OnSend_R_TODAY_LIVE_PREDICT_MAIN();
    if (!areGamesOver) {
        todayMgr().live.lastOpenMatchGameKey = TodayMatchPredictDetailUI::OpenGame();
        return;
    }
    CloseBoxes();
    if (state.currState == Predictable) MessageBoxUI::Open(MsgType::Ok, Texts::newDayWhoWins);
}

void TodayModeMatchPredictScene::OnMatchDetailInfo(const std::string& gameKey) {
    if (auto* match = todayMgr().live.matchMgr.Get(gameKey)) OnSend_R_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO(*match);
}

void TodayModeMatchPredictScene::OnSubmit() { OnSend_R_TODAY_LIVE_PREDICT_TEAM_CHOICE(subSceneUI->predictions()); }

void TodayModeMatchPredictScene::OnPlay(const std::string& gameKey) {
    TodayMatchPlayPopupUI::Open(gameKey, Bind(this, [this] { scene.ChangeSubScene(Type::MatchStart); }));
}

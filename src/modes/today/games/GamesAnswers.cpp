// Today's games: what the player sees of the answers.
#include "facts/today/TodayModeManager.h"
#include "foundation/app/DataCenter.h"
#include "modes/today/games/TodayMatchPredictDetailUI.h"
#include "modes/today/games/TodayMatchPredictResultPopupUI.h"
#include "modes/today/games/TodayModeMatchPredictScene.h"
#include "modes/today/scene/TodayModeScene.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/TodayDetailPackets.h"
#include "protocol/packets/TodayPackets.h"
#include "protocol/today/Today.h"

using namespace DataGlobalProtocol;
using namespace Net::GProtocol;

static std::shared_ptr<TodayModeMatchPredictScene> PredictPage() {
    return TodayModeScene::Current<TodayModeMatchPredictScene>();
}

RECEIVE(A_TODAY_LIVE_PREDICT_MAIN) {
    auto result = OnRecv_A_TODAY_LIVE_PREDICT_MAIN(packet);
    if (auto page = PredictPage(); page && result.isOK()) page->Show();
    return OrShowFailure(result);
}

RECEIVE(A_TODAY_LIVE_PREDICT_TEAM_CHOICE) {
    auto result = OnRecv_A_TODAY_LIVE_PREDICT_TEAM_CHOICE(packet);
    if (result.isOK()) OnSend_R_TODAY_LIVE_PREDICT_MAIN();
    return OrShowFailure(result);
}

RECEIVE(E_TODAY_LIVE_PREDICT_HIT_RESULT) {
    Today::TodayMatchPredictResult outcome;
    auto result = OnRecv_E_TODAY_LIVE_PREDICT_HIT_RESULT(packet, outcome);
    TodayMatchPredictResultPopupUI::Open(std::move(outcome));
    return result;
}

// Who plays is asked next, and then the game opens.
RECEIVE(A_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO) {
    std::string gameKey;
    int matchNumber = 0;
    auto result = OnRecv_A_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO(packet, gameKey, matchNumber);
    auto* game = result.isOK() ? DataCenter::Inst::todayMgr->live.matchMgr.Get(gameKey) : nullptr;
    if (game) OnSend_R_TODAY_LIVE_ROSTER(gameKey, game->home.teamGroupID, game->away.teamGroupID);
    return OrShowFailure(result);
}

RECEIVE(A_TODAY_LIVE_ROSTER) {
    std::string gameKey;
    auto result = OnRecv_A_TODAY_LIVE_ROSTER(packet, gameKey);
    if (auto page = PredictPage(); page && result.isOK())
        TodayMatchPredictDetailUI::Open(gameKey, Bind(page.get(), &TodayModeMatchPredictScene::OnPlay));
    return OrShowFailure(result);
}

// The day and its player: what is seen of the answers.
#include "facts/lobby/BehaviorFlagManager.h"
#include "modes/today/pick/lobby/Today1PickLobbyScene.h"
#include "modes/today/pick/players/Today1PickPlayerSelectUI.h"
#include "modes/today/pick/week/Today1PickWeeklyResultUI.h"
#include "modes/today/scene/TodayModeScene.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/OnePickPackets.h"
#include "protocol/packets/TodayPackets.h"
#include "protocol/today/OnePick.h"
#include "protocol/today/Today.h"
#include "texts/TodayGames.h"
#include "ui/boxes/MessageBoxUI.h"

using namespace DataGlobalProtocol;
using namespace Net::GProtocol;

namespace {
std::shared_ptr<Today1PickLobbyScene> PickPage() { return TodayModeScene::Current<Today1PickLobbyScene>(); }

// The page of the player of the day waits for two answers. How a week came out has been told with them; it stays until
// he has seen it.
void OnPicksAnswered() {
    using enum BehaviorFlagManager::BehaviorFlag;
    auto& flags = BehaviorFlagManager::Inst();
    flags.AddConditionCount(ENTER_TODAY_1_PICK);
    if (!flags.AbleToFlagLower(ENTER_TODAY_1_PICK)) return;
    flags.LowerFlag(ENTER_TODAY_1_PICK);
    if (PickPage()) Today1PickWeeklyResultUI::Open();
}
}  // namespace

RECEIVE(A_TODAY_LIVE_TIME_STATUS) {
    auto result = OnRecv_A_TODAY_LIVE_TIME_STATUS(packet);
    if (auto scene = AppScene::scene<TodayModeScene>(); scene && result.isOK()) scene->Adjust();
    return OrShowFailure(result);
}

// The player of the day
RECEIVE(A_TODAY_LIVE_ONE_PICK_MAIN) {
    auto result = OnRecv_A_TODAY_LIVE_ONE_PICK_MAIN(packet);
    OnPicksAnswered();
    return OrShowFailure(result);
}
RECEIVE(A_TODAY_LIVE_ONE_PICK_PLAYER_LIST) {
    auto result = OnRecv_A_TODAY_LIVE_ONE_PICK_PLAYER_LIST(packet);
    OnPicksAnswered();
    return OrShowFailure(result);
}

RECEIVE(E_TODAY_LIVE_ONE_PICK_PLAYER_LIST) {
    OnRecv_E_TODAY_LIVE_ONE_PICK_PLAYER_LIST(packet);
    return Net::Result::OK();
}
RECEIVE(E_TODAY_LIVE_ONE_PICK_HITTER_RECORD) {
    OnRecv_E_TODAY_LIVE_ONE_PICK_HITTER_RECORD(packet);
    return Net::Result::OK();
}
RECEIVE(E_TODAY_LIVE_ONE_PICK_PITCHER_RECORD) {
    OnRecv_E_TODAY_LIVE_ONE_PICK_PITCHER_RECORD(packet);
    return Net::Result::OK();
}

RECEIVE(A_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE) {
    auto result = OnRecv_A_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE(packet);
    if (result.isOK()) Today1PickPlayerSelectUI::Close();
    return OrShowFailure(result);
}
RECEIVE(A_TODAY_LIVE_ONE_PICK_WEEKLY_RANKING) {
    Net::A_TODAY_LIVE_ONE_PICK_WEEKLY_RANKING ranking;
    auto result = Net::Answer(packet, ranking, Net::Waiting::Hidden);
    if (!result.isOK())
        MessageBoxUI::Open(MsgType::Ok, Texts::rankingCannotBeRead);
    else if (auto page = PickPage())
        page->OpenRanking(std::move(ranking.rows));
    return result;
}
RECEIVE(E_TODAY_LIVE_ONE_PICK_WEEKLY_RANK_REWARD) {
    OnRecv_E_TODAY_LIVE_ONE_PICK_WEEKLY_RANK_REWARD(packet);
    return Net::Result::OK();
}

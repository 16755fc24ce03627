#include "protocol/lobby/Advertising.h"

#include "club/scene/MyClubScene.h"
#include "facts/lobby/AdvertisingManager.h"
#include "facts/lobby/BehaviorFlagManager.h"
#include "facts/season/SeasonManager.h"
#include "foundation/app/DataCenter.h"
#include "lobby/scene/MainMenuFunction.h"
#include "match/results/MatchResultSceneUI.h"
#include "match/results/earned/MatchResultMyClubVersusUI.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Recruit.h"
#include "protocol/packets/AdvertisingPackets.h"
#include "ui/boxes/MessageBoxUI.h"

namespace Net::GProtocol {
namespace {
void TakeOffers(const std::vector<ADVERTISEMENT>& offers) {
    for (auto& offer : offers)
        DataCenter::Inst::advertisingMgr->SetData({.gameIndex = offer.gameIndex,
                                                   .contentsTID = offer.contentsTID,
                                                   .viewCount = offer.viewCount,
                                                   .effectTID = offer.effectTID,
                                                   .effectType = offer.effectType,
                                                   .lastUpdate = offer.lastUpdate,
                                                   .flowTime = offer.expireTime});
}
}  // namespace

// At midnight, too, whatever the player does then: nothing shows that the game waits.
Result OnSend_R_ADVERTISEMENT_LIST() { return Request(R_ADVERTISEMENT_LIST(), Waiting::Hidden); }
Result OnSend_R_ADVERTISEMENT_REWARD(int contentsID) { return Request(R_ADVERTISEMENT_REWARD{contentsID}); }

Result OnRecv_A_ADVERTISEMENT_LIST(PacketRead& packet) {
    A_ADVERTISEMENT_LIST answer;
    auto result = Answer(packet, answer, Waiting::Hidden);
    TakeOffers(answer.offers);
    return result;
}
Result OnRecv_A_ADVERTISEMENT_REWARD(PacketRead& packet) {
    A_ADVERTISEMENT_REWARD answer;
    auto result = Answer(packet, answer);
    TakeOffers(answer.offers);
    return result;
}

Result OnRecv_E_ADVERTISEMENT_REWARD_TYPE_1(PacketRead& packet) {
    E_ADVERTISEMENT_REWARD_TYPE_1 event;
    auto result = Answer(packet, event, Waiting::Hidden);
    if (result.isOK()) DataCenter::Inst::myClubSeasonMgr->SetGameCount(event.gameCount, event.addGameCount);
    return result;
}
Result OnRecv_E_ADVERTISEMENT_REWARD_TYPE_2(PacketRead& packet) {
    E_ADVERTISEMENT_REWARD_TYPE_2 event;
    return Answer(packet, event, Waiting::Hidden);
}
Result OnRecv_E_ADVERTISEMENT_REWARD_TYPE_3(PacketRead& packet) {
    E_ADVERTISEMENT_REWARD_TYPE_3 event;
    return Answer(packet, event, Waiting::Hidden);
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;

// The lobby does without an offer: it shows no box when there is none.
RECEIVE(A_ADVERTISEMENT_LIST) {
    using enum BehaviorFlagManager::BehaviorFlag;
    auto result = Net::GProtocol::OnRecv_A_ADVERTISEMENT_LIST(packet);
    if (result.isOK()) BehaviorFlagManager::Inst().AddConditionCount(ENTER_SCENE_MAINMENU);
    MainMenuFunction::ApplyServerData();
    return result;
}
// Who has watched for nothing is told why.
RECEIVE(A_ADVERTISEMENT_REWARD) { return OrShowFailure(Net::GProtocol::OnRecv_A_ADVERTISEMENT_REWARD(packet)); }

RECEIVE(E_ADVERTISEMENT_REWARD_TYPE_1) { return Net::GProtocol::OnRecv_E_ADVERTISEMENT_REWARD_TYPE_1(packet); }
// The pages after a ladder's match offer a video once.
static void WithdrawLadderOffer() {
    auto shown = MyClubScene::Current();
    if (!shown || shown->sceneType != MyClubSubScene::Type::VersusMatchResult) return;
    auto& screens = *AppScene::scene<MyClubScene>()->sceneUI;
    if (auto pages = screens.At<MatchResultSceneUI>(+MyClubSceneUI::UIType::VersusMatchResult)) {
        pages->isAdbuttonOnOff = false;
        pages->SettingAd();
    }
}

RECEIVE(E_ADVERTISEMENT_REWARD_TYPE_2) {
    constexpr int inTheMail = 994015;
    auto result = Net::GProtocol::OnRecv_E_ADVERTISEMENT_REWARD_TYPE_2(packet);
    if (result.isOK()) MessageBoxUI::Open(MsgType::Ok, inTheMail);
    if (auto& ladderResult = MatchResultMyClubVersusUI::instance; ladderResult && result.isOK())
        ladderResult->SettingAdReward();
    if (result.isOK()) WithdrawLadderOffer();
    return OrShowFailure(result);
}
RECEIVE(E_ADVERTISEMENT_REWARD_TYPE_3) {
    constexpr int newNames = 994016;
    auto result = Net::GProtocol::OnRecv_E_ADVERTISEMENT_REWARD_TYPE_3(packet);
    if (result.isOK()) {
        MessageBoxUI::Open(MsgType::Ok, newNames);
        Net::GProtocol::OnSend_R_MYCLUB_SCOUT_INFO();
    }
    return OrShowFailure(result);
}

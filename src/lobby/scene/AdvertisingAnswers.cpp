// What the player sees of the films that he has watched to their end.
#include "club/scene/MyClubScene.h"
#include "match/results/MatchResultSceneUI.h"
#include "match/results/earned/MatchResultMyClubVersusUI.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Recruit.h"
#include "protocol/lobby/Advertising.h"
#include "protocol/packets/AdvertisingPackets.h"
#include "texts/Answers.h"
#include "ui/boxes/MessageBoxUI.h"

using DataGlobalProtocol::OrShowFailure;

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
    auto result = Net::GProtocol::OnRecv_E_ADVERTISEMENT_REWARD_TYPE_2(packet);
    if (result.isOK()) MessageBoxUI::Open(MsgType::Ok, Texts::thanksForWatching);
    if (auto& ladderResult = MatchResultMyClubVersusUI::instance; ladderResult && result.isOK())
        ladderResult->SettingAdReward();
    if (result.isOK()) WithdrawLadderOffer();
    return OrShowFailure(result);
}
RECEIVE(E_ADVERTISEMENT_REWARD_TYPE_3) {
    auto result = Net::GProtocol::OnRecv_E_ADVERTISEMENT_REWARD_TYPE_3(packet);
    if (result.isOK()) {
        MessageBoxUI::Open(MsgType::Ok, Texts::scoutHasNewNames);
        Net::GProtocol::OnSend_R_MYCLUB_SCOUT_INFO();
    }
    return OrShowFailure(result);
}

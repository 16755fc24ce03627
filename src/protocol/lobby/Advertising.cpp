#include "protocol/lobby/Advertising.h"

#include "facts/lobby/AdvertisingManager.h"
#include "facts/lobby/BehaviorFlagManager.h"
#include "facts/season/SeasonManager.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/ClubRecords.h"
#include "protocol/packets/AdvertisingPackets.h"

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

Result OnRecv_E_ADVERTISEMENT_REWARD_TYPE_2(PacketRead& packet) {
    E_ADVERTISEMENT_REWARD_TYPE_2 event;
    auto result = Answer(packet, event, Waiting::Hidden);
    auto& match = Club().ladders.matchDataMgr->gameReward;
    if (!result.isOK() || !match.isValid) return result;
    match.hasFilmPaid = true;
    AdvertisingManager::changed.Raise();
    return result;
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
    Net::A_ADVERTISEMENT_LIST answer;
    auto result = Net::Answer(packet, answer, Net::Waiting::Hidden);
    Net::GProtocol::TakeOffers(answer.offers);
    if (result.isOK()) BehaviorFlagManager::Inst().AddConditionCount(ENTER_SCENE_MAINMENU);
    return result;
}

// Who has watched for nothing is told why.
RECEIVE(A_ADVERTISEMENT_REWARD) {
    Net::A_ADVERTISEMENT_REWARD answer;
    auto result = Net::Answer(packet, answer);
    Net::GProtocol::TakeOffers(answer.offers);
    return OrShowFailure(result);
}

RECEIVE(E_ADVERTISEMENT_REWARD_TYPE_1) {
    Net::E_ADVERTISEMENT_REWARD_TYPE_1 event;
    auto result = Net::Answer(packet, event, Net::Waiting::Hidden);
    if (result.isOK()) DataCenter::Inst::myClubSeasonMgr->SetGameCount(event.gameCount, event.addGameCount);
    return result;
}

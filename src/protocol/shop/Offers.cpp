#include "protocol/shop/Offers.h"

#include "facts/lobby/BehaviorFlagManager.h"
#include "facts/shop/ShopManager.h"
#include "facts/shop/ShopPopUpTBL.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/OfferPackets.h"

namespace Net::GProtocol {
namespace {
ShopManager& Shop() { return ShopManager::Inst(); }

DirectChargeData ToOffer(const A_SHOP_POPUP_CONDITION_CLEAR_LIST::Offer& from, const ShopPopUpData& pictures) {
    DirectChargeData offer{.tID = from.TID,
                           .shopLinkTID = from.shopLinkTID,
                           .name = from.name,
                           .imageName = pictures.imageName,
                           .imageButtonName = pictures.buttonName,
                           .noticeType = DirectGoodsNoticeType::Popup,
                           .sellType = DirectGoodsSellType::Period,
                           .remainTime = from.remainSec,
                           .buyCount = from.buyCount,
                           .limitCount = from.limitCount};
    offer.Setting();
    return offer;
}
}  // namespace

Result OnSend_R_SHOP_POPUP_CONDITION_CLEAR_LIST() { return Request(R_SHOP_POPUP_CONDITION_CLEAR_LIST()); }
Result OnSend_R_SHOP_TIME_LIMIT_EXISTS_CHECK() { return Request(R_SHOP_TIME_LIMIT_EXISTS_CHECK()); }
Result OnSend_R_SHOP_TIME_LIMIT() { return Request(R_SHOP_TIME_LIMIT()); }

Result OnRecv_A_SHOP_TIME_LIMIT(PacketRead& packet) {
    A_SHOP_TIME_LIMIT answer;
    auto result = Answer(packet, answer);
    DirectChargeData offer{.tID = answer.TID,
                           .shopUID = answer.shopUID,
                           .onlyShowTID = answer.onlyShowTID,
                           .shopLinkTID = answer.shopLinkTID,
                           .imageName = answer.imageName,
                           .sellType = DirectGoodsSellType::Period,
                           .remainTime = answer.remainSec,
                           .buyCount = answer.buyCount,
                           .limitCount = answer.limitCount};
    offer.Setting();
    if (offer.isValid()) Shop().timeLimitMgr.Setting(offer);
    return result;
}

DirectChargeData OnRead_SHOP_CONDITION_Result(PacketRead& packet) {
    auto event = ReadFields<E_SHOP_CONDITION_IMAGE>(packet);
    DirectChargeData offer{.tID = event.TID,
                           .shopLinkTID = event.shopLinkTID,
                           .imageName = event.imageName,
                           .noticeType = DirectGoodsNoticeType(event.noticeType),
                           .sellType = DirectGoodsSellType(event.sellType),
                           .remainTime = event.remainSec};
    offer.Setting();
    if (auto pictures = ShopPopUpTBL::GetData(event.shopLinkTID); pictures && offer.isPeriod()) {
        offer.imageButtonName = pictures->buttonName;
        Shop().conditionMgr.Add(offer);
    }
    return offer;
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;
using namespace Net::GProtocol;

static Net::Result CountForLobby(const Net::Result& result) {
    if (result.isOK())
        BehaviorFlagManager::Inst().AddConditionCount(BehaviorFlagManager::BehaviorFlag::ENTER_SCENE_MAINMENU);
    return OrShowFailure(result);
}

RECEIVE(A_SHOP_POPUP_CONDITION_CLEAR_LIST) {
    Net::A_SHOP_POPUP_CONDITION_CLEAR_LIST answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    auto& unlocked = ShopManager::Inst().conditionMgr;
    unlocked.Destroy();
    for (auto& offer : answer.offers)
        if (auto pictures = ShopPopUpTBL::GetData(offer.shopLinkTID)) unlocked.Add(ToOffer(offer, *pictures));
    return CountForLobby(result);
}

RECEIVE(A_SHOP_TIME_LIMIT_EXISTS_CHECK) {
    Net::A_SHOP_TIME_LIMIT_EXISTS_CHECK answer;
    auto result = Net::Answer(packet, answer);
    if (result.isOK() && ShopManager::Inst().timeLimitMgr.OnCheckRefresh(answer.offers)) OnSend_R_SHOP_TIME_LIMIT();
    return CountForLobby(result);
}

// When the player sees the offers of some days.
#include "facts/shop/ShopManager.h"
#include "lobby/scene/Welcome.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/OfferPackets.h"
#include "protocol/shop/Offers.h"
#include "ui/offers/ShopConditionBoxUI.h"

using DataGlobalProtocol::OrShowFailure;

// It may have ended by the time its turn comes.
static void PopUpTimeLimited() {
    auto& limited = ShopManager::Inst().timeLimitMgr;
    if (!limited.isShow() && limited.OnCheckFirst()) ShopConditionBoxUI::Open(limited.goods);
}

RECEIVE(A_SHOP_TIME_LIMIT) {
    auto result = Net::GProtocol::OnRecv_A_SHOP_TIME_LIMIT(packet);
    if (result.isOK()) Welcome::Add(Welcome::Step::TimeLimitedOffer, PopUpTimeLimited);
    return OrShowFailure(result);
}

// The event tells neither its name nor its limit: the list does.
RECEIVE(E_SHOP_CONDITION_IMAGE) {
    Welcome::Add(Welcome::Step::UnlockedOffer, [offer = Net::GProtocol::OnRead_SHOP_CONDITION_Result(packet)] {
        ShopConditionBoxUI::Open(offer, [] { Net::GProtocol::OnSend_R_SHOP_POPUP_CONDITION_CLEAR_LIST(); });
    });
    return Net::Result::OK();
}

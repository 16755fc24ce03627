#include "protocol/shop/Offers.h"

#include "facts/lobby/BehaviorFlagManager.h"
#include "facts/shop/ShopManager.h"
#include "facts/shop/ShopPopUpTBL.h"
#include "lobby/scene/MainMenuFunction.h"
#include "lobby/scene/MainMenuSceneUI.h"
#include "lobby/scene/Welcome.h"
#include "lobby/shop/offers/ShopConditionBoxUI.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/OfferPackets.h"
#include "ui/MainUI.h"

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

Result OnRecv_A_SHOP_POPUP_CONDITION_CLEAR_LIST(PacketRead& packet) {
    A_SHOP_POPUP_CONDITION_CLEAR_LIST answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    Shop().conditionMgr.Destroy();
    for (auto& offer : answer.offers)
        if (auto pictures = ShopPopUpTBL::GetData(offer.shopLinkTID))
            Shop().conditionMgr.Add(ToOffer(offer, *pictures));
    return result;
}

Result OnRecv_A_SHOP_TIME_LIMIT_EXISTS_CHECK(PacketRead& packet, int& offers) {
    A_SHOP_TIME_LIMIT_EXISTS_CHECK answer;
    auto result = Answer(packet, answer);
    offers = answer.offers;
    return result;
}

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
    if (offer.isVaild()) Shop().timeLimitMgr.Setting(offer);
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

// The lobby waits for it; one that is drawn already is drawn anew.
static void CountForLobby(void (MainMenuSceneUI::*redraw)()) {
    constexpr auto entering = BehaviorFlagManager::BehaviorFlag::ENTER_SCENE_MAINMENU;
    auto& flags = BehaviorFlagManager::Inst();
    if (flags.currentBehaviorFlag == entering) {
        flags.AddConditionCount(entering);
        MainMenuFunction::ApplyServerData();
    } else if (auto lobby = MainUI::GetUI<MainMenuSceneUI>(UI::MainMenuScene)) {
        ((*lobby).*redraw)();
    }
}

RECEIVE(A_SHOP_POPUP_CONDITION_CLEAR_LIST) {
    auto result = Net::GProtocol::OnRecv_A_SHOP_POPUP_CONDITION_CLEAR_LIST(packet);
    if (result.isOK()) CountForLobby(&MainMenuSceneUI::Refresh);
    return OrShowFailure(result);
}

RECEIVE(A_SHOP_TIME_LIMIT_EXISTS_CHECK) {
    int offers = 0;
    auto result = Net::GProtocol::OnRecv_A_SHOP_TIME_LIMIT_EXISTS_CHECK(packet, offers);
    if (!result.isOK()) return OrShowFailure(result);
    CountForLobby(&MainMenuSceneUI::RefreshShopTimeLimit);
    if (ShopManager::Inst().timeLimitMgr.OnCheckRefresh(offers)) Net::GProtocol::OnSend_R_SHOP_TIME_LIMIT();
    return result;
}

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

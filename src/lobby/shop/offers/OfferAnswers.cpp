// When the player sees the offers of some days.
#include "facts/lobby/BehaviorFlagManager.h"
#include "facts/shop/ShopManager.h"
#include "lobby/scene/MainMenuFunction.h"
#include "lobby/scene/MainMenuSceneUI.h"
#include "lobby/scene/Welcome.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/OfferPackets.h"
#include "protocol/shop/Offers.h"
#include "ui/MainUI.h"
#include "ui/offers/ShopConditionBoxUI.h"

OTHER_POPUPS(MainMenuScene)

using DataGlobalProtocol::OrShowFailure;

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

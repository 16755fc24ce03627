#include "lobby/scene/MainMenuSceneProtocol.h"

#include "facts/lobby/BehaviorFlagManager.h"
#include "lobby/scene/HomeMenuBoxUI.h"
#include "lobby/scene/MainMenuScene.h"
#include "lobby/scene/MainMenuSceneUI.h"
#include "net/NetworkManager.h"
#include "protocol/GlobalProtocol.h"
#include "protocol/lobby/ClubBriefs.h"
#include "protocol/packets/AdvertisingPackets.h"
#include "protocol/packets/ChallengePackets.h"
#include "protocol/packets/ClubBriefPackets.h"
#include "protocol/packets/ItemExchangePackets.h"
#include "protocol/packets/OfferPackets.h"
#include "protocol/packets/TodayPackets.h"
#include "protocol/packets/VipPackets.h"
#include "ui/MainUI.h"

OTHER_POPUPS(MainMenuScene)

using namespace Net;

namespace {
// What comes after the lobby was drawn, while it or the home menu is open.
void Redraw(std::initializer_list<uint16_t> ids, void (MainMenuSceneUI::*lobby)(), void (*homeMenu)()) {
    for (auto id : ids)
        DataGlobalProtocol::Received(id).Add([=](const Net::Result& result) {
            using Flag = BehaviorFlagManager::BehaviorFlag;
            if (!result.isOK() || BehaviorFlagManager::Inst().currentBehaviorFlag == Flag::ENTER_SCENE_MAINMENU) return;
            if (auto ui = MainUI::GetUI<MainMenuSceneUI>(UI::MainMenuScene)) ((*ui).*lobby)();
            homeMenu();
        });
}

bool ListenForMainMenu() {
    Redraw({A_SHOP_TIME_LIMIT::id}, &MainMenuSceneUI::RefreshShopTimeLimit, HomeMenuBoxUI::RefreshShopTimeLimit);
    Redraw({E_SHOP_CONDITION_IMAGE::id}, &MainMenuSceneUI::RefreshShopCondition, HomeMenuBoxUI::RefreshShopCondition);
    Redraw({A_VIP_INFO::id, E_VIP_REWARD_RECV::id}, &MainMenuSceneUI::RefreshVIP, HomeMenuBoxUI::RefreshVIP);
    Redraw({A_ADVERTISEMENT_REWARD::id, A_ITEM_EXCHANGE_LIST::id, A_ITEM_EXCHANGE_DEAL::id, E_MANAGE_GIVE_VIP::id},
           &MainMenuSceneUI::Refresh, HomeMenuBoxUI::Refresh);
    // The lobby doesn't wait for its last answer, which is one of these.
    Redraw({A_MAINSCENE_DAILY_ONE_PICK::id, A_MAINSCENE_RANKERBREAK::id, A_SEASON_BRIEF_INFO::id},
           &MainMenuSceneUI::RefreshLateNews, HomeMenuBoxUI::Refresh);
    return true;
}
const bool mainMenuSceneListens = ListenForMainMenu();
}  // namespace

void MainMenuSceneProtocol::Initialize(MainMenuScene* scene) {
    NetworkManager::Inst().RegistRecvCallback(
        SERVER_TYPE::GSERVER, Bind(scene, [this](uint16_t id, PacketRead& packet) { OnRecvMessage(id, packet); }));
}

void MainMenuSceneProtocol::Destroy() {
    NetworkManager::Inst().RegistRecvCallback(SERVER_TYPE::GSERVER, GlobalProtocol::OnRecvMessage);
}

void MainMenuSceneProtocol::OnRecvMessage(uint16_t id, PacketRead& packet) {
    if (id == A_MYCLUB_MAININFO::id)
        DataGlobalProtocol::OrShowFailure(Net::GProtocol::OnRecv_A_MYCLUB_MAININFO(packet));
    else
        GlobalProtocol::OnRecvMessage(id, packet);
}

#include "lobby/scene/MainMenuSceneProtocol.h"

#include "lobby/scene/HomeMenuBoxUI.h"
#include "lobby/scene/MainMenuScene.h"
#include "lobby/scene/MainMenuSceneUI.h"
#include "net/NetworkManager.h"
#include "protocol/GlobalProtocol.h"
#include "ui/MainUI.h"

using Net::PROTOCOL_TYPE;
using enum Net::PROTOCOL_TYPE;

namespace {
// What comes after the lobby was drawn, while it or the home menu is open.
void Redraw(PROTOCOL_TYPE id, void (MainMenuSceneUI::*lobby)(), void (*homeMenu)()) {
    DataGlobalProtocol::Received(id).Add([=](const Net::Result& result) {
        if (!result.isOK()) return;
        if (auto ui = MainUI::GetUI<MainMenuSceneUI>(UI::MainMenuScene)) ((*ui).*lobby)();
        homeMenu();
    });
}

bool Listen() {
    Redraw(A_SHOP_TIME_LIMIT, &MainMenuSceneUI::RefreshShopTimeLimit, HomeMenuBoxUI::RefreshShopTimeLimit);
    Redraw(E_SHOP_CONDITION_IMAGE, &MainMenuSceneUI::RefreshShopCondition, HomeMenuBoxUI::RefreshShopCondition);
    Redraw(A_ADVERTISEMENT_REWARD, &MainMenuSceneUI::Refresh, HomeMenuBoxUI::Refresh);
    for (auto id : {A_ITEM_EXCHANGE_LIST, A_ITEM_EXCHANGE_DEAL, A_VIP_INFO, E_VIP_REWARD_RECV, E_MANAGE_GIVE_VIP})
        Redraw(id, &MainMenuSceneUI::RefreshQuickMenu, HomeMenuBoxUI::RefreshQuickMenu);
    return true;
}
const bool listens = Listen();
}  // namespace

void MainMenuSceneProtocol::Initialize(MainMenuScene* scene) {
    NetworkManager::Inst().RegistRecvCallback<PROTOCOL_TYPE>(
        Bind(scene, [this](PROTOCOL_TYPE id, PacketRead& packet) { OnRecvMessage(id, packet); }));
}

void MainMenuSceneProtocol::Destroy() {
    NetworkManager::Inst().RegistRecvCallback<PROTOCOL_TYPE>(GlobalProtocol::OnRecvMessage);
}

void MainMenuSceneProtocol::OnRecvMessage(PROTOCOL_TYPE id, PacketRead& packet) {
    if (id == A_CHALLENGE_MAIN_ENTER) return;
    GlobalProtocol::OnRecvMessage(id, packet);
}

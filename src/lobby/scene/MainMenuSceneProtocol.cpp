#include "lobby/scene/MainMenuSceneProtocol.h"

#include "facts/lobby/BehaviorFlagManager.h"
#include "lobby/scene/HomeMenuBoxUI.h"
#include "lobby/scene/MainMenuScene.h"
#include "lobby/scene/MainMenuSceneUI.h"
#include "net/NetworkManager.h"
#include "protocol/GlobalProtocol.h"
#include "protocol/lobby/ClubBriefs.h"
#include "ui/MainUI.h"

OTHER_POPUPS(MainMenuScene)

using Net::PROTOCOL_TYPE;
using enum Net::PROTOCOL_TYPE;

namespace {
// What comes after the lobby was drawn, while it or the home menu is open.
void Redraw(std::initializer_list<PROTOCOL_TYPE> ids, void (MainMenuSceneUI::*lobby)(), void (*homeMenu)()) {
    for (auto id : ids)
        DataGlobalProtocol::Received(id).Add([=](const Net::Result& result) {
            using Flag = BehaviorFlagManager::BehaviorFlag;
            if (!result.isOK() || BehaviorFlagManager::Inst().currentBehaviorFlag == Flag::ENTER_SCENE_MAINMENU) return;
            if (auto ui = MainUI::GetUI<MainMenuSceneUI>(UI::MainMenuScene)) ((*ui).*lobby)();
            homeMenu();
        });
}

bool ListenForMainMenu() {
    Redraw({A_SHOP_TIME_LIMIT}, &MainMenuSceneUI::RefreshShopTimeLimit, HomeMenuBoxUI::RefreshShopTimeLimit);
    Redraw({E_SHOP_CONDITION_IMAGE}, &MainMenuSceneUI::RefreshShopCondition, HomeMenuBoxUI::RefreshShopCondition);
    Redraw({A_VIP_INFO, E_VIP_REWARD_RECV}, &MainMenuSceneUI::RefreshVIP, HomeMenuBoxUI::RefreshVIP);
    Redraw({A_ADVERTISEMENT_REWARD, A_ITEM_EXCHANGE_LIST, A_ITEM_EXCHANGE_DEAL, E_MANAGE_GIVE_VIP},
           &MainMenuSceneUI::Refresh, HomeMenuBoxUI::Refresh);
    // The lobby doesn't wait for its last answer, which is one of these.
    Redraw({A_MAINSCENE_DAILY_ONE_PICK, A_MAINSCENE_RANKERBREAK, A_SEASON_BRIEF_INFO},
           &MainMenuSceneUI::RefreshLateNews, HomeMenuBoxUI::Refresh);
    return true;
}
const bool mainMenuSceneListens = ListenForMainMenu();
}  // namespace

void MainMenuSceneProtocol::Initialize(MainMenuScene* scene) {
    NetworkManager::Inst().RegistRecvCallback<PROTOCOL_TYPE>(
        Bind(scene, [this](PROTOCOL_TYPE id, PacketRead& packet) { OnRecvMessage(id, packet); }));
}

void MainMenuSceneProtocol::Destroy() {
    NetworkManager::Inst().RegistRecvCallback<PROTOCOL_TYPE>(GlobalProtocol::OnRecvMessage);
}

void MainMenuSceneProtocol::OnRecvMessage(PROTOCOL_TYPE id, PacketRead& packet) {
    if (id == A_MYCLUB_MAININFO)
        DataGlobalProtocol::OrShowFailure(Net::GProtocol::OnRecv_A_MYCLUB_MAININFO(packet));
    else if (id != A_CHALLENGE_MAIN_ENTER)
        GlobalProtocol::OnRecvMessage(id, packet);
}

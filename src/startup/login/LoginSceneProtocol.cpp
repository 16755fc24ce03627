#include "startup/login/LoginSceneProtocol.h"

#include "account/UserInfo.h"
#include "foundation/AppString.h"
#include "foundation/config/AppConfig.h"
#include "foundation/tables/GameURLTBL.h"
#include "missions/growth/MissionGuideUI.h"
#include "net/NetworkManager.h"
#include "platform/sdk/GUtil.h"
#include "platform/sdk/TPSDK.h"
#include "protocol/GlobalProtocol.h"
#include "protocol/Loads.h"
#include "protocol/account/Login.h"
#include "protocol/championship/Tournament.h"
#include "protocol/packets/LoadPackets.h"
#include "startup/login/LoginMessages.h"
#include "startup/login/LoginScene.h"
#include "texts/AppStringTBL.h"
#include "ui/boxes/SystemMessageBoxUI.h"

using namespace Net;

namespace {
enum DeviceStatus { Refused, Fine, UpdateRecommended, UpdateNeeded };

void OpenStore() { GUtil::OpenUrlLink(GameURLTBL::GetStoreURL(+AppConfig::appConfigData().market)); }

void RecommendUpdate() {
    TPSDK::PushLog("[OnRecv_A_ACCOUNT_LOGIN] loginRes.deviceStatus is recommend update.");
    LoginMessages::Ask(AppString::GetString(Texts::askToUpdate), LoginMessages::titleGame, OpenStore);
}
}  // namespace

void LoginSceneProtocol::Initialize(LoginScene* newScene) {
    scene = newScene;
    auto& net = NetworkManager::Inst();
    net.RegistRecvCallback(SERVER_TYPE::GSERVER,
                           Bind(newScene, [this](uint16_t id, PacketRead& packet) { OnRecvMessage(id, packet); }));
    net.RegistRecvCallback(SERVER_TYPE::CHAMPSERVER,
                           Bind(newScene, [this](uint16_t id, PacketRead& packet) { OnRecvMessageChx(id, packet); }));
}

void LoginSceneProtocol::Destroy() {
    scene = {};
    NetworkManager::Inst().RegistRecvCallback(SERVER_TYPE::GSERVER, GlobalProtocol::OnRecvMessage);
    NetworkManager::Inst().RegistRecvCallback(SERVER_TYPE::ASERVER, GlobalProtocol::OnRecvMessage);
    NetworkManager::Inst().RegistRecvCallback(SERVER_TYPE::CHAMPSERVER, GlobalProtocol::OnRecvMessage);
}

void LoginSceneProtocol::OnRecvMessage(uint16_t id, PacketRead& packet) {
    TPSDK::PushLog("[ Login ] RECV Packet >> " + Net::NameOfId(id) + " !!");
    switch (id) {
        case A_ACCOUNT_LOGIN::id: return OnLogin(packet);
        case A_ACCOUNT_CREATE::id: return OnCreate(packet);
        case E_LOAD_GAMEINFO::id: return OnLoad(Net::GProtocol::OnRecv_E_LOAD_GAMEINFO(packet));
        case E_LOAD_ITEMINFO::id: return OnLoad(Net::GProtocol::OnRecv_E_LOAD_ITEMINFO(packet));
        case E_LOAD_MISSION_GROW::id: {
            auto result = Net::GProtocol::OnRecv_E_LOAD_MISSION_GROW(packet);
            if (result.isOK()) MissionGuideUI::Create();
            return OnLoad(result);
        }
        case E_LOAD_MYCLUB::id: return OnLoad(Net::GProtocol::OnRecv_E_LOAD_MYCLUB(packet));
        case E_LOAD_CHAMP_SERVER_INFO::id: return OnLoad(Net::GProtocol::OnRecv_E_LOAD_CHAMP_SERVER_INFO(packet));
        default: GlobalProtocol::OnRecvMessage(id, packet);
    }
}

// Who is back in his championship's room is in, whatever is still to be loaded.
void LoginSceneProtocol::OnRecvMessageChx(uint16_t id, PacketRead& packet) {
    if (id != Net::A_USER_JOIN_CHAMP::id) return GlobalProtocol::OnRecvMessage(id, packet);
    auto result = DataGlobalProtocol::OrShowFailure(Net::GProtocol::OnRecv_A_USER_JOIN_CHAMP(packet));
    if (result.isOK() && !isRefused) scene->LoginComplete();
}

void LoginSceneProtocol::OnLogin(PacketRead& packet) {
    Net::LoginResult login;
    auto result = Net::GProtocol::OnRecv_A_ACCOUNT_LOGIN(packet, login);
    if (!result.isOK()) return Refuse(result);
    isRefused = !isWelcome(login);
    if (isRefused) return;
    if (login.deviceStatus == UpdateRecommended) RecommendUpdate();
    if (!login.isNewAccount) return;
    TPSDK::PushLog("[OnRecv_A_ACCOUNT_LOGIN] loginRes.isNewAccount is true.");
    Net::GProtocol::OnSend_R_ACCOUNT_CREATE();
}

// Tells why when not.
bool LoginSceneProtocol::isWelcome(const Net::LoginResult& login) {
    if (login.deviceStatus == UpdateNeeded) {
        SystemMessageBoxUI::Open({.msg = AppString::GetString(Texts::pleaseUpdate),
                                  .onOk = [] { OpenStore(), LoginMessages::ToLogo(); },
                                  .title = AppString::GetString(LoginMessages::titleGame)});
    } else if (login.deviceStatus == Refused) {
        LoginMessages::StopWith(Texts::copyNotAccepted);
    } else if (login.isMaintenance && !login.isWhiteList) {
        LoginMessages::StopWith(login.maintenanceDesc.empty() ? AppString::GetString(Texts::serviceIsClosed)
                                                              : login.maintenanceDesc);
    } else {
        return true;
    }
    return false;
}

void LoginSceneProtocol::OnCreate(PacketRead& packet) {
    auto result = Net::GProtocol::OnRecv_A_ACCOUNT_CREATE(packet);
    if (result.isOK())
        UserInfo::Inst().awaitsFirstStamp = true;
    else
        Refuse(result);
}

void LoginSceneProtocol::OnLoad(const Net::Result& result) {
    if (result.isOK() && !isRefused) scene->IncreaseLoadCount();
}

void LoginSceneProtocol::Refuse(const Net::Result& result) {
    isRefused = true;
    LoginMessages::StopWith(result.GetMessage(), Texts::sorry);
}

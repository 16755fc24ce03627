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
#include "startup/login/LoginMessages.h"
#include "startup/login/LoginScene.h"
#include "texts/AppStringTBL.h"
#include "ui/boxes/SystemMessageBoxUI.h"

using Net::PROTOCOL_TYPE;
using Net::PROTOCOL_TYPE_AX;
using Net::PROTOCOL_TYPE_CHX;
using enum Net::PROTOCOL_TYPE;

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
    net.RegistRecvCallback<PROTOCOL_TYPE>(
        Bind(newScene, [this](PROTOCOL_TYPE id, PacketRead& packet) { OnRecvMessage(id, packet); }));
    net.RegistRecvCallback<PROTOCOL_TYPE_CHX>(
        Bind(newScene, [this](PROTOCOL_TYPE_CHX id, PacketRead& packet) { OnRecvMessageChx(id, packet); }));
}

void LoginSceneProtocol::Destroy() {
    scene = {};
    NetworkManager::Inst().RegistRecvCallback<PROTOCOL_TYPE>(GlobalProtocol::OnRecvMessage);
    NetworkManager::Inst().RegistRecvCallback<PROTOCOL_TYPE_AX>(GlobalProtocol::OnRecvMessageAx);
    NetworkManager::Inst().RegistRecvCallback<PROTOCOL_TYPE_CHX>(GlobalProtocol::OnRecvMessageChx);
}

void LoginSceneProtocol::OnRecvMessage(PROTOCOL_TYPE id, PacketRead& packet) {
    TPSDK::PushLog("[ Login ] RECV Packet >> " + NameOf(id) + " !!");
    switch (id) {
        case A_ACCOUNT_LOGIN: return OnLogin(packet);
        case A_ACCOUNT_CREATE: return OnCreate(packet);
        case E_LOAD_GAMEINFO: return OnLoad(Net::GProtocol::OnRecv_E_LOAD_GAMEINFO(packet));
        case E_LOAD_ITEMINFO: return OnLoad(Net::GProtocol::OnRecv_E_LOAD_ITEMINFO(packet));
        case E_LOAD_MISSION_GROW: {
            auto result = Net::GProtocol::OnRecv_E_LOAD_MISSION_GROW(packet);
            if (result.isOK()) MissionGuideUI::Create();
            return OnLoad(result);
        }
        case E_LOAD_MYCLUB: return OnLoad(Net::GProtocol::OnRecv_E_LOAD_MYCLUB(packet));
        case E_LOAD_CHAMP_SERVER_INFO: return OnLoad(Net::GProtocol::OnRecv_E_LOAD_CHAMP_SERVER_INFO(packet));
        default: GlobalProtocol::OnRecvMessage(id, packet);
    }
}

// Who is back in his championship's room is in, whatever is still to be loaded.
void LoginSceneProtocol::OnRecvMessageChx(PROTOCOL_TYPE_CHX id, PacketRead& packet) {
    if (id != PROTOCOL_TYPE_CHX::A_USER_JOIN) return GlobalProtocol::OnRecvMessageChx(id, packet);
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
        UserInfo::Inst().isCreate = true;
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

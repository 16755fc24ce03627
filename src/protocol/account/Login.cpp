#include "protocol/account/Login.h"

#include "foundation/config/AppConfig.h"
#include "foundation/config/TPSDKSettings.h"
#include "foundation/settings/GameSetting.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"

namespace Net::GProtocol {
namespace {
uint8_t marketType() { return TPSDKSettings::Inst().IsGooglePlayBuild ? 3 : 4; }
}  // namespace

LoginAuth OnSend_Login_Auth(const std::string& deviceID, int provider) {
    return {.deviceID = deviceID,
            .gameVersion = AppConfigData::gameVersion(),
            .marketType = marketType(),
            .provider = provider};
}

Result OnSend_R_ACCOUNT_LOGIN(const LoginAuth& auth, const std::string& accessToken, const std::string& appCookie) {
    return Request(R_ACCOUNT_LOGIN{auth, accessToken, appCookie});
}
Result OnSend_R_ACCOUNT_CREATE() { return Request(R_ACCOUNT_CREATE()); }
Result OnSend_R_ACCOUNT_LINK_LOGIN(int providerType) { return Request(R_ACCOUNT_LINK_LOGIN{providerType}); }
Result OnSend_R_ACCOUNT_LINK_LOGOUT() { return Request(R_ACCOUNT_LINK_LOGOUT()); }
Result OnSend_N_LOGIN_EVENT() { return Send(N_MAINSCENE_LOGIN_EVENT()); }
Result OnSend_N_COMMAND_CHEAT(const std::string& msg) { return Send(N_COMMAND_CHEAT{msg}); }

Result OnRecv_A_ACCOUNT_LOGIN(PacketRead& packet, LoginResult& login) { return Answer(packet, login); }

Result OnRecv_A_ACCOUNT_CREATE(PacketRead& packet) {
    GameSetting::UpdateSetting(SettingType::UserInfoBoxNoti, 1);
    A_ACCOUNT_CREATE answer;
    return Answer(packet, answer);
}

Result OnRecv_A_ACCOUNT_LINK_LOGIN(PacketRead& packet) {
    A_ACCOUNT_LINK_LOGIN answer;
    return Answer(packet, answer);
}
Result OnRecv_A_ACCOUNT_LINK_LOGOUT(PacketRead& packet) {
    A_ACCOUNT_LINK_LOGOUT answer;
    return Answer(packet, answer);
}

Result OnRecv_E_ACCOUNT_LOGOUT(PacketRead& packet, E_ACCOUNT_LOGOUT& logout) {
    logout = ReadFields<E_ACCOUNT_LOGOUT>(packet);
    for (auto server : {SERVER_TYPE::ASERVER, SERVER_TYPE::CHAMPSERVER, SERVER_TYPE::GSERVER})
        if (NetworkManager::Inst().IsConnected(server)) NetworkManager::Inst().Disconnect(server);
    return Result::OK();
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;

RECEIVE(A_ACCOUNT_LINK_LOGIN) { return OrShowFailure(Net::GProtocol::OnRecv_A_ACCOUNT_LINK_LOGIN(packet)); }
RECEIVE(A_ACCOUNT_LINK_LOGOUT) { return OrShowFailure(Net::GProtocol::OnRecv_A_ACCOUNT_LINK_LOGOUT(packet)); }


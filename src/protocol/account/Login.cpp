#include "protocol/account/Login.h"

#include "foundation/config/AppConfig.h"
#include "foundation/settings/GameSetting.h"
#include "net/Request.h"

namespace Net::GProtocol {
namespace {
constexpr uint8_t marketType = 4;  // 3 is the build of a certain store
}

LoginAuth OnSend_Login_Auth(const std::string& deviceID, int provider) {
    return {.deviceID = deviceID,
            .gameVersion = AppConfigData::gameVersion(),
            .marketType = marketType,
            .provider = provider};
}

Result OnSend_R_ACCOUNT_LOGIN(const LoginAuth& auth, const std::string& accessToken, const std::string& appCookie) {
    return Request(R_ACCOUNT_LOGIN{auth, accessToken, appCookie});
}
Result OnSend_R_ACCOUNT_CREATE() { return Request(R_ACCOUNT_CREATE()); }

Result OnRecv_A_ACCOUNT_LOGIN(PacketRead& packet, LoginResult& login) { return Answer(packet, login); }

Result OnRecv_A_ACCOUNT_CREATE(PacketRead& packet) {
    GameSetting::UpdateSetting(SettingType::UserInfoBoxNoti, 1);
    A_ACCOUNT_CREATE answer;
    return Answer(packet, answer);
}
}  // namespace Net::GProtocol

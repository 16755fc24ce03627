// The service has ended the visit.
#include "foundation/AppString.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/account/Login.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/SystemMessageBoxUI.h"

RECEIVE(E_ACCOUNT_LOGOUT) {
    constexpr std::array texts{999905, 999906, 999091, 999909};  // by type
    constexpr int otherText = 999908;
    Net::E_ACCOUNT_LOGOUT logout;
    auto result = Net::GProtocol::OnRecv_E_ACCOUNT_LOGOUT(packet, logout);
    SystemMessageBoxUI::Open({.msg = AppString::GetString(logout.type < texts.size() ? texts[logout.type] : otherText),
                              .onOk = [] { AppScene::Load(SceneType::LoginScene, true); },
                              .title = AppString::GetString(900085)});
    return result;
}

// The service has ended the visit.
#include "foundation/AppString.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/account/Login.h"
#include "texts/AppStringTBL.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/SystemMessageBoxUI.h"

RECEIVE(E_ACCOUNT_LOGOUT) {
    constexpr std::array texts{Texts::signedInElsewhere, Texts::youWereSignedOut, Texts::serviceIsClosed,
                               Texts::serviceClosedYourGame};  // by type
    Net::E_ACCOUNT_LOGOUT logout;
    auto result = Net::GProtocol::OnRecv_E_ACCOUNT_LOGOUT(packet, logout);
    SystemMessageBoxUI::Open(
        {.msg = AppString::GetString(logout.type < texts.size() ? texts[logout.type] : Texts::connectionWasClosed),
         .onOk = [] { AppScene::Load(SceneType::LoginScene, true); },
         .title = AppString::GetString(Texts::sorry)});
    return result;
}

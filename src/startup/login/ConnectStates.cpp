#include "startup/login/ConnectStates.h"

#include "foundation/AppString.h"
#include "platform/sdk/TPSDK.h"
#include "protocol/account/Login.h"
#include "startup/login/LoginMessages.h"
#include "startup/login/LoginScene.h"
#include "startup/login/LoginSceneUI.h"
#include "texts/AppStringTBL.h"

namespace {
constexpr float answerSeconds = 30;
}

void LoginSeq_ConnectServer::Enter() {
    sceneUI().SetConnectServer();
    scene.TryServerConnect();
}

void LoginSeq_Login::Enter() {
    scene.CallLater(&LoginScene::OnLoginOverdue, answerSeconds);
    sceneUI().SetResultText(AppString::GetString(Texts::openingGates));
    auto user = TPSDK::getUser();
    if (!user) return LoginMessages::StopWith(Texts::youWereSignedOut);
    Net::GProtocol::OnSend_R_ACCOUNT_LOGIN(Net::GProtocol::OnSend_Login_Auth(user->platformUID, user->providerNumber()),
                                           user->accessToken, "");
}

void LoginSeq_Start::Enter() {
    sceneUI().SetLoginComplete();
    TPSDK::ShowBanner("login");
}

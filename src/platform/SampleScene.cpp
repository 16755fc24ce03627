#include "platform/SampleScene.h"

#include "foundation/AppString.h"
#include "platform/TPListener.h"
#include "platform/TPSDK.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(SampleScene)

namespace {
constexpr int pushDelay = 5;

Action<> Tell(const std::string& text) {
    return [text] { TPSDK::ShowAlertDialog(text); };
}
Action<std::string> TellWith(const std::string& text) {
    return [text](std::string value) { TPSDK::ShowAlertDialog(text + value); };
}

void TellUser() {
    auto user = TPSDK::getUser().value_or(TPUser());
    TPSDK::ShowAlertDialog("로그인 성공 - type : " + user.provider + " IDP ID : " + user.uid +
                           " UserKey : " + user.platformUID);
}
}  // namespace

void SampleScene::OnStarted() {
    AppString::Initialize();
    MainUI::SettingMessageBoxUI();
    TPSDK::InitSDK();
    TPListener::onFinishedLogin = TellUser;
    TPListener::onFailedLogin = TellWith("로그인 실패 - code : ");
    TPListener::onFinishedLogout = Tell("로그아웃 성공");
    TPListener::onFailedLogout = Tell("로그아웃 실패");
    TPListener::onFinishedLoginForLink = [] { TPSDK::LoginForLink(EPlatformType::EPlatformTypeGooglePlus, false); };
    TPListener::onReceivePushUrl = TellWith("didReceivePushUrl : ");
    TPListener::onReceivedBannerLink = TellWith("receivedBannerLink - linkURL : ");
}

void SampleScene::OnClickMode(EServiceMode mode) { TPSDK::setServiceMode(mode); }
void SampleScene::OnClickLogin(EPlatformType type) { TPSDK::Login(type); }
void SampleScene::OnClickLink() { TPSDK::LoginForLink(EPlatformType::EPlatformTypeGooglePlus, true); }
void SampleScene::OnClickLogout() { TPSDK::Logout(); }

void SampleScene::OnClickPush() {
    TPSDK::SendLocalPushNotification(pushDelay, "Local Push Test");
    TPSDK::ShowToastMessage("5초 후 로컬 푸시 메시지가 전송됩니다.");
}

void SampleScene::OnClickPromotion() { TPSDK::ShowBanner("eventmanual"); }
void SampleScene::OnClickSupport() { TPSDK::ShowSupportView(); }
void SampleScene::OnClickAgreement() { TPSDK::ShowAgreementView(""); }
void SampleScene::OnClickLog() { TPSDK::ShowLogViewer(); }
void SampleScene::OnClickAccount() { TPSDK::showAccountInfoPopup(); }

/*
 * Tries out TPSDK by hand: the OnClick methods each pass one request on, and the answers come back
 * through the TPListener slots that Listen fills, mostly as alerts. OnStarted prepares the game,
 * the message box and the SDK before the scene shows its version and mode.
 */
#include "platform/SampleScene.h"

#include "foundation/app/AppMaster.h"
#include "foundation/config/AppConfig.h"
#include "platform/TPListener.h"
#include "platform/TPSDK.h"
#include "runtime/base/Log.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(SampleScene)

namespace {
using enum EServiceMode;
// The toast in OnClickPush names these 5 seconds in its text, so change both together.
constexpr int pushDelay = 5;

// The text is captured by copy, since the slot runs long after Listen has returned.
Action<> Tell(const std::string& text) {
    return [text] { TPSDK::ShowAlertDialog(text); };
}
Action<std::string> TellWith(const std::string& text) {
    return [text](std::string value) { TPSDK::ShowAlertDialog(text + value); };
}

// With nobody signed in, a blank TPUser takes the place of the missing one, and the alert still
// appears with its fields empty.
void TellUser() {
    auto user = TPSDK::getUser().value_or(TPUser());
    TPSDK::ShowAlertDialog("로그인 성공 - type : " + user.provider + " IDP ID : " + user.uid +
                           " UserKey : " + user.platformUID);
}

void Listen() {
    TPListener::onFinishedLogin = TellUser;
    TPListener::onFailedLogin = TellWith("로그인 실패 - code : ");
    TPListener::onFinishedLogout = Tell("로그아웃 성공");
    TPListener::onFailedLogout = Tell("로그아웃 실패");
    TPListener::onFinishedLoginForLink = TPSDK::ShowAlertLinkConfirm;
    TPListener::onFinishedGetAccountLinkStatus = [] { TPSDK::getUser(); };  // which tells the log
    TPListener::onReceivePushUrl = [](std::string link) { TPSDK::ShowToastMessage("didReceivePushUrl : " + link); };
    TPListener::onReceivedBannerLink = [](std::string link) {
        TPSDK::CloseBanner();  // it would lie over the alert
        TPSDK::ShowAlertDialog("receivedBannerLink - linkURL : " + link);
    };
    TPListener::onAgreedTerms = [] { Log::Note("agreedTerms"); };
}
}  // namespace

void SampleScene::OnStarted() {
    AppMaster::Initialize();
    MainUI::SettingMessageBoxUI();
    TPSDK::InitSDK();
    // Has to come after InitSDK, which would empty the slots filled here.
    Listen();
    ShowVersion();
    ShowServiceMode();
}

void SampleScene::ShowVersion() {
    std::string version = AppConfig::appConfigData().aosVersion;
    // Line breaks would spoil the single line of the label: "1.2\r\n" becomes "1.2". If nothing is
    // left, gameVersion() is shown instead.
    std::erase_if(version, [](char letter) { return letter == '\n' || letter == '\r'; });
    UIUtil::SetText(text_Version, "Ver. 1.0.0({0})", version.empty() ? AppConfigData::gameVersion() : version);
}

void SampleScene::ShowServiceMode() {
    auto mode = TPSDK::ServiceModeOf(TPSDK::getServiceMode());
    (mode == EServiceModeReal ? guiReal : mode == EServiceModeBeta ? guiBeta : guiAlpha)->SetOn(true);
}

void SampleScene::OnChangeMode() {
    TPSDK::setServiceMode(guiReal->isOn() ? EServiceModeReal : guiBeta->isOn() ? EServiceModeBeta : EServiceModeAlpha);
}

void SampleScene::OnClickLogin() { TPSDK::ShowLoginPopup(); }
// With true this only asks for the account; linking it takes a second call with false.
void SampleScene::OnClickLink() { TPSDK::LoginForLink(EPlatformType::EPlatformTypeGooglePlus, true); }
void SampleScene::OnClickLogout() { TPSDK::Logout(); }

void SampleScene::OnClickPush() {
    TPSDK::SendLocalPushNotification(pushDelay, "Local Push Test");
    TPSDK::ShowToastMessage("5초 후 로컬 푸시 메시지가 전송됩니다.");
}

void SampleScene::OnClickPromotion() { TPSDK::ShowBannerTestPopup(); }
void SampleScene::OnClickSupport() { TPSDK::ShowSupportView(); }
// The empty message brings up the terms even if they were agreed to before.
void SampleScene::OnClickAgreement() { TPSDK::ShowAgreementView(""); }
void SampleScene::OnClickClearCache() { TPSDK::ClearAllCaches(); }
void SampleScene::OnClickLog() { TPSDK::ShowLogViewer(); }
void SampleScene::OnClickAccount() { TPSDK::showAccountInfoPopup(); }

/*
 * Runs the platform's functions by hand and shows their answers as alerts, toasts or log lines.
 * OnStarted prepares the app and the SDK, then Listen fills the TPListener slots, and last the
 * version and the current service mode are shown. After that each button passes one request to
 * TPSDK, and what comes back arrives in the handlers set by Listen.
 */
#include "platform/bridge/SampleScene.h"

#include "foundation/AppString.h"
#include "foundation/config/AppConfig.h"
#include "platform/sdk/TPListener.h"
#include "platform/sdk/TPSDK.h"
#include "runtime/base/Log.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/TranslatedString.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMaster.h"

COMPONENT(SampleScene)

namespace {
using enum EServiceMode;
constexpr int pushDelay = 5;

void Tell(int text, const auto&... values) { TPSDK::ShowAlertDialog(Format(AppString::GetString(text), values...)); }

void TellUser() {
    // An empty user stands in when nobody is signed in, so the alert appears with blank values.
    auto user = TPSDK::getUser().value_or(TPUser());
    Tell(Texts::sampleSignedIn, user.provider, user.uid, user.platformUID);
}

void Listen() {
    // These are slots that BridgeSDK::InitListeners fills too, so whichever of the two runs last
    // receives the answers.
    TPListener::onFinishedLogin = TellUser;
    TPListener::onFailedLogin = [](std::string code) { Tell(Texts::sampleSignInFailed, code); };
    TPListener::onFinishedLogout = [] { Tell(Texts::sampleSignedOut); };
    TPListener::onFailedLogout = [] { Tell(Texts::sampleSignOutFailed); };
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
    Listen();
    ShowVersion();
    ShowServiceMode();
}

void SampleScene::ShowVersion() {
    std::string version = AppConfig::appConfigData().aosVersion;
    // A line break from the config would split the label: "123\r\n" becomes "123". If nothing else
    // is left, the game's own version is shown.
    std::erase_if(version, [](char letter) { return letter == '\n' || letter == '\r'; });
    UIUtil::SetText(text_Version, "Ver. 1.0.0({0})", version.empty() ? AppConfigData::gameVersion() : version);
}

void SampleScene::ShowServiceMode() {
    // A mode that is neither real nor beta turns on the alpha toggle.
    auto mode = TPSDK::ServiceModeOf(TPSDK::getServiceMode());
    (mode == EServiceModeReal ? guiReal : mode == EServiceModeBeta ? guiBeta : guiAlpha)->SetOn(true);
}

void SampleScene::OnChangeMode() {
    // Read in a fixed order, so if two toggles are on for a moment real wins over beta, and alpha
    // is taken when neither is on.
    TPSDK::setServiceMode(guiReal->isOn() ? EServiceModeReal : guiBeta->isOn() ? EServiceModeBeta : EServiceModeAlpha);
}

void SampleScene::OnClickLogin() { TPSDK::ShowLoginPopup(); }
void SampleScene::OnClickLink() { TPSDK::LoginForLink(EPlatformType::EPlatformTypeGooglePlus, true); }
void SampleScene::OnClickLogout() { TPSDK::Logout(); }

void SampleScene::OnClickPush() {
    TPSDK::SendLocalPushNotification(pushDelay, "Local Push Test");
    // Shown at once, so that the player knows the tap worked while the push is still waiting for
    // its delay.
    TPSDK::ShowToastMessage(AppString::GetString(Texts::samplePushFollows));
}

void SampleScene::OnClickPromotion() { TPSDK::ShowBannerTestPopup(); }
void SampleScene::OnClickSupport() { TPSDK::ShowSupportView(); }
// With an empty line of consent LocalPlatform shows the terms even if they were accepted before.
void SampleScene::OnClickAgreement() { TPSDK::ShowAgreementView(""); }
void SampleScene::OnClickClearCache() { TPSDK::ClearAllCaches(); }
void SampleScene::OnClickLog() { TPSDK::ShowLogViewer(); }
void SampleScene::OnClickAccount() { TPSDK::showAccountInfoPopup(); }

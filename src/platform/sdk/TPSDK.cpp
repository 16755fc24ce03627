/*
 * Passes the game's requests on to LocalPlatform, mostly with a line in the platform's log.
 * Requests that go through Answering first make sure that a TPListener is on the stage, because an
 * answer without one is lost; the rest go straight to Platform. InitSDK comes first, since it
 * empties the listener's slots and hands over the game key and the service mode from the settings.
 * Code that can't include this class reaches the player's ID and the log through PlatformLink,
 * which is filled here.
 */
#include "platform/sdk/TPSDK.h"

#include "foundation/app/PlatformLink.h"
#include "foundation/config/TPSDKSettings.h"
#include "platform/local/LocalPlatform.h"
#include "platform/sdk/TPListener.h"
#include "runtime/base/Format.h"
#include "runtime/base/Utf.h"
#include "runtime/object/Stage.h"

namespace {
LocalPlatform& Platform() { return LocalPlatform::Inst(); }

// The value itself is not needed; its initialiser runs with the other static ones and fills the
// two hooks of PlatformLink. Each call of playerID goes through getUser, so it reads the
// platform's text anew and writes a log line, and it gives an empty ID when nobody can be read.
const bool isLinked = [] {
    PlatformLink::playerID = [] { return TPSDK::getUser().value_or(TPUser()).platformUID; };
    PlatformLink::log = TPSDK::PushLog;
    return true;
}();

// For what is answered later: there must be somebody to hear it.
LocalPlatform& Answering() {
    // This must come before the request, as the platform may send its answer while the request is
    // still running.
    TPSDK::addListener();
    return Platform();
}

// Puts the tag in front and fills {0}, {1} and so on with the values in their order. Whatever is
// passed here ends up in the log, so keep personal values out.
template <class... Values>
void Write(const char* line, const Values&... values) {
    TPSDK::PushLog("[TPSDK] " + Format(line, values...));
}
}  // namespace

void TPSDK::InitSDK() {
    // Emptying the slots comes before javaInitSDK, so that an answer to the start can't reach a
    // callback set earlier.
    TPListener::initListener();
    auto& settings = TPSDKSettings::Inst();
    isGooglePlayBuild = settings.IsGooglePlayBuild;
    Platform().javaInitSDK(settings.GameKey, ServiceModeOf(settings.ServiceMode), isGooglePlayBuild);
}

void TPSDK::addListener() {
    // The stage is asked each time instead of a flag being kept, so a listener whose object is
    // gone is made anew by the next request.
    if (Stage::Find(TPListener::objectName)) return Write("addListener : TPListener is already loaded.");
    Stage::Create(TPListener::objectName).Add<TPListener>();
    Write("addListener : TPListener is created.");
}

std::string TPSDK::getServiceMode() { return Platform().javaGetServiceMode(); }
void TPSDK::setServiceMode(EServiceMode mode) { Platform().javaSetServiceMode(mode); }

EServiceMode TPSDK::ServiceModeOf(std::string_view name) {
    // Folding the case lets "Real" and "BETA" match. Any other word, such as "live", ends as
    // alpha, and isTestBuild then says yes.
    std::string lower = Utf::Fold(name);
    if (lower == "real") return EServiceMode::EServiceModeReal;
    return lower == "beta" ? EServiceMode::EServiceModeBeta : EServiceMode::EServiceModeAlpha;
}

// Reads the settings and not the platform, so a call of setServiceMode doesn't change the result.
bool TPSDK::isTestBuild() { return ServiceModeOf(TPSDKSettings::ServiceMode) != EServiceMode::EServiceModeReal; }

void TPSDK::CheckAppPermission(const std::string& buildID) {
    if (isTestBuild()) Platform().javaCheckAppPermission(buildID);
}

void TPSDK::ShowPermissionAlert() { Answering().javaShowPermissionAlert(); }

void TPSDK::ShowLogoPopup(bool fixedRotation) {
    Write("ShowLogoPopup : {0}", fixedRotation);
    Platform().javaShowLogoPopup();
}

int TPSDK::Login(EPlatformType type) { return Answering().javaLogin(type); }

int TPSDK::LoginForLink(EPlatformType type, bool checkLinked) {
    // The plus turns the enum into its number for the log, so a guest shows as 1000.
    Write("LoginForLink : {0} checkLinked : {1}", +type, checkLinked);
    return Answering().javaLoginForLink(type, checkLinked);
}

void TPSDK::RestoreLogin() { Answering().javaRestoreLogin(); }
void TPSDK::Logout() { Answering().javaLogout(); }
void TPSDK::ShowLoginPopup() { Answering().javaShowLoginPopup(); }
void TPSDK::GetAccountLinkStatus() { Answering().javaGetAccountLinkStatus(); }

std::optional<TPUser> TPSDK::getUser() {
    std::string text = Platform().javaGetUser();
    // The log line must come before Read, which takes the text over by a move. Only the fields
    // that WithoutSecrets lists are written.
    PushLog("[getUser] received getUser - json : " + TPUser::WithoutSecrets(text));
    return TPUser::Read(std::move(text));
}

void TPSDK::showAccountInfoPopup() { Answering().javaShowAccountInfo(); }

void TPSDK::InitAgreement() {
    Write("InitAgreement");
    Answering().javaInitAgreement();
}

void TPSDK::ShowAgreementView(const std::string& message) {
    Write("ShowAgreementView");
    Answering().javaShowAgreementView(message);
}

void TPSDK::AgreePushNotification(bool agree) {
    Write("AgreePushNotification : {0}", agree);
    Answering().javaAgreePushNotification(agree);
}

void TPSDK::AgreeNightPushNotification(bool agree) {
    Write("AgreeNightPushNotification : {0}", agree);
    Answering().javaAgreeNightPushNotification(agree);
}

void TPSDK::SendLocalPushNotification(int delay, const std::string& message) {
    Write("SendLocalPushNotification - interval : {0} message : {1}", delay, message);
    Answering().javaSendLocalPushNotification(delay, message);
}

void TPSDK::SendLocalPushNotificationEx(int delay, const std::string& message, const std::string& soundName) {
    Write("SendLocalPushNotificationEx - interval : {0} message : {1} soundName : {2}", delay, message, soundName);
    // The same operation as without a sound, with the sound's name as a third argument.
    Answering().javaSendLocalPushNotification(delay, message, soundName);
}

void TPSDK::ShowBanner(const std::string& name) { Answering().javaShowBanner(name); }

void TPSDK::CloseBanner() {
    Write("CloseBanner");
    Platform().javaCloseBanner();
}

bool TPSDK::IsOpenedBanner() { return Answering().javaIsOpenedBanner(); }

void TPSDK::SendMessageForBanner(const std::string& message) {
    Write("SendMessageForBanner : {0}", message);
    Platform().javaSendMessageForBanner(message);
}

void TPSDK::ShowBannerTestPopup() {
    Write("ShowBannerTestPopup");
    Answering().javaShowBannerTestPopup();
}

void TPSDK::ShowSupportView() {
    Write("ShowSupportView");
    Answering().javaShowSupportView();
}

void TPSDK::ShowCouponPopup() { Answering().javaShowCouponPopup(); }
void TPSDK::ShowWebView(const std::string& address, bool fullScreen) {
    Answering().javaShowWebview(address, fullScreen);
}
void TPSDK::ShowAlertDialog(const std::string& message) { Platform().javaShowAlert(message); }
void TPSDK::ShowToastMessage(const std::string& message) { Platform().javaShowToastMessage(message); }

void TPSDK::ShowAlertLinkConfirm() {
    Write("ShowAlertLinkConfirm");
    Platform().javaShowAlertLinkConfirm();
}

void TPSDK::ShowAlertAccountInfo(const std::string& message) {
    Write("ShowAlertAccountInfo");  // the message is about somebody's account
    Platform().javaShowAlertAccountInfo(message);
}

void TPSDK::UnlockAchievement(const std::string& code) { Answering().javaUnlockAchievement(code); }
void TPSDK::ResetAchievement(const std::string& code) { Answering().javaResetAchievement(code); }
void TPSDK::UpdateLeaderboardScore(const std::string& id, int64_t score) {
    Answering().javaUpdateLeaderboardScore(id, score);
}
void TPSDK::ShowAchievementBoard() { Answering().javaShowAchievementBoard(); }
void TPSDK::ShowLeaderBoard() { Answering().javaShowLeaderBoard(); }
void TPSDK::LoginForGameService() { Answering().javaLoginForGameService(); }
bool TPSDK::IsLoginedForGameService() { return Answering().javaIsLoginedForGameService(); }

// Goes to the platform directly and not through Answering: addListener itself writes to the log,
// and the two would call each other without end.
void TPSDK::PushLog(const std::string& line) { Platform().javaPushLog(line); }

void TPSDK::ShowLogViewer() {
    Write("ShowLogViewer");
    Answering().javaShowLogViewer();
}

void TPSDK::ClearAllCaches() {
    Write("ClearAllCaches");
    Platform().javaClearAllCaches();
}

void TPSDK::ExitApp() { Platform().javaExitApp(); }
void TPSDK::ForceCrash() { Platform().javaForceCrash(); }

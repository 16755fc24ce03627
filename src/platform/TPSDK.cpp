/*
 * Passes the game's requests on to LocalPlatform, so that game code depends only on this class.
 * Requests that are answered later go through Answering(), which makes sure of a listener first;
 * those that return their result directly, or need no answer, use Platform(). Several also leave a
 * line in the platform's log before they act.
 */
#include "platform/TPSDK.h"

#include "platform/LocalPlatform.h"
#include "platform/TPListener.h"

namespace {
LocalPlatform& Platform() { return LocalPlatform::Inst(); }

// For what is answered later: there must be somebody to hear it.
LocalPlatform& Answering() {
    TPListener::Ensure();
    return Platform();
}

std::string YesNo(bool value) { return value ? "True" : "False"; }
}  // namespace

// Calling this again also sets the service mode back to real, whatever was chosen in between.
void TPSDK::InitSDK() {
    TPListener::initListener();
    setServiceMode(EServiceMode::EServiceModeReal);
}

std::string TPSDK::getServiceMode() { return Platform().javaGetServiceMode(); }
void TPSDK::setServiceMode(EServiceMode mode) { Platform().javaSetServiceMode(mode); }
void TPSDK::ShowPermissionAlert() { Answering().javaShowPermissionAlert(); }

// No logo is shown here: the finished message goes out before this returns, so whoever waits for
// it must have filled the slot beforehand.
void TPSDK::ShowLogoPopup(bool fixedRotation) {
    PushLog("[TPSDK] ShowLogoPopup : " + YesNo(fixedRotation));
    TPListener::Send("didFinishedShowLogo");
}

int TPSDK::Login(EPlatformType type) { return Answering().javaLogin(type); }

// Call it with true first, which asks for the account, and with false once didFinishedLoginForLink
// has come. A false without an account entered before ends in didFailedLogin.
int TPSDK::LoginForLink(EPlatformType type, bool checkLinked) {
    PushLog("[TPSDK] LoginForLink : " + std::to_string(+type) + " checkLinked : " + YesNo(checkLinked));
    return Answering().javaLoginForLink(type, checkLinked);
}

void TPSDK::RestoreLogin() { Answering().javaRestoreLogin(); }
void TPSDK::Logout() { Answering().javaLogout(); }
void TPSDK::GetAccountLinkStatus() { Answering().javaGetAccountLinkStatus(); }
// The platform gives empty text when nobody is signed in. Between the two steps of linking, the
// user read here carries the id of the new account.
std::optional<TPUser> TPSDK::getUser() { return TPUser::Read(Platform().javaGetUser()); }
void TPSDK::showAccountInfoPopup() { Answering().javaShowAccountInfo(); }

void TPSDK::ShowAgreementView(const std::string& message) {
    PushLog("[TPSDK] ShowAgreementView");
    Answering().javaShowAgreementView(message);
}

void TPSDK::AgreePushNotification(bool agree) {
    PushLog("[TPSDK] AgreePushNotification : " + YesNo(agree));
    Answering().javaAgreePushNotification(agree);
}

void TPSDK::AgreeNightPushNotification(bool agree) {
    PushLog("[TPSDK] AgreeNightPushNotification : " + YesNo(agree));
    Answering().javaAgreeNightPushNotification(agree);
}

// delay is in seconds. The message then opens as a box inside the game, so it appears only while
// the game is running.
void TPSDK::SendLocalPushNotification(int delay, const std::string& message) {
    PushLog("[TPSDK] SendLocalPushNotification - interval : " + std::to_string(delay) + " message : " + message);
    Answering().javaSendLocalPushNotification(delay, message);
}

void TPSDK::ShowBanner(const std::string& name) { Answering().javaShowBanner(name); }

void TPSDK::CloseBanner() {
    PushLog("[TPSDK] CloseBanner");
    Platform().javaCloseBanner();
}

// Stays false while only the "end" question is open, as that one isn't kept as a banner.
bool TPSDK::IsOpenedBanner() { return Platform().javaIsOpenedBanner(); }

void TPSDK::ShowSupportView() {
    PushLog("[TPSDK] ShowSupportView");
    Answering().javaShowSupportView();
}

void TPSDK::ShowCouponPopup() { Answering().javaShowCouponPopup(); }
void TPSDK::ShowWebView(const std::string& address) { Answering().javaShowWebview(address); }
void TPSDK::ShowAlertDialog(const std::string& message) { Platform().javaShowAlert(message); }
void TPSDK::ShowToastMessage(const std::string& message) { Platform().javaShowToastMessage(message); }

void TPSDK::UnlockAchievement(const std::string& code) { Answering().javaUnlockAchievement(code); }
void TPSDK::ResetAchievement(const std::string& code) { Answering().javaResetAchievement(code); }
// The platform keeps the best score for each id, so a lower or equal one can be sent without harm.
void TPSDK::UpdateLeaderboardScore(const std::string& id, int64_t score) {
    Answering().javaUpdateLeaderboardScore(id, score);
}
void TPSDK::ShowAchievementBoard() { Answering().javaShowAchievementBoard(); }
void TPSDK::ShowLeaderBoard() { Answering().javaShowLeaderBoard(); }
void TPSDK::LoginForGameService() {}  // here, whoever is signed in is signed in there too
bool TPSDK::IsLoginedForGameService() { return Platform().javaIsLoginedForGameService(); }

// The log lines of the methods above end up here too. LocalPlatform keeps the last 500 for
// ShowLogViewer, newest on top.
void TPSDK::PushLog(const std::string& line) { Platform().javaPushLog(line); }
void TPSDK::ShowLogViewer() { Answering().javaShowLogViewer(); }
void TPSDK::ExitApp() { Platform().javaExitApp(); }

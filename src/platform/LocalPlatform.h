#pragma once
#include <deque>
#include <optional>

#include "foundation/Singleton.h"
#include "platform/PlatformRecord.h"
#include "runtime/object/Action.h"

// The platform's own part of the game, as it is on a desktop: it remembers who plays here and how they sign in, and
// asks in small windows. Its operations are named as on every platform; where it answers later, it does so to
// TPListener.
class LocalPlatform : public Singleton<LocalPlatform> {
public:
    // Who is signed in
    int javaLogin(EPlatformType type);  // -1: nobody is remembered, so the player has to choose
    int javaLoginForLink(EPlatformType type, bool checkLinked);
    void javaRestoreLogin();  // forgets the account that was about to be linked
    void javaLogout();
    void javaGetAccountLinkStatus();
    std::string javaGetUser();  // JSON for TPUser; empty when nobody is signed in
    void javaShowAccountInfo();

    // What the player agrees to
    void javaShowPermissionAlert();
    void javaShowAgreementView(const std::string& consent);
    void javaAgreePushNotification(bool agree);
    void javaAgreeNightPushNotification(bool agree);
    void javaSendLocalPushNotification(int seconds, const std::string& message);

    // What it shows
    void javaShowBanner(const std::string& name);
    void javaCloseBanner();
    bool javaIsOpenedBanner() const { return !banner.empty(); }
    void javaShowSupportView();
    void javaShowCouponPopup();
    void javaShowWebview(const std::string& address);
    void javaShowAlert(const std::string& message);
    void javaShowToastMessage(const std::string& message);
    void javaShowLogViewer();
    void javaPushLog(const std::string& line);

    // Achievements and scores
    void javaUnlockAchievement(const std::string& code);
    void javaResetAchievement(const std::string& code);
    void javaUpdateLeaderboardScore(const std::string& id, int64_t score);
    void javaShowAchievementBoard();
    void javaShowLeaderBoard();
    bool javaIsLoginedForGameService() { return !Record().signedIn.empty(); }

    std::string javaGetServiceMode() const;
    void javaSetServiceMode(EServiceMode mode) { serviceMode = mode; }
    void javaExitApp();

private:
    friend Singleton;
    LocalPlatform() = default;

    PlatformRecord& Record();
    bool Keep();  // writes the record down; false when the disk won't take it
    void AskWho(EPlatformType type, Action<PlatformRecord::Login> onKnown);
    void SignIn(PlatformRecord::Login login);
    void Link();
    void EndBanner();

    std::optional<PlatformRecord> record;
    std::optional<PlatformRecord::Login> linking;  // signed in to, but not yet linked
    std::string banner;                            // the one that is open
    std::deque<std::string> lines;
    EServiceMode serviceMode = EServiceMode::EServiceModeReal;
};

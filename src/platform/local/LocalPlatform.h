#pragma once
#include <deque>
#include <optional>

#include "foundation/Singleton.h"
#include "platform/local/PlatformRecord.h"
#include "runtime/object/Action.h"
#include "runtime/object/Ref.h"

class PlatformWindowUI;

// The platform's own part of the game, as it is on a desktop: it remembers who plays here and how they sign in, and
// asks in small windows. Its operations are named as on every platform; where it answers later, it does so to
// TPListener. What it has to show stands in content/platform.
class LocalPlatform : public Singleton<LocalPlatform> {
public:
    // The game and its log. There is no server that the key would open.
    void javaInitSDK(const std::string& gameKey, EServiceMode mode, bool hasGameService);
    std::string javaGetServiceMode() const;
    void javaSetServiceMode(EServiceMode mode) { serviceMode = mode; }
    void javaCheckAppPermission(const std::string& buildID) { LogUse("permission", buildID); }
    void javaShowPermissionAlert();
    void javaShowLogoPopup();
    void javaPushLog(const std::string& line);
    void javaSetLogServiceMode(EServiceMode mode) { logMode = mode; }
    void javaLogForLogin(const std::string& buildID) { LogUse("login", buildID); }
    void javaLogForActive(const std::string& buildID) { LogUse("active", buildID); }
    void javaLogForPlaytime(const std::string& buildID) { LogUse("playtime", buildID); }
    void javaClearAllCaches();  // forgets who is signed in and what was agreed to, but nobody's game
    void javaExitApp();
    void javaForceCrash();

    // What the player agrees to
    void javaInitAgreement();  // the terms will be asked again
    void javaShowAgreementView(const std::string& consent);
    void javaAgreePushNotification(bool agree);
    void javaAgreeNightPushNotification(bool agree);
    void javaSendLocalPushNotification(int seconds, const std::string& message, const std::string& soundName = {});

    // Who is signed in: LocalPlatformLogin.cpp
    int javaLogin(EPlatformType type);  // -1: nobody is remembered, so the player has to choose
    int javaLoginForLink(EPlatformType type, bool checkLinked);
    void javaShowLoginPopup();
    void javaShowAlertLinkConfirm();
    void javaRestoreLogin();  // forgets the account that was about to be linked
    void javaLogout();
    void javaGetAccountLinkStatus();
    std::string javaGetUser();  // JSON for TPUser; empty when nobody is signed in

    // What it shows: LocalPlatformViews.cpp
    void javaShowBanner(const std::string& name);
    void javaCloseBanner();
    bool javaIsOpenedBanner() const { return bool(bannerWindow); }
    void javaSendMessageForBanner(const std::string& message);
    void javaShowBannerTestPopup();
    void javaShowAccountInfo();
    void javaShowAlertAccountInfo(const std::string& message);
    void javaShowSupportView();
    void javaShowCouponPopup();
    void javaShowWebview(const std::string& address, bool fullScreen);
    void javaShowAlert(const std::string& message);
    void javaShowToastMessage(const std::string& message);
    void javaShowLogViewer();

    // Achievements and scores, there too. Whoever is signed in is signed in for them.
    void javaUnlockAchievement(const std::string& code);
    void javaResetAchievement(const std::string& code);
    void javaUpdateLeaderboardScore(const std::string& id, int64_t score);
    void javaShowAchievementBoard();
    void javaShowLeaderBoard();
    void javaLoginForGameService();
    bool javaIsLoginedForGameService() { return hasGameService && SignedIn(); }

private:
    friend Singleton;
    LocalPlatform() = default;

    PlatformRecord& Record();
    PlatformRecord::Player* SignedIn() { return Record().Find(Record().signedIn); }
    // Changes the record and writes it down. When the disk won't take it, it is as it was before.
    bool Keep(const Action<PlatformRecord&>& change);
    void LogUse(const std::string& what, const std::string& buildID);
    bool wantsPushNow();
    void AskWho(EPlatformType type, int whatFollows, Action<PlatformRecord::Login> onKnown);
    void SignIn(const PlatformRecord::Login& login);
    void Link();

    std::optional<PlatformRecord> record;
    std::optional<PlatformRecord::Login> candidate;  // signed in to, but not linked yet or not let in
    std::string banner;                              // the name of the last one
    Ref<PlatformWindowUI> bannerWindow;
    std::deque<std::string> lines;
    EServiceMode serviceMode = EServiceMode::EServiceModeReal, logMode = EServiceMode::EServiceModeReal;
    bool hasGameService = true;
};

#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "platform/sdk/TPConstants.h"
#include "platform/sdk/TPUser.h"

// What the game asks of the platform it runs on. The platform answers later, to TPListener.
class TPSDK {
public:
    static inline bool isGooglePlayBuild = true;  // its store has achievements

    static void InitSDK();  // empties the slots of TPListener: fill them afterwards
    static void addListener();
    static std::string getServiceMode();
    static void setServiceMode(EServiceMode mode);
    static EServiceMode ServiceModeOf(std::string_view name);  // "beta" or "real" in any case; all else is alpha
    static bool isTestBuild();
    static void CheckAppPermission(const std::string& buildID);  // only a test build needs one
    static void ShowPermissionAlert();
    static void ShowLogoPopup(bool fixedRotation);

    static int Login(EPlatformType type);  // -1: it can't sign in by itself
    static int LoginForLink(EPlatformType type, bool checkLinked);
    static void RestoreLogin();
    static void Logout();
    static void ShowLoginPopup();
    static void GetAccountLinkStatus();
    static std::optional<TPUser> getUser();  // who is signed in now
    static void showAccountInfoPopup();

    static void InitAgreement();
    static void ShowAgreementView(const std::string& message);
    static void AgreePushNotification(bool agree);
    static void AgreeNightPushNotification(bool agree);
    static void SendLocalPushNotification(int delay, const std::string& message);
    static void SendLocalPushNotificationEx(int delay, const std::string& message, const std::string& soundName);

    static void ShowBanner(const std::string& name);  // "end" asks whether to leave the game
    static void CloseBanner();
    static bool IsOpenedBanner();
    static void SendMessageForBanner(const std::string& message);
    static void ShowBannerTestPopup();
    static void ShowSupportView();
    static void ShowCouponPopup();
    static void ShowWebView(const std::string& address, bool fullScreen);
    static void ShowAlertDialog(const std::string& message);
    static void ShowToastMessage(const std::string& message);
    static void ShowAlertLinkConfirm();
    static void ShowAlertAccountInfo(const std::string& message);

    static void UnlockAchievement(const std::string& code);
    static void ResetAchievement(const std::string& code);
    static void UpdateLeaderboardScore(const std::string& id, int64_t score);
    static void ShowAchievementBoard();
    static void ShowLeaderBoard();
    static void LoginForGameService();
    static bool IsLoginedForGameService();

    static void PushLog(const std::string& line);  // into the platform's log; never a token, a key or who somebody is
    static void ShowLogViewer();
    static void ClearAllCaches();
    static void ExitApp();
    static void ForceCrash();  // to try what a crash leaves behind
};

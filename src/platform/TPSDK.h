#pragma once
#include <optional>
#include <string>

#include "platform/TPConstants.h"
#include "platform/TPUser.h"

// What the game asks of the platform it runs on. The platform answers later, to TPListener.
class TPSDK {
public:
    static constexpr bool isGooglePlayBuild = true;  // its platform has achievements

    static void InitSDK();  // empties the slots of TPListener: fill them afterwards
    static std::string getServiceMode();
    static void setServiceMode(EServiceMode mode);
    static void ShowPermissionAlert();
    static void ShowLogoPopup(bool fixedRotation);

    static int Login(EPlatformType type);  // -1: it can't sign in by itself
    static int LoginForLink(EPlatformType type, bool checkLinked);
    static void RestoreLogin();
    static void Logout();
    static void GetAccountLinkStatus();
    static std::optional<TPUser> getUser();  // who is signed in now
    static void showAccountInfoPopup();

    static void ShowAgreementView(const std::string& message);
    static void AgreePushNotification(bool agree);
    static void AgreeNightPushNotification(bool agree);
    static void SendLocalPushNotification(int delay, const std::string& message);

    static void ShowBanner(const std::string& name);  // "end" asks whether to leave the game
    static void CloseBanner();
    static bool IsOpenedBanner();
    static void ShowSupportView();
    static void ShowCouponPopup();
    static void ShowWebView(const std::string& address);
    static void ShowAlertDialog(const std::string& message);
    static void ShowToastMessage(const std::string& message);

    static void UnlockAchievement(const std::string& code);
    static void ResetAchievement(const std::string& code);
    static void UpdateLeaderboardScore(const std::string& id, int64_t score);
    static void ShowAchievementBoard();
    static void ShowLeaderBoard();
    static void LoginForGameService();
    static bool IsLoginedForGameService();

    static void PushLog(const std::string& line);  // into the platform's log; never a token or a key
    static void ShowLogViewer();
    static void ExitApp();
};

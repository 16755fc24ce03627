#pragma once
#include "platform/sdk/TPConstants.h"
#include "runtime/object/Action.h"

// Signs the player in and links accounts, and tells them what became of it.
class BridgeSDK {
public:
    using OnFinishedLogin = Action<>;
    using OnFailedLogin = Action<int>;  // an EResponseCode
    using OnFinishedLoginForLink = Action<>;

    static constexpr int LoginCancel = +EResponseCode::EResponseCodeLoginCanceled;
    static constexpr int LoginAppleFailed = +EResponseCode::EResponseCodeLoginFailedApple;
    static constexpr int LoginBlock = +EResponseCode::EResponseCodeBlockUser;
    static constexpr int LoginOtherLinked = +EResponseCode::EResponseCodeResponseAlreadyLinked;

    static void InitSDK();
    static void InitListeners();
    static void InitAgreement();  // shows the terms, with a line that says when they were accepted

    // -1: the platform can't sign in by itself. Without callbacks, those of the last login are called again.
    static int Login(EPlatformType type, OnFinishedLogin onFinished = {}, OnFailedLogin onFailed = {});
    static void Logout();
    static void LoginForLink(EPlatformType type, bool checkLinked, OnFinishedLoginForLink onFinished = {});

    static void ShowGameExit();  // asks whether the player wants to leave
    static void ForceQuit();

    // The player goes on with the other game that belongs to the linked account: back to the login.
    static inline bool isChanged = false;

private:
    static void finishedLogin();
    static void failedLogin(const std::string& code);
    static void finishedLogout();
    static void failedLogout();
    static void finishedLoginForLink();
    static void finishedGetAccountLinkStatus();
    static void finishedBanner(const std::string& name);
    static void allowedPermissions(const std::string& isAllowedAll);
    static void didReceivedBannerLink(const std::string& url);

    static inline EPlatformType platformType = EPlatformType::EPlatformTypeNone;
    static inline OnFinishedLogin funcFinishedLogin;
    static inline OnFailedLogin funcFailedLogin;
    static inline OnFinishedLoginForLink funcFinishedLoginForLink;
};

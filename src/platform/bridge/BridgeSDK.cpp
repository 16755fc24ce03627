/*
 * Connects the game to TPSDK for sign-in, linking, consent and banners. A request goes out through
 * TPSDK and its answer comes back through the TPListener slots that InitListeners fills, so
 * InitSDK has to run first. The handlers hide the waiting box, tell the player the result and then
 * call the callback stored with the request. Linking takes two steps: finishedLoginForLink asks a
 * question, and the answer decides between signing in, linking and restoring the earlier login.
 * platformType carries the chosen platform from the request to that answer.
 */
#include "platform/bridge/BridgeSDK.h"

#include "facts/lobby/EventBoardManager.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "foundation/settings/GameSetting.h"
#include "platform/sdk/LogSDK.h"
#include "platform/sdk/TPListener.h"
#include "platform/sdk/TPSDK.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/base/Number.h"
#include "runtime/base/Utf.h"
#include "texts/AppStringTBL.h"
#include "texts/TranslatedString.h"
#include "ui/WaitingUI.h"
#include "ui/app/AppMaster.h"
#include "ui/app/AppMove.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/boxes/SystemMessageBoxUI.h"

namespace {
void Tell(const std::string& message) {
    MessageBoxUI::Open({.msg = message,
                        .title = AppString::GetString(Texts::signIn),
                        .ok = AppString::GetString(Texts::okOfPlatform)});
}

template <class... Values>
void CallBack(const std::string& name, const Action<Values...>& callback, Values... values) {
    // The callback is not cleared after the call, so a later answer without a new request reaches
    // it again.
    if (!callback) return;
    TPSDK::PushLog("[BridgeSDK] " + name);
    callback(values...);
}

void TellBlocked() {
    // If there is no user the box still opens, with empty reason and dates, and OK still leads
    // back to the logo scene.
    auto user = TPSDK::getUser().value_or(TPUser());
    SystemMessageBoxUI::Open({.msg = Format("{0}\n{1} ~ {2}", user.blockReason, user.blockStartDate, user.blockEndDate),
                              .onOk = [] { AppScene::Load(SceneType::LogoScene, true); },
                              .title = AppString::GetString(Texts::signIn)});
}

// What is asked before an account is linked, or left for the game that it already has.
std::string LinkQuestion(const TPUser& user) {
    const std::string& known = user.email.empty() ? user.uid : user.email;
    // An account that already belongs to a player comes first, whatever its provider, and gets a
    // text that names the platformUID as well.
    if (user.isLinked)
        return Format(AppString::GetString(Texts::accountBelongsToPlayer), user.platformName(), known,
                      user.platformUID);
    if (user.provider == "1") return Format(AppString::GetString(Texts::askToLinkGame), user.platformName(), user.uid);
    // Provider "4" is named by its uid even if it has an email. Others show the email, or the uid
    // when the email is empty.
    return Format(AppString::GetString(Texts::askToLinkAccount), user.platformName(),
                  user.provider == "4" ? user.uid : known);
}
}  // namespace

void BridgeSDK::InitSDK() {
    TPSDK::InitSDK();
    LogSDK::InitSDK(EServiceMode::EServiceModeReal);
    // The slots are filled before the permission check, because its answer arrives through
    // onAllowedPermissions and would otherwise find no handler.
    InitListeners();
    TPSDK::CheckAppPermission(TPConstants::buildID);
}

void BridgeSDK::InitListeners() {
    TPListener::onFinishedLogin = finishedLogin;
    TPListener::onFailedLogin = failedLogin;
    TPListener::onFinishedLogout = finishedLogout;
    TPListener::onFailedLogout = failedLogout;
    TPListener::onFinishedLoginForLink = finishedLoginForLink;
    TPListener::onFinishedGetAccountLinkStatus = finishedGetAccountLinkStatus;
    TPListener::onFinishedBanner = finishedBanner;
    TPListener::onAllowedPermissions = allowedPermissions;
    TPListener::onReceivedBannerLink = didReceivedBannerLink;
}

void BridgeSDK::InitAgreement() {
    DateTime today = Clock::Now();
    TPSDK::ShowAgreementView(
        Format(AppString::GetString(Texts::agreedToTerms), today.year(), today.month(), today.day()));
}

int BridgeSDK::Login(EPlatformType type, OnFinishedLogin onFinished, OnFailedLogin onFailed) {
    WaitingUI::Active(true);
    // Stored before TPSDK::Login, so that an answer given within that call already finds the new
    // callbacks.
    if (onFinished) funcFinishedLogin = std::move(onFinished);
    if (onFailed) funcFailedLogin = std::move(onFailed);
    platformType = type;
    isChanged = false;
    return TPSDK::Login(type);
}

void BridgeSDK::Logout() {
    WaitingUI::Active(true);
    TPSDK::Logout();
}

void BridgeSDK::LoginForLink(EPlatformType type, bool checkLinked, OnFinishedLoginForLink onFinished) {
    platformType = type;
    TPSDK::LoginForLink(type, checkLinked);
    if (onFinished) funcFinishedLoginForLink = std::move(onFinished);
}

void BridgeSDK::finishedLogin() {
    // A login can finish in another scene, for example after the player switched to a linked
    // account. The login scene is loaded again then, and the rest of the handler still runs.
    if (AppScene::sceneType() != SceneType::LoginScene) {
        TPSDK::PushLog("[finishedLogin] AppScene.sceneType is not LogingScene.");
        AppScene::Load(SceneType::LoginScene, true);
    }
    TPSDK::PushLog("[BridgeSDK] finishedLogin");
    WaitingUI::Active(true);
    TPSDK::GetAccountLinkStatus();  // its answer hides the waiting box
    CallBack("funcFinishedLogin", funcFinishedLogin);
    // The push settings follow what the account has agreed to; without a user they stay as they
    // are.
    if (auto user = TPSDK::getUser()) {
        GameSetting::UpdateSetting(SettingType::PushAll, user->isAgreedPush);
        GameSetting::UpdateSetting(SettingType::PushNight, user->isAgreedNightPush);
    }
    LogSDK::LogForActive(TPConstants::buildID);
    LogSDK::LogForLogin(TPConstants::buildID);
}

void BridgeSDK::failedLogin(const std::string& code) {
    WaitingUI::Active(false);
    TPSDK::PushLog("[BridgeSDK] failedLogin - code : " + code);
    auto number = ToInt(code);
    // A code that is not a number only hides the waiting box: there is no message, and the
    // caller's callback is not called.
    if (!number) return;
    switch (*number) {
        case LoginBlock: TellBlocked(); break;
        case LoginCancel: Tell(AppString::GetString(Texts::signInCancelled)); break;
        case LoginAppleFailed: Tell(AppString::GetString(Texts::signInDidNotLetYouIn)); break;
        default: Tell(Format(AppString::GetString(Texts::couldNotSignIn), *number));
    }
    // Called for every numeric code, a cancelled or blocked login included, and without waiting
    // for the message box to be closed.
    CallBack("funcFailedLogin", funcFailedLogin, *number);
}

void BridgeSDK::finishedLogout() {
    WaitingUI::Active(false);
    TPSDK::PushLog("[BridgeSDK] finishedLogout");
    // The login scene is loaded from the box's answer, so the player can read the message first.
    MessageBoxUI::Open(MsgType::Ok, Texts::signedOutSeeYouSoon,
                       [](MsgID) { AppScene::Load(SceneType::LoginScene, true); });
}

void BridgeSDK::failedLogout() {
    WaitingUI::Active(false);
    TPSDK::PushLog("[BridgeSDK] failedLogout");
    MessageBoxUI::Open(MsgType::Ok, Texts::couldNotSignOut);
}

void BridgeSDK::finishedGetAccountLinkStatus() {
    WaitingUI::Active(false);
    TPSDK::PushLog("[BridgeSDK] finishedGetAccountLinkStatus");
}

void BridgeSDK::finishedLoginForLink() {
    TPSDK::PushLog("[BridgeSDK] finishedLoginForLink");
    TPSDK::GetAccountLinkStatus();
    isChanged = false;
    auto user = TPSDK::getUser();
    // Without a user there is nothing to ask about, so the earlier login is restored and the
    // caller's callback is skipped.
    if (!user) return TPSDK::RestoreLogin();
    TPSDK::PushLog("[finishedLoginForLink] platformName : " + user->platformName());
    TPSDK::PushLog("[finishedLoginForLink] user.isLinked : " + ToText(user->isLinked));
    TPSDK::PushLog("[finishedLoginForLink] user.provider : " + user->provider);
    // isLinked is copied into the answer because user is gone by the time the player chooses.
    // platformType is static and is read only then, so it must not change while the box is open.
    MessageBoxUI::Open(MsgType::OkCancel, LinkQuestion(*user), [isLinked = user->isLinked](MsgID answer) {
        TPSDK::PushLog(answer == MsgID::Ok ? "Selected OK" : "Selected Cancel");
        if (answer != MsgID::Ok) return TPSDK::RestoreLogin();
        TPSDK::PushLog(Format("platformType : {0}", +platformType));
        // An account that is already linked means going on with its other game, so this signs in;
        // otherwise it links, now with checkLinked false. TPSDK::Login is called directly because
        // BridgeSDK::Login would set isChanged back to false.
        isChanged = isLinked;
        isLinked ? TPSDK::Login(platformType) : TPSDK::LoginForLink(platformType, false);
    });
    // Runs while the question is still open, so the callback can't take the link as settled.
    CallBack("funcFinishedLoginForLink", funcFinishedLoginForLink);
}

void BridgeSDK::ShowGameExit() { TPSDK::ShowBanner("end"); }

void BridgeSDK::ForceQuit() {
    TPSDK::ExitApp();
    TPSDK::PushLog("ForceQuit");
}

void BridgeSDK::finishedBanner(const std::string& name) {
    TPSDK::PushLog("[Authentication] finishedBanner - name : " + name);
    // The name tells which banner was closed. "end" leaves the game, "main" is followed by
    // "eventauto", and closing either event banner closes the event board if there is one.
    if (name == "end")
        ForceQuit();
    else if (name == "main")
        TPSDK::ShowBanner("eventauto");
    else if ((name == "eventmanual" || name == "eventauto") && DataCenter::Inst::eventBoardMgr)
        DataCenter::Inst::eventBoardMgr->Close();
}

void BridgeSDK::allowedPermissions(const std::string& isAllowedAll) {
    TPSDK::PushLog("[BridgeSDK] allowedPermissions - isAllowedAll : " + isAllowedAll);
    // The answer is text and is folded first, so "True" counts as well. Any other answer leaves
    // the terms unshown.
    if (Utf::Fold(isAllowedAll) == "true") InitAgreement();
}

void BridgeSDK::didReceivedBannerLink(const std::string& url) {
    TPSDK::PushLog("didReceivedBannerLink - url : " + url);
    auto moveId = ToInt(url);
    // A link is expected to be a number for AppMove, such as "12". Other text is only logged and
    // the banner stays open.
    if (!moveId) return;
    TPSDK::CloseBanner();
    AppMove::Action(*moveId);
}

#include "lobby/options/OptionAccountUI.h"

#include "foundation/AppString.h"
#include "foundation/config/AppConfig.h"
#include "foundation/tables/GameURLTBL.h"
#include "match/scene/GamePlayScene.h"
#include "platform/bridge/BridgeSDK.h"
#include "platform/sdk/TPListener.h"
#include "platform/sdk/TPSDK.h"
#include "presentation/sound/AppSound.h"
#include "protocol/account/Login.h"
#include "runtime/base/Number.h"
#include "runtime/device/Device.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/AppStringTBL.h"
#include "texts/UIString.h"
#include "ui/UIUtil.h"
#include "ui/WaitingUI.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(OptionAccountUI)

namespace {
struct Platform {
    const char* provider;
    std::string TPUser::*id, TPUser::*email;
    int linkName, linkedName;

    bool isLinkedTo(const TPUser& user) const {
        return user.provider == provider || !(user.*id).empty() || !(user.*email).empty();
    }
};
const Platform knownPlatforms[] = {
    {"3", &TPUser::facebookID, &TPUser::facebookEmail, Texts::linkYourFanPass, Texts::yourFanPassIsLinked},
    {"5", &TPUser::googlePlusID, &TPUser::googlePlusEmail, Texts::linkYourMemberCard, Texts::yourMemberCardIsLinked},
    {"4", &TPUser::googlePlayID, &TPUser::googlePlayEmail, Texts::linkYourGateKey, Texts::yourGateKeyIsLinked}};

void Select() { AppSound::PlayUISound(UIEffectSound::Select); }
void ToLogin(MsgID) { AppScene::Load(SceneType::LoginScene, true); }
}  // namespace

// Only while it is seen does this page hear the platform.
void OptionAccountUI::OnShown() {
    TPListener::onFinishedLogin = Bind(this, &OptionAccountUI::LoginLinkComplete);
    TPListener::onFailedLogin = Bind(this, &OptionAccountUI::LoginFailed);
    TPListener::onFinishedLogout = Bind(this, &OptionAccountUI::LogOutFinished);
    TPListener::onFinishedGetAccountLinkStatus = Bind(this, &OptionAccountUI::SetAccount);
}

void OptionAccountUI::OnHidden() { BridgeSDK::InitListeners(); }

void OptionAccountUI::Refresh() {
    SetAccount();
    UIUtil::SetText(label_GameVersion, Texts::version, AppConfigData::gameVersion());
}

void OptionAccountUI::SetAccount() {
    auto signedIn = TPSDK::getUser();
    TPUser user = signedIn.value_or(TPUser());
    bool isGuest = user.provider == "1";
    UIUtil::SetText(label_PID, Texts::playerID, signedIn ? user.platformUID : "-");
    for (size_t i = 0; auto& button : platforms) {
        auto& platform = knownPlatforms[i++];
        bool isLinked = !isGuest && platform.isLinkedTo(user);
        UIUtil::SetButtonName(button, isLinked ? platform.linkedName : platform.linkName);
        UIUtil::SetButtonEnabled(button, signedIn && !isLinked);
        UIUtil::SetImage(button->icon, UIUtil::GetAtlas("Icons"), isLinked ? "check" : "link");
    }
    UIUtil::SetButtonEnabled(button_LogOut, signedIn && !isGuest);
}

void OptionAccountUI::LoginLinkComplete() {
    WaitingUI::Active(false);
    auto user = TPSDK::getUser();
    if (!user) return;
    TPSDK::PushLog("[RefreshInterconnect] user.provider : " + user->provider);
    Net::GProtocol::OnSend_R_ACCOUNT_LINK_LOGIN(user->providerNumber());
    if (BridgeSDK::isChanged) {
        MessageBoxUI::Open(MsgType::Ok, Texts::accountPlaysAlready, ToLogin);
        return;
    }
    SetAccount();
    MessageBoxUI::Open(MsgType::Ok, Texts::accountsLinked);
}

void OptionAccountUI::LoginFailed(const std::string& code) {
    WaitingUI::Active(false);
    auto user = TPSDK::getUser().value_or(TPUser());  // the one that was refused
    TPSDK::RestoreLogin();
    BridgeSDK::isChanged = false;
    int number = ToInt(code).value_or(+EResponseCode::EResponseCodeError);
    switch (number) {
        case BridgeSDK::LoginBlock:
            MessageBoxUI::Open(MsgType::Ok,
                               Format("{0}\n{1} ~ {2}", user.blockReason, user.blockStartDate, user.blockEndDate));
            return;
        case BridgeSDK::LoginOtherLinked: MessageBoxUI::Open(MsgType::Ok, Texts::linkedToAnotherPlayer); return;
        case BridgeSDK::LoginAppleFailed: MessageBoxUI::Open(MsgType::Ok, Texts::signInRefused); return;
        case BridgeSDK::LoginCancel: MessageBoxUI::Open(MsgType::Ok, Texts::linkingCancelled); return;
        default:
            MessageBoxUI::Open(MsgType::Ok, Format(AppString::GetString(Texts::couldNotSignInStartAgain), number),
                               ToLogin);
    }
}

void OptionAccountUI::LogOutFinished() {
    WaitingUI::Active(false);
    TPSDK::PushLog("[BridgeSDK] finishedLogout");
    Net::GProtocol::OnSend_R_ACCOUNT_LINK_LOGOUT();
    MessageBoxUI::Open(MsgType::Ok, Texts::signedOutSeeYou, ToLogin);
}

void OptionAccountUI::OnClickCopyPID() {
    if (auto user = TPSDK::getUser()) Device::SetClipboard(user->platformUID);
    Select();
}

void OptionAccountUI::OnClickCS() {
    TPSDK::ShowSupportView();
    Select();
}

void OptionAccountUI::OnClickHelp() { TPSDK::ShowCouponPopup(); }

void OptionAccountUI::ApplyURL(int page) {
    if (auto row = GameURLTBL::GetData(page)) TPSDK::ShowWebView(row->url, row->isFull);
    Select();
}

void OptionAccountUI::LoginForLinkCheck(EPlatformType type) {
    BridgeSDK::LoginForLink(type, true);
    Select();
}

// In the middle of a match he reads what that costs him, too.
void OptionAccountUI::OnClickLogOut() {
    const auto match = AppScene::scene<GamePlayScene>();
    const std::string cost = match ? match->CostOfLeaving() : "";
    MessageBoxUI::Ask(AppString::GetString(Texts::askToLogOut) + (cost.empty() ? "" : "\n" + cost), BridgeSDK::Logout);
    Select();
}

#include "startup/login/SignInStates.h"

#include "foundation/AppString.h"
#include "foundation/config/Config.h"
#include "foundation/diagnostics/Attribution.h"
#include "platform/bridge/BridgeSDK.h"
#include "platform/sdk/TPListener.h"
#include "platform/sdk/TPSDK.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/base/Utf.h"
#include "runtime/device/Device.h"
#include "runtime/driver/App.h"
#include "startup/login/LoginMessages.h"
#include "startup/login/LoginScene.h"
#include "startup/login/LoginSceneUI.h"
#include "startup/login/SaveMessages.h"
#include "startup/patch/AssetDownloader.h"
#include "startup/patch/AssetPatcher.h"
#include "texts/AppStringTBL.h"
#include "texts/Saves.h"
#include "ui/WaitingUI.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/boxes/SystemMessageBoxUI.h"

namespace {
// Without the version that the servers accept there is only one way: to the store, and then from the beginning.
void ShowStore() {
    if (!App::options().join.empty())
        return LoginMessages::StopWith(Format(AppString::GetString(Texts::versionsDiffer), Device::AppVersion(),
                                              Config::versionBuild()->buildVersion));
    SystemMessageBoxUI::Open({.msg = AppString::GetString(Texts::pleaseUpdate),
                              .onOk =
                                  [] {
                                      Device::OpenUrl(Config::versionBuild()->GetStoreURL());
                                      AppScene::Load(SceneType::LogoScene, true);
                                  },
                              .title = AppString::GetString(Texts::gameName)});
}
}  // namespace

void LoginSeq_LoadJson::Enter() {
    sceneUI().SetPatchAnalysisUI(Texts::readingLineupCard);
    if (AssetPatcher::isPatchMode())
        scene.StartRoutine(Analysis());
    else
        ChangeState(LoginSequence::SEQ_SDK);
}

Routine LoginSeq_LoadJson::Analysis() {
    using Host = AssetDownloader;
    auto servers = Host::Fetch(Host::GetURL(Host::serverConfig));
    auto whiteList = Host::Fetch(Host::GetURL_Project(Host::whiteListConfig));
    auto platform = Host::Fetch(Host::GetURL(Host::tpsdkConfig));
    auto version = Host::Fetch(Host::GetURL(Host::buildVersionConfig));
    co_await Until([&] { return servers->isDone() && whiteList->isDone() && platform->isDone() && version->isDone(); });
    try {
        AssetPatcher::ReadServerConfig(servers->Take());
        Config::LoadWhiteListConfig(whiteList->Take());
        Config::LoadTPSDKConfig(platform->Take());
    } catch (const std::exception& error) {
        Log::Error(error.what());
        LoginMessages::Offline();
        co_return;
    }
    try {
        if (!Config::LoadVersionBuild(version->Take()).IsVersion()) {
            ShowStore();
            co_return;
        }
    } catch (const std::exception& error) {
        Log::Warning(error.what());
    }
    ChangeState(LoginSequence::SEQ_SDK);
}

void LoginSeq_SDK::Enter() {
    sceneUI().SetPatchAnalysisUI(Texts::readingLineupCard);
    TPSDK::PushLog("[LoginScene] Initialize");
    if (Device::NetworkTo(Config::serverConfig().GetServerIP()) == Device::Network::None)
        return LoginMessages::Offline();
    BridgeSDK::InitSDK();
    TPListener::onAllowedPermissions =
        Bind(&scene, [this](const std::string& isAllowedAll) { AllowPermissions(isAllowedAll); });
    TPSDK::ShowPermissionAlert();
    if (AssetPatcher::isPatchMode() && Config::tpsdkConfig())
        TPSDK::setServiceMode(EServiceMode(Config::tpsdkConfig()->serviceMode));
}

void LoginSeq_SDK::AllowPermissions(const std::string& isAllowedAll) {
    if (Utf::Fold(isAllowedAll) == Utf::Fold("true"))
        ChangeState(LoginSequence::SEQ_SDK_AGREEMENT);
    else
        BridgeSDK::ForceQuit();
}

void LoginSeq_SDKAgreement::Enter() {
    TPListener::onAgreedTerms = Bind(&scene, [this] { AgreementSuccess(); });
    sceneUI().SetPatchAnalysisUI(Texts::waitingForYourAgreement);
    BridgeSDK::InitAgreement();
}

void LoginSeq_SDKAgreement::AgreementSuccess() {
    ChangeState(LoginSequence::SEQ_SDK_LOGIN);
    GameGlobal::AttributionEvent("01_Agree_Term");
}

void LoginSeq_SDKLogin::Enter() {
    sceneUI().SetPatchAnalysisUI(Texts::signingIn);
    OnLogin(EPlatformType::EPlatformTypeAuto);
}

void LoginSeq_SDKLogin::OnLogin(EPlatformType type) {
    switch (type) {
        case EPlatformType::EPlatformTypeAuto:
            if (Login(type) != -1) return;
            WaitingUI::Active(false);
            return sceneUI().SetAccountCreate();
        case EPlatformType::EPlatformTypeGuest: return AskGuest();
        case EPlatformType::EPlatformTypeFacebook: GameGlobal::AttributionEvent("01-3_Login_FB"); break;
        case EPlatformType::EPlatformTypeGooglePlus: GameGlobal::AttributionEvent("01-2_Login_GP"); break;
        case EPlatformType::EPlatformTypeGooglePlay: GameGlobal::AttributionEvent("01-1_Login_Google"); break;
        default: break;
    }
    Login(type);
}

int LoginSeq_SDKLogin::Login(EPlatformType type) {
    return BridgeSDK::Login(type, Bind(&scene, [this] { LoginComplete(); }),
                            Bind(&scene, [this](int code) { LoginFailed(code); }));
}

void LoginSeq_SDKLogin::AskGuest() {
    LoginMessages::Ask(Texts::playAsGuest, Bind(&scene, [this] { Login(EPlatformType::EPlatformTypeGuest); }));
    GameGlobal::AttributionEvent("01-4_Login_Guest");
}

void LoginSeq_SDKLogin::LoginComplete() {
    WaitingUI::Active(false);
    TPSDK::PushLog("[LoginComplete]");
    if (auto user = TPSDK::getUser(); user && user->providerNumber())
        return SaveMessages::OfferLostClubs(Bind(&scene, [this] { ChangeState(LoginSequence::SEQ_CHECK_WHITELIST); }));
    int code = +EResponseCode::EResponseCodeError;
    MessageBoxUI::Open(MsgType::Ok, Format(AppString::GetString(Texts::couldNotSignIn), code));
    LoginFailed(code);
}

// Why is told already. The player may try again, or another way.
void LoginSeq_SDKLogin::LoginFailed(int code) {
    WaitingUI::Active(false);
    TPSDK::PushLog("[LoginFailed]");
    if (code != +EResponseCode::EResponseCodeBlockUser) sceneUI().SetAccountCreate();
}

void LoginSeq_CheckWhiteList::Enter() {
    enum State { Open, Closed, OpenForSome };
    sceneUI().SetPatchAnalysisUI(Texts::checkingField);
    int state = Config::serverConfig().GetState();
    auto& list = Config::whiteListConfig();
    auto user = TPSDK::getUser();
    bool isInvited = state == OpenForSome && list && user && list->IsIncluded(user->platformUID);
    if (state == Open || isInvited)
        ChangeState(LoginSequence::SEQ_ANALYSIS_PATCH);
    else
        OnOpenCheck();
}

void LoginSeq_CheckWhiteList::OnOpenCheck() {
    std::string why = Config::serverConfig().GetStateMsg();
    LoginMessages::StopWith(why.empty() ? AppString::GetString(Texts::serviceIsClosed) : why,
                            LoginMessages::titleLogin);
}

#include "startup/login/LoginScene.h"

#include "account/UserInfo.h"
#include "foundation/AppString.h"
#include "foundation/app/AppData.h"
#include "foundation/config/Config.h"
#include "foundation/diagnostics/Attribution.h"
#include "foundation/settings/ClientDBManager.h"
#include "foundation/settings/GameSetting.h"
#include "match/scene/GamePlayScene.h"
#include "match/tutorial/TutorialMatch.h"
#include "net/NetworkManager.h"
#include "net/PacketChecker.h"
#include "platform/bridge/BridgeSDK.h"
#include "platform/sdk/TPSDK.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/device/Device.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Template.h"
#include "runtime/ui/Touches.h"
#include "startup/GameService.h"
#include "startup/login/ConnectStates.h"
#include "startup/login/LoginMessages.h"
#include "startup/login/LoginSceneUI.h"
#include "startup/login/PatchStates.h"
#include "startup/login/SaveMessages.h"
#include "startup/login/SignInStates.h"
#include "startup/minigames/MiniGameTables.h"
#include "startup/patch/AssetDownloader.h"
#include "startup/patch/AssetPatcher.h"
#include "startup/patch/CachingUtility.h"
#include "startup/patch/PatchAnalysisManager.h"
#include "texts/AppStringTBL.h"
#include "texts/TranslatedString.h"
#include "ui/MainUI.h"
#include "ui/app/AppMaster.h"
#include "ui/app/SleepManager.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(LoginScene)
POPUP(LoginScene, 155, Popup::Page, 1, UIResc("Login", "LoginSceneUI"))

LoginSceneUI& LoginSceneSequenceState::sceneUI() const { return *scene.sceneUI; }
void LoginSceneSequenceState::ChangeState(LoginSequence next, bool forced) const { scene.ChangeState(next, forced); }

void LoginScene::OnStarted() {
    AppScene::Push(this);
    MainUI::DestroyUIs();
    const auto service = GameService::Start();
    AppMaster::Initialize();
    MiniGameScenarioTBL::Inst().Initialize();
    MiniGamePairCardTBL::Inst().Initialize();
    Device::KeepScreenOn();
    Initialize();
    SaveMessages::Tell(service, Bind(this, &LoginScene::InitSequence));
}

void LoginScene::Initialize() {
    AppSound::StopBGMSound();
    GameSetting::UpdateSetting(SettingType::TouchSens, 30);
    GameSetting::UpdateSetting(SettingType::MissionGuideOpen, true);
    ClientDBManager::Inst().Load(-1);
    InitNetwork();
    InitSceneUI();
    sceneProtocol.Initialize(this);
    AssetPatcher::Inst().onFailed = [](PatchFailure why) {
        why == PatchFailure::NoRoom ? LoginMessages::NoRoom() : LoginMessages::Offline();
    };
}

void LoginScene::InitNetwork() {
    PacketChecker::UnlockAll();
    NetworkManager::Inst().Initialize();
}

void LoginScene::InitSceneUI() {
    sceneUI = MainUI::Open<LoginSceneUI>(UI::LoginScene);
    if (!sceneUI) return;
    sceneUI->onSDKLogin = Bind(this, &LoginScene::OnLogin);
    sceneUI->onGotoMainMenu = Bind(this, &LoginScene::GameStart);
    sceneUI->onStartTutorial = Bind(this, &LoginScene::OnStartTutorial);
    sceneUI->onFileCheck = Bind(this, &LoginScene::OnFileCheck);
    sceneUI->onExitPatch = Bind(this, &LoginScene::OnExitPatch);
    sceneUI->onPatchPopup = Bind(this, &LoginScene::OnPatchPopup);
}

template <class State>
void LoginScene::Add(LoginSequence value) {
    sequenceMgr.Add(value, std::make_shared<State>(*this));
}

void LoginScene::InitSequence() {
    Config::LoadServerConfig();
    using enum LoginSequence;
    Add<LoginSeq_LoadJson>(SEQ_LOAD_JSON);
    Add<LoginSeq_SDK>(SEQ_SDK);
    Add<LoginSeq_SDKAgreement>(SEQ_SDK_AGREEMENT);
    Add<LoginSeq_SDKLogin>(SEQ_SDK_LOGIN);
    Add<LoginSeq_CheckWhiteList>(SEQ_CHECK_WHITELIST);
    Add<LoginSeq_AnalysisPatch>(SEQ_ANALYSIS_PATCH);
    Add<LoginSeq_EssentialPatch>(SEQ_ESSENTIAL_PATCH);
    Add<LoginSeq_Patch>(SEQ_PATCH);
    Add<LoginSeq_OptionalPatch>(SEQ_OPTIONAL_PATCH);
    Add<LoginSeq_DamagedPatch>(SEQ_DAMAGED_PATCH);
    Add<LoginSeq_Caching>(SEQ_CACHING);
    Add<LoginSeq_PatchComplete>(SEQ_PATCH_COMPLETE);
    Add<LoginSeq_GameIntro>(SEQ_GAMEINTRO);
    Add<LoginSeq_ConnectServer>(SEQ_CONNECT_SERVER);
    Add<LoginSeq_Login>(SEQ_LOGIN);
    Add<LoginSeq_Start>(SEQ_START);
    Add<LoginSeq_FileCheck>(SEQ_FILECHECK);
    ChangeState(SEQ_LOAD_JSON, true);
}

void LoginScene::OnFrame() {
    if (Touches::wasKeyPressed("F12")) sceneUI->OnClickTutorial();
}

void LoginScene::OnRemoved() {
    AssetPatcher::Inst().downloader->Cancel();
    sceneProtocol.Destroy();
    MainUI::CleanUIs();
    Assets::FreeUnused();
}

void LoginScene::GoToMainMenuScene() {
    TPSDK::PushLog("[GoToMainMenuScene]");
    SleepManager::Inst().OnWake();
    AppScene::Load(SceneType::MainMenuScene, true);
}

void LoginScene::LoginComplete() {
    TPSDK::PushLog("[LoginComplete]");
    isLoginComplete = true;
    GameSetting::UpdateSetting(SettingType::SkinID, UserInfo::Inst().accountSkinTID());
    ChangeState(LoginSequence::SEQ_START);
}

void LoginScene::OnLoginOverdue() {
    if (state() == LoginSequence::SEQ_LOGIN) LoginMessages::NoAnswer();
}

void LoginScene::IncreaseLoadCount() {
    ++loadCount;
    if (isLoadComplete()) LoginComplete();
}

void LoginScene::TryServerConnect() {
    TPSDK::PushLog("[TryServerConnect] connecting");
    auto& net = NetworkManager::Inst();
    try {
        net.UseConfig(Config::serverConfig());
    } catch (const Error& error) {  // it was downloaded, and may be wrong
        Log::Error(error.what());
        return OnConnectResult(false);
    }
    sceneUI->SetResultText(AppString::GetString(Texts::connecting));
    if (auto given = GameService::Given()) net.UpdateAddress(SERVER_TYPE::GSERVER, given->IPAddress, given->Port);
    net.ConnectToServerEx(Bind(this, [this](const NetworkResult& result) { OnConnectResult(result.bResult); }),
                          SERVER_TYPE::GSERVER);
}

void LoginScene::OnConnectResult(bool isConnected) {
    if (isConnected)
        ChangeState(LoginSequence::SEQ_LOGIN);
    else
        LoginMessages::NoAnswer();
}

void LoginScene::OnLogin(EPlatformType type) {
    if (auto login = std::dynamic_pointer_cast<LoginSeq_SDKLogin>(sequenceMgr.currentObject()))
        login->OnLogin(type);
    else
        TryServerConnect();
}

void LoginScene::OnFileCheck() { ChangeState(LoginSequence::SEQ_FILECHECK); }

void LoginScene::OnExitPatch() {
    ChangeState(LoginSequence::SEQ_CONNECT_SERVER);
    GameGlobal::AttributionEvent("04_game_start");
}

void LoginScene::OnPatchPopup(uint64_t size) {
    if (size > 0) {
        auto answer = [this](Action<> then) {
            return Bind(this, [then] { then(), GameGlobal::AttributionEvent("02_resource_download_start"); });
        };
        LoginMessages::Ask(Format(AppString::GetString(Texts::askToDownload), CachingUtility::GetDataSize(size)),
                           LoginMessages::titleGame,
                           answer([this] { ChangeState(LoginSequence::SEQ_ESSENTIAL_PATCH); }),
                           answer(LoginMessages::ToLogo));
    } else if (AssetPatcher::existOptionalPatch()) {  // they alone are new, or the last time they didn't arrive
        ChangeState(LoginSequence::SEQ_OPTIONAL_PATCH);
    } else if (LoadAppData()) {
        ChangeState(LoginSequence::SEQ_CONNECT_SERVER);
    }
}

bool LoginScene::LoadAppData() {
    try {
        if (AppData::isValid()) AppData::Destroy();
        return AppData::Initialize();
    } catch (const std::exception& error) {
        Log::Error(error.what());
        LoginMessages::StopWith(Texts::gameFilesUnreadable);
        return false;
    }
}

void LoginScene::OnStartTutorial() {
    if (isTutorial) return;
    GameGlobal::AttributionEvent("03_Practice_start");
    bool hasData = !PatchAnalysisManager::isValidDamagedDownLoad() && (AppData::isValid() || LoadAppData());
    if (!hasData || !TutorialMatch::Prepare(Match::GameSubMode::Tutorial_Login)) {
        MessageBoxUI::Open(MsgType::Ok, Texts::practiceLacksFiles);
        return;
    }
    isTutorial = true;
    sceneUI->ActivePatchVideo(false);
    sceneUI->SetActive(false);
    SceneObject& match = Stage::Clone(Template::Load("scenes/" + NameOf(SceneType::GamePlayScene))->root());
    match.GetBelow<GamePlayScene>()->onQuitExecute = Bind(this, &LoginScene::OnQuitTutorial);
}

void LoginScene::OnQuitTutorial() {
    if (!sceneUI) return;  // the game ends
    isTutorial = false;
    AppScene::Push(this);
    sceneProtocol.Initialize(this);
    sceneUI->SetActive(true);
    sceneUI->ActivePatchVideo(true);
    if (!AssetPatcher::Inst().isDownloading()) ChangeState(LoginSequence::SEQ_PATCH_COMPLETE);
}

bool LoginScene::OnBack() {
    if (isLoginComplete) BridgeSDK::ShowGameExit();
    return true;
}

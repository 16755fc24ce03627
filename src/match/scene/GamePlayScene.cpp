#include "match/scene/GamePlayScene.h"

#include "engine/core/GameGlobal.h"
#include "facts/match/DataManager.h"
#include "foundation/app/AppData.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/GameModule.h"
#include "match/flow/Instance.h"
#include "match/presentation/sound/GameSound.h"
#include "match/scene/GameLoadScene.h"
#include "match/scene/LeavingMatch.h"
#include "match/screens/GamePlaySceneUI.h"
#include "match/screens/GameStateUI.h"
#include "match/stadium/StadiumManager.h"
#include "net/NetworkManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/device/Device.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "texts/MatchScene.h"
#include "ui/MainUI.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/app/AppCrash.h"
#include "ui/app/AppMaster.h"
#include "ui/app/AppMove.h"
#include "ui/app/ClosingBox.h"
#include "ui/app/FPSDisplay.h"
#include "ui/app/SleepManager.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(GamePlayScene)
POPUP(GamePlayScene, 165, Popup::Show, 1, UIResc(4003))

namespace {
namespace TheMatch = Match::Instance;
using Match::GameMode;

std::map<GameMode, GamePlayScene::WayBack>& WaysBack() {
    static std::map<GameMode, GamePlayScene::WayBack> known;
    return known;
}

void GoToLobby() { AppScene::Load(SceneType::MainMenuScene, true); }

// A simulated match is silent by itself, also after power was saved.
void MuteMatch(bool isMute) {
    if (!TheMatch::isValid()) return;
    const bool isSimulated = TheMatch::gameMgr->gameModule->moduleType() == Match::PlayModuleType::SingleSimulation;
    if (isMute || !isSimulated) TheMatch::gameMgr->gameSound->MuteAllSound(isMute);
}

bool isFinalScoreUp() {
    using enum Match::GameStateType;
    return Match::IsAnyOf(TheMatch::gameMgr->GetGameState(), GameEnd, GameExit);
}

// Nothing is left to lose, whichever way he leaves: the service counts the last play also without him.
bool IsPlayedOut() { return TheMatch::gameMgr->BookIfDecided() || TheMatch::gameMgr->gameModule->isDecided(); }

// News of the final score may have led him into a box. It stays over his results until he closes it, with what is open
// over it.
void CloseScreens(std::string_view exceptName) {
    std::vector<Ref<UIBase>> kept;
    if (const Popup* box = AppMove::openBox())
        for (const Popup* popup : Popup::All())
            if (auto ui = MainUI::GetUI(*popup); popup->depth >= box->depth && ui && ui->isActive() && !ui->isStatic)
                kept.push_back(ui);
    for (auto& ui : kept) ui->isStatic = true;
    MainUI::CleanUIs(exceptName);
    for (auto& ui : kept) ui->isStatic = false;
}

// An invitation is declined, and news no longer lead away from the match.
void CloseAlarm() {
    if (auto alarm = AlarmBoxUI::instance(); alarm && alarm->isActive()) AlarmBoxUI::Close(false, true);
}
}  // namespace

bool GamePlayScene::AddWayBack(GameMode mode, WayBack wayBack) { return WaysBack().emplace(mode, wayBack).second; }

// A match doesn't go on from an error.
template <class Work>
void GamePlayScene::Guarded(Work work) {
    if (isBroken) return;
    try {
        work();
    } catch (const std::exception& error) {
        isBroken = true;
        GameLoadScene::Break();
        AppCrash::CrashProcess(error);
    }
}

void GamePlayScene::OnStarted() {
    AppScene::Push(this);
    Device::KeepScreenOn();
    Guarded([this] { Initialize(); });
}

void GamePlayScene::Initialize() {
    if (!AppData::isValid()) AppMaster::Initialize(), AppData::Initialize();
    MainUI::SettingUI();
    const bool isClosing = ClosingBox::isOpen();  // since the page that showed who meets whom
    MessageBoxUI::Close(true);
    isLoading = GameLoadScene::Enter(*this);
    if (!isLoading) {
        isBroken = true;
        GameLoadScene::Break();
        MessageBoxUI::Open(MsgType::Ok, Texts::ballparkIsMissing, [](MsgID) { GoToLobby(); });
        return;
    }
    sceneProtocol.Initialize(this);
    MainUI::Open<GamePlaySceneUI>(UI::GamePlayScene);
    CloseAlarm();
    ApplyContentsEvent();
    FPSDisplay::isMatch = true;
    SleepManager::muteMatch = MuteMatch;
    if (isClosing) MayClose();
}

void GamePlayScene::ApplyContentsEvent() {
    Match::GameInterface& match = TheMatch::gameInterface();
    match.OnPlayerChange.Add([&match](auto changes) { match.OnChangePlayerComplete(changes); });
    match.OnGameEnd.Add([this](auto) { OnQuitGamePlayScene(true); });
    match.OnGameExit.Add([this] { OnGameExit(); });
    match.OnGameExitToMainMenu.Add([this] { Quit(), AppSound::PlayRandomBGM(), GoToLobby(); });
    focusListener = Stage::onPaused().Add([this](bool isPaused) { isPaused ? OnTurnAway(false) : void(); });
    hiddenListener = Stage::onMinimized().Add([this] { OnTurnAway(true); });
}

void GamePlayScene::OnStep() { Guarded(TheMatch::FixedUpdate); }
void GamePlayScene::OnLateFrame() { Guarded(TheMatch::LateUpdate); }

void GamePlayScene::OnFrame() {
    Guarded([this] {
        if (isLoading) isLoading = !GameLoadScene::Execute();
        if (Clock::TimeScale() > 0) GameGlobal::timeScale = Clock::TimeScale();
        TheMatch::Update();
    });
}

void GamePlayScene::OnRemoved() {
    Stage::onPaused().Remove(focusListener);
    Stage::onMinimized().Remove(hiddenListener);
    FPSDisplay::isMatch = false;
    if (isLoading) GameLoadScene::Break();
    sceneProtocol.Destroy();
    CloseScreens(onQuitExecute ? "LoginSceneUI" : "");
    if (TheMatch::isValid()) DestroyObject(TheMatch::gameMgr->stadiumMgr->stadiumObject);
    TheMatch::Destroy();
    onQuitExecute();
}

bool GamePlayScene::OnBack() {
    if (!isLoading && !isBroken) TheMatch::OnBack();
    return true;
}

// Who turns to another window finds the pause menu when he is back. What he only watches goes on while he can see it,
// and a run of games even then. A duel can't wait for him.
void GamePlayScene::OnTurnAway(bool isHidden) {
    if (isLoading || isBroken || GameSetting::IsAutoPlaying) return;
    const Match::GameManager& match = *TheMatch::gameMgr;
    if (match.isLocalGame() && (isHidden || match.isManualGame()) && !TheMatch::isPaused)
        TheMatch::gameInterface().OnGamePause();
}

// Once it is decided he only goes on, to his results.
void GamePlayScene::OnGameExit() {
    constexpr float soon = 0.2f;
    if (TheMatch::gameMgr->BookIfDecided()) return OnQuitGamePlayScene(true);
    if (IsPlayedOut()) return CallLater(&GamePlayScene::OnGameExit, soon);
    const Match::GameManager& match = *TheMatch::gameMgr;
    Action<> leave = Bind(this, [this] {
        if (IsPlayedOut()) return OnGameExit();  // while he was asked
        Quit(), OnQuitGamePlayScene(false);
    });
    if (match.gameMode() == GameMode::Tutorial) return leave();
    MessageBoxUI::Ask(LeavingMatch::Question(*TheMatch::dataMgr), leave, Texts::leaveMatch);
}

bool GamePlayScene::IsFreeToLeave() const {
    return isBroken || MainUI::IsActiveUI(UI::SystemMessageBox) || IsPlayedOut() ||
           TheMatch::gameMgr->gameMode() == GameMode::Tutorial;
}

std::string GamePlayScene::CostOfLeaving() {
    return IsFreeToLeave() ? std::string() : LeavingMatch::Cost(*TheMatch::dataMgr, !isLoading);
}

// Closing the window leaves the match.
bool GamePlayScene::MayClose() {
    if (IsFreeToLeave()) return true;
    OnTurnAway(true);
    return LeavingMatch::MayClose(*TheMatch::dataMgr, !isLoading, Bind(this, [this] { Quit(), Stage::Quit(); }));
}

bool GamePlayScene::HasScoreOnTop() { return !TheMatch::isValid() || !isFinalScoreUp(); }

// Other matches are kept or forgotten without a word, and the service would take it for one against a friend that waits
// for him. So it would once this one is booked.
void GamePlayScene::Quit() {
    if (!IsPlayedOut() && TheMatch::gameMgr->gameMode() == GameMode::QuickMatch)
        GamePlaySceneProtocol::OnSend_N_ACCOUNT_INGAME_QUIT();
    NetworkManager::Inst().Disconnect(SERVER_TYPE::ASERVER);
    TheMatch::gameMgr->gameSound->Pause();
}

void GamePlayScene::OnQuitGamePlayScene(bool isEnded) {
    if (onQuitExecute) return DestroyObject(&object());
    AppSound::PlayRandomBGM();
    const auto way = WaysBack().find(TheMatch::gameMgr->gameMode());
    way == WaysBack().end() ? GoToLobby() : way->second(TheMatch::gameMgr->gameSubMode(), isEnded);
}

void GamePlayScene::ChangeTutorial(bool isBatting) {
    Match::GameManager& match = *TheMatch::gameMgr;
    match.attackTeam().teamInfo->myTeam = isBatting;
    match.defenseTeam().teamInfo->myTeam = !isBatting;
    for (Match::Team* team : {match.awayTeam.get(), match.homeTeam.get()})
        team->controlType = team->isMyTeam() ? Match::ControlType::Player : Match::ControlType::AI;
    match.SetGameState(Match::GameStateType::Ready2Hit);
}

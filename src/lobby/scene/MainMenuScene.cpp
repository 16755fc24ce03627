#include "lobby/scene/MainMenuScene.h"

#include "facts/club/MyClubManager.h"
#include "facts/lobby/EventBoardManager.h"
#include "facts/locks/ContentsLock.h"
#include "facts/notification/Notification.h"
#include "facts/today/TodayModeManager.h"
#include "foundation/app/AppData.h"
#include "foundation/app/DataCenter.h"
#include "lobby/scene/MainMenuSceneUI.h"
#include "platform/ads/AdManager.h"
#include "platform/banners/BannerSystem.h"
#include "platform/bridge/BridgeSDK.h"
#include "platform/sdk/TPSDK.h"
#include "presentation/sound/AppSound.h"
#include "protocol/challenge/ChallengeBrief.h"
#include "protocol/lobby/ClubBriefs.h"
#include "protocol/today/Today.h"
#include "runtime/base/Clock.h"
#include "runtime/device/Device.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(MainMenuScene)
POPUP(MainMenuScene, 157, Popup::Page, 1, UIResc(8001))

static constexpr float longestWait = 30;  // seconds for an answer that never comes

// The service has seen midnight too by then.
static DateTime NextDay() { return Clock::Now().date() + TimeSpan::Of(24, 0, 1); }

// The league's games begin, end, and give way to the next ones.
static DateTime LeaguesNextHour() { return DataCenter::Inst::todayMgr->state.remainTimer.expireTime(); }

void MainMenuScene::OnStarted() {
    AppScene::Push(this);
    AppSound::PlayRandomBGM();
    if (!AppData::isValid()) AppData::Initialize();
    MainUI::SettingUI();
    Device::KeepScreenOn();
    Initialize();
}

bool MainMenuScene::Initialize() {
    DataCenter::Inst::contentsLockMgr->Initialize();
    if (!sceneUI) sceneUI = MainUI::Open<MainMenuSceneUI>(UI::MainMenuScene);
    MainMenuFunction::ActiveOthers();
    MainMenuFunction::RequestServerData();
    if (DataCenter::Inst::myClubMgr->isCreate()) Net::GProtocol::OnSend_R_MYCLUB_MAININFO();
    tomorrow = NextDay();
    askedForLeague = LeaguesNextHour();
    CallLater(&MainMenuScene::StopWaiting, longestWait);
    DataCenter::Inst::notificationMgr->Refresh();
    ShowEvents();
    OpenPlatformBanner();
    AdManager::Create();
    return true;
}

// Once a run.
void MainMenuScene::ShowEvents() {
    if (DataCenter::Inst::eventBoardMgr->isAuto) {
        DataCenter::Inst::eventBoardMgr->isAuto = false;
        TPSDK::ShowBanner("main");
    }
}

void MainMenuScene::OpenPlatformBanner() {
    TPSDK::PushLog("[MainMenuScene] OpenBanners start");
    if (!isShowMainBanner) {
        isShowMainBanner = true;
        BannerSystem::Set(std::vector<std::string>{"main"});
        BannerSystem::ShowBanner();
    }
    TPSDK::PushLog("[MainMenuScene] OpenBanners end");
}

// Each day has its ranker and its games, also for who is here as it begins. What he does meanwhile goes on.
void MainMenuScene::OnFrame() {
    const DateTime now = Clock::Now(), league = LeaguesNextHour();
    if (now >= tomorrow) {
        tomorrow = NextDay();
        Net::GProtocol::OnSend_R_MAINSCENE_RANKERBREAK(false);
    }
    if (now >= league && std::exchange(askedForLeague, league) != league)
        Net::GProtocol::OnSend_R_MAINSCENE_LIVE_TIME_STATUS(false);
}

void MainMenuScene::OnRemoved() {
    if (sceneUI) MainUI::CleanUIs();
}

bool MainMenuScene::OnBack() {
    BridgeSDK::ShowGameExit();
    return true;
}

#include "lobby/scene/MainMenuFunction.h"

#include <array>

#include "cards/utility/TextUtility.h"
#include "foundation/app/DataCenter.h"
#include "foundation/scenes/AppScene.h"
#include "foundation/settings/GameSetting.h"
#include "lobby/BehaviorFlagManager.h"
#include "lobby/account/UserInfo.h"
#include "lobby/contentslock/ContentsLock.h"
#include "lobby/dashboard/DashBoardUI.h"
#include "lobby/guide/MainMenuGuideUI.h"
#include "lobby/scene/MainMenuSceneUI.h"
#include "lobby/topbar/MainTopUI.h"
#include "modes/championship/ChampionshipManager.h"
#include "presentation/sound/AppSound.h"
#include "protocol/account/Login.h"
#include "protocol/lobby/Advertising.h"
#include "protocol/lobby/ClubBriefs.h"
#include "protocol/lobby/ContentsLocks.h"
#include "protocol/lobby/RankBreaker.h"
#include "protocol/lobby/Today.h"
#include "protocol/mail/ItemExchange.h"
#include "protocol/missions/Missions.h"
#include "protocol/missions/PlayMissions.h"
#include "protocol/shop/Offers.h"
#include "runtime/device/KeyValueStore.h"
#include "ui/MainUI.h"
#include "ui/WaitingUI.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/notification/BroadcastUI.h"
#include "ui/notification/NoticeUI.h"

using enum BehaviorFlagManager::BehaviorFlag;

namespace {
// Where a mode begins
constexpr int rankBreakerProgress = 1;
constexpr std::array championshipLobbies{6, 1};  // official, custom
constexpr std::array todayPages{1, 2};           // predictions, the pick of the day

constexpr std::array playMissionGames{6, 3};  // the season, the ladder of whole matches

int ContentsOf(MainMenuPanelUI::Contents content) {
    using enum MainMenuPanelUI::Contents;
    switch (content) {
        case MyClub: return 10000000;
        case QuickMatch: return 20000000;
        case EventMatch: return 30000000;
        case Challenge: return 40000000;
        case Today: return 50000000;
        default: return 0;
    }
}

// Tells the player why.
bool IsClosed(int contentsID) {
    constexpr int opensAtLevel = 992021;
    auto* lock = DataCenter::Inst::contentsLockMgr->GetLockData(contentsID);
    if (!lock || !lock->isValid()) return false;
    MessageBoxUI::Open(MsgType::Ok,
                       lock->systemLock()
                           ? lock->customDesc
                           : Manage::Utility::GetStringFormat(
                                 opensAtLevel, Manage::Utility::GetString(lock->unlockTitleID), lock->unlockLevel));
    return true;
}

// A new player is shown around, once. Whoever comes back on another day begins with his dashboard.
void Welcome() {
    constexpr auto firstDay = "MainMenuFirstDay";
    static int guided = 0;
    int account = UserInfo::Inst().accountID();
    if (UserInfo::Inst().isCreate && std::exchange(guided, account) != account) return MainMenuGuideUI::Open();
    auto& kept = KeyValueStore::Settings();
    std::string today = DashBoardUI::GetAutoOpenKey();
    if (!kept.Has(firstDay)) kept.SetText(firstDay, today);
    if (kept.GetText(firstDay) != today) DashBoardUI::AutoOpen();
}

void EnterChampionship(int index) {
    ChampionshipManager::Inst().joinInfo.isRoomEnter = false;
    if (size_t(index) < championshipLobbies.size())
        AppScene::Load(SceneType::ChampionshipScene, championshipLobbies[size_t(index)], true);
}

void EnterToday(int index) {
    if (size_t(index) < todayPages.size()) AppScene::Load(SceneType::TodayModeScene, todayPages[size_t(index)], true);
}
}  // namespace

void MainMenuFunction::ActiveOthers() {
    constexpr int lobby = 929003;
    GameSetting::UpdateSetting(SettingType::Ingame_Speed_3X, false);
    MainTopUI::Active(lobby);
    MainTopUI::DisableHome();
    MainTopUI::HideBackButton();
    BroadcastUI::Active(true);
    NoticeUI::Active(true);
}

void MainMenuFunction::RequestServerData() {
    using namespace Net::GProtocol;
    WaitingUI::Active(true);
    BehaviorFlagManager::Inst().PutupFlag(ENTER_SCENE_MAINMENU);
    OnSend_N_MISSION_CONTENTS_ENTER<Net::PROTOCOL_TYPE::N_MAINSCENE_ENTER>();
    OnSend_R_MAINSCENE_SEASON_INFO();
    OnSend_R_MAINSCENE_SEASON_TEAM_INFO();
    OnSend_R_MAINSCENE_VERSUS_ACTION_INFO();
    OnSend_R_MAINSCENE_VERSUS_HIGHLIGHT_INFO();
    OnSend_R_MAINSCENE_LIVE_TIME_STATUS();
    OnSend_R_MAINSCENE_CONTENTS_LOCK_LIST();
    OnSend_R_SHOP_POPUP_CONDITION_CLEAR_LIST();
    OnSend_R_SHOP_TIME_LIMIT_EXISTS_CHECK();
    OnSend_R_ITEM_EXCHANGE_LIST();
    for (int gameType : playMissionGames) OnSend_R_MISSION_INGAME_LIST(gameType);
    OnSend_N_LOGIN_EVENT();
    OnSend_R_ADVERTISEMENT_LIST();
    OnSend_R_MAINSCENE_RANKERBREAK();
}

void MainMenuFunction::ApplyServerData() {
    if (BehaviorFlagManager::Inst().AbleToFlagLower(ENTER_SCENE_MAINMENU)) ShowServerData();
}

void MainMenuFunction::GiveUpServerData() {
    if (BehaviorFlagManager::Inst().currentBehaviorFlag != ENTER_SCENE_MAINMENU) return;
    ShowServerData();
    WaitingUI::Break();
}

void MainMenuFunction::ShowServerData() {
    WaitingUI::Active(false);
    BehaviorFlagManager::Inst().LowerFlag(ENTER_SCENE_MAINMENU);
    if (auto ui = MainUI::GetUI<MainMenuSceneUI>(UI::MainMenuScene)) ui->Refresh();
    Welcome();
}

void MainMenuFunction::EnterContents(MainMenuPanelUI::Contents content, int index) {
    using enum MainMenuPanelUI::Contents;
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (IsClosed(ContentsOf(content))) return;
    switch (content) {
        case QuickMatch: return AppScene::Load(SceneType::QuickMatchSceneX, index + 1, true);
        case MyClub: return AppScene::Load(SceneType::MyClubScene, 0, true);
        case EventMatch: return EnterChampionship(index);
        case Challenge: return AppScene::Load(SceneType::ChallengeScene, rankBreakerProgress, true);
        case Today: return EnterToday(index);
        default: return;
    }
}

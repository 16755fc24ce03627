#include "lobby/scene/MainMenuFunction.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipManager.h"
#include "facts/club/MyClubManager.h"
#include "facts/lobby/BehaviorFlagManager.h"
#include "facts/locks/ContentsID.h"
#include "facts/locks/ContentsLock.h"
#include "facts/missions/play/PlayMissionTables.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "foundation/app/DataCenter.h"
#include "foundation/settings/GameSetting.h"
#include "lobby/dashboard/DashBoardUI.h"
#include "lobby/guide/MainMenuGuideUI.h"
#include "lobby/scene/MainMenuSceneUI.h"
#include "lobby/scene/Welcome.h"
#include "modes/challenge/scene/ChallengeSubScene.h"
#include "modes/championship/scene/ChampionshipSubScene.h"
#include "modes/quickmatch/QuickMatchSubSceneX.h"
#include "modes/today/scene/TodayModeSubScene.h"
#include "presentation/sound/AppSound.h"
#include "protocol/account/Login.h"
#include "protocol/challenge/ChallengeBrief.h"
#include "protocol/lobby/Advertising.h"
#include "protocol/lobby/ClubBriefs.h"
#include "protocol/lobby/ContentsLocks.h"
#include "protocol/mail/ItemExchange.h"
#include "protocol/missions/Missions.h"
#include "protocol/missions/PlayMissions.h"
#include "protocol/quickmatch/QuickMatch.h"
#include "protocol/shop/Offers.h"
#include "protocol/today/Today.h"
#include "runtime/base/Clock.h"
#include "runtime/device/KeyValueStore.h"
#include "texts/Lobby.h"
#include "texts/LobbyPanels.h"
#include "ui/MainUI.h"
#include "ui/WaitingUI.h"
#include "ui/app/AppMove.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/notification/BroadcastUI.h"
#include "ui/notification/NoticeUI.h"
#include "ui/reward/RewardEffectBoxUI.h"
#include "ui/topbar/MainTopUI.h"

OTHER_POPUPS(MainMenuScene)

static const bool drawsWhatHasCome = FollowAlways(MainMenuFunction::ApplyServerData, BehaviorFlagManager::changed);

using Contents = MainMenuPanelUI::Contents;
using enum BehaviorFlagManager::BehaviorFlag;

namespace {
struct Mode {
    Contents content;
    int contentsID;
    int name, whatItIs;
};
constexpr Mode modes[] = {{Contents::MyClub, ContentsID::club, Texts::yourClub, Texts::aboutYourClub},
                          {Contents::QuickMatch, ContentsID::quickMatch, Texts::quickMatch, Texts::aboutQuickMatch},
                          {Contents::EventMatch, ContentsID::cups, Texts::cups, Texts::aboutCups},
                          {Contents::Challenge, ContentsID::rankChallenge, Texts::rankChallenge, Texts::aboutChallenge},
                          {Contents::Today, ContentsID::today, Texts::today, Texts::aboutToday}};

// Tells the player what he will find there, and when.
bool IsClosed(Contents content) {
    using Manage::Utility::GetString, Manage::Utility::GetStringFormat;
    auto* mode = std::ranges::find(modes, content, &Mode::content);
    auto* lock = mode == std::end(modes) ? nullptr : DataCenter::Inst::contentsLockMgr->GetLockData(mode->contentsID);
    if (!lock || !lock->isValid()) return false;
    auto when = lock->systemLock() ? lock->customDesc
                                   : GetStringFormat(Texts::opensAtLevel, GetString(mode->name), lock->unlockLevel);
    MessageBoxUI::Open({.msg = GetStringFormat(Texts::modeAndWhenItOpens, GetString(mode->whatItIs), when),
                        .title = GetString(mode->name)});
    return true;
}

// After the day's stamp card.
void TellNewLevels(MainMenuSceneUI& lobby) {
    if (!Welcome::isStamping()) return RewardEffectBoxUI::TellNewLevels();
    Welcome::Add(Welcome::Step::NewLevels, Bind(&lobby, [] { RewardEffectBoxUI::TellNewLevels(); }));
}

// All that day.
bool isBackAfterWeek() {
    constexpr auto lastDay = "MainMenuLastDay", backOn = "MainMenuBackOn";
    constexpr int week = 7;
    auto& kept = KeyValueStore::Settings();
    const int today = int(Clock::Now().ticks / TimeSpan::perDay);
    if (today - kept.GetInt(lastDay, today) >= week) kept.SetInt(backOn, today);
    kept.SetInt(lastDay, today);
    return kept.GetInt(backOn) == today;
}

bool hasPlayed() {
    auto isAny = [](auto& games) { return games.win + games.draw + games.lose > 0; };
    auto& season = DataCenter::Inst::myClubMgr->briefSeasonInfo;
    return std::ranges::any_of(DataCenter::QuickMatchManagerX::Get().recordInfo.record, isAny) ||
           season.totalWin + season.totalDraw + season.totalLose > 0;
}

// A new player is shown around, once; who has played finds his way. His dashboard tells whoever was away where he
// stands.
void Greet(MainMenuSceneUI& lobby) {
    if (UserInfo::Inst().awaitsFirstStamp && !hasPlayed())
        Welcome::Add(Welcome::Step::Tour, Bind(&lobby, [] { MainMenuGuideUI::Open(); }));
    if (isBackAfterWeek()) Welcome::Add(Welcome::Step::DashBoard, Bind(&lobby, [] { DashBoardUI::AutoOpen(); }));
}

// A panel names where in its mode to begin by a place among these.
template <class SubScene>
void Enter(SceneType scene, std::initializer_list<SubScene> subScenes, int index) {
    if (size_t(index) < subScenes.size()) AppScene::Load(scene, +subScenes.begin()[index], true);
}

// 0 is its menu, 1 the action ladder and 2 the highlight ladder. The menu says when a closed ladder opens.
void EnterClub(int index) {
    constexpr int ladders[] = {ContentsID::actionLadder, ContentsID::highlightLadder};
    if (index < 1 || ContentsLock::IsLock(ladders[index - 1]))
        AppScene::Load(SceneType::MyClubScene, true);
    else
        AppMove::Action(ladders[index - 1]);
}
}  // namespace

void MainMenuFunction::ActiveOthers() {
    GameSetting::UpdateSetting(SettingType::Ingame_Speed_3X, false);
    MainTopUI::Active(Texts::lobby);
    MainTopUI::DisableHome();
    MainTopUI::HideBackButton();
    BroadcastUI::Active(true);
    NoticeUI::Active(true);
}

void MainMenuFunction::RequestServerData() {
    using namespace Net::GProtocol;
    Welcome::BeginVisit();
    WaitingUI::Active(true);
    BehaviorFlagManager::Inst().PutupFlag(ENTER_SCENE_MAINMENU);
    OnSend_N_MISSION_CONTENTS_ENTER<Net::N_MAINSCENE_ENTER>();
    OnSend_R_QUICKMATCH_RECORDS();
    OnSend_R_MAINSCENE_SEASON_INFO();
    OnSend_R_MAINSCENE_SEASON_TEAM_INFO();
    OnSend_R_MAINSCENE_VERSUS_ACTION_INFO();
    OnSend_R_MAINSCENE_VERSUS_HIGHLIGHT_INFO();
    OnSend_R_MAINSCENE_LIVE_TIME_STATUS();
    OnSend_R_MAINSCENE_CONTENTS_LOCK_LIST();
    OnSend_R_SHOP_POPUP_CONDITION_CLEAR_LIST();
    OnSend_R_SHOP_TIME_LIMIT_EXISTS_CHECK();
    OnSend_R_ITEM_EXCHANGE_LIST();
    for (auto contents : {Mission::Play::ContentsType::MyClubSeason, Mission::Play::ContentsType::MyClubVersusAction})
        OnSend_R_MISSION_INGAME_LIST(Mission::Play::Utility::ContentsTypeToGameType(contents));
    OnSend_N_LOGIN_EVENT();
    OnSend_R_ADVERTISEMENT_LIST();
    OnSend_R_MAINSCENE_RANKERBREAK();
}

void MainMenuFunction::ApplyServerData() {
    if (BehaviorFlagManager::Inst().AbleToFlagLower(ENTER_SCENE_MAINMENU)) ShowServerData();
}

void MainMenuFunction::GiveUpServerData() {
    if (!BehaviorFlagManager::Inst().isUp(ENTER_SCENE_MAINMENU)) return;
    ShowServerData();
    WaitingUI::Break();
}

void MainMenuFunction::ShowServerData() {
    WaitingUI::Active(false);
    BehaviorFlagManager::Inst().LowerFlag(ENTER_SCENE_MAINMENU);
    auto lobby = MainUI::GetUI<MainMenuSceneUI>(UI::MainMenuScene);
    if (!lobby) return;
    lobby->Refresh();
    TellNewLevels(*lobby);
    Greet(*lobby);
}

void MainMenuFunction::EnterContents(Contents content, int index) {
    using enum QuickMatchSubSceneType;
    using Cup = ChampionshipSubScene::Type;
    using Today = TodayModeSubScene::Type;
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (IsClosed(content)) return;
    switch (content) {
        case Contents::QuickMatch: return Enter(SceneType::QuickMatchSceneX, {vsCom, vsUser, vsFriend}, index);
        case Contents::MyClub: return EnterClub(index);
        case Contents::EventMatch:
            ChampionshipManager::Inst().joinInfo.isRoomEnter = false;
            return Enter(SceneType::ChampionshipScene, {Cup::OfficialLobby, Cup::CustomLobby}, index);
        case Contents::Challenge:
            return AppScene::Load(SceneType::ChallengeScene, +ChallengeSubSceneType::RankBreakerProgress, true);
        case Contents::Today:
            return Enter(SceneType::TodayModeScene, {Today::LivePrediction, Today::Player1Pick}, index);
        default: return;
    }
}

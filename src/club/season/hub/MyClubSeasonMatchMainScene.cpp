#include "club/season/hub/MyClubSeasonMatchMainScene.h"

#include "account/UserInfo.h"
#include "cards/items/ItemManager.h"
#include "club/lineup/MyClubLineupViewBoxUI.h"
#include "club/lineup/ViewSetInfo.h"
#include "club/scene/MyClubScene.h"
#include "club/season/autoplay/AutoPlayer.h"
#include "club/season/autoplay/MyClubSeasonAutoTool.h"
#include "club/season/choice/MyClubSeasonMatchSelectBoxUI.h"
#include "club/season/choice/MyClubSeasonSimulationBoxUI.h"
#include "club/season/flow/SeasonFlow.h"
#include "club/season/hub/MyClubSeasonMatchMainSceneUI.h"
#include "facts/club/BuffManager.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/equipment/TeamOption.h"
#include "facts/decks/TeamDeckManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "facts/shop/ShopEntryTables.h"
#include "foundation/settings/GameSetting.h"
#include "match/missions/PlayMissionPresenter.h"
#include "protocol/season/PostSeason.h"
#include "protocol/season/SeasonInfo.h"
#include "protocol/season/SeasonMatch.h"
#include "texts/SeasonHub.h"
#include "texts/UIString.h"
#include "ui/app/ShopEntry.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

using namespace MyClub::Season;
using namespace Net::GProtocol;
using Match::PlayType;
using MyClub::Utility::scheduleMgr;

SUB_SCENE(SeasonMatchMain, MyClubSeasonMatchMainScene)

namespace {
// It counts for nothing, and nobody has goals in it.
bool isEvent() { return scheduleMgr().isPlayHRDerby() || scheduleMgr().isPlayAllStar(); }

int OwnedTicket(ItemEffectType type, int otherwise = 0) {
    auto ticket = ItemManager::Inst().GetItemByEffectType(type);
    return ticket ? ticket->itemUID : otherwise;
}
}  // namespace

void MyClubSeasonMatchMainScene::OnMade() {
    Follow(this, &MyClubSeasonMatchMainScene::Refresh, MyClubManager::cardsChanged, MyClubManager::cardsGrown);
}

void MyClubSeasonMatchMainScene::Enter() {
    using Hub = MyClubSeasonMatchMainScene;
    using Mission::Play::ContentsType::MyClubSeason;
    MyClubSubScene::Enter();
    MainTopUI::Active(SeasonTitle);
    scheduleMgr().ApplyMatchStart();
    screen = sceneUI().ActiveSubSceneUI<MyClubSeasonMatchMainSceneUI>(MyClubSceneUI::UIType::SeasonMatchMain);
    screen->onMatchStart = Bind(this, &Hub::OnOpenMatchSelectBox);
    screen->onStepUp = StepUpInDerby;
    screen->onDerbyOver = Bind(this, [this] { scene.ChangeSubScene(Type::SeasonMatchMain, true); });
    screen->onResultNext = Bind(this, &Hub::OnViewResult);
    screen->onReset = Bind(this, &Hub::OnResetSeason);
    screen->onOpenShop = [] { Shop::Utility::Enter(+ShopIntro::MyClub_Main); };
    screen->onMoveLineup = Bind(this, &Hub::OnOpenLineupView);
    screen->onMoveSubScene = Bind(this, &Hub::OnMoveSubScene);
    screen->onPlayMission = [] { PlayMissionPresenter::OpenLobbyPopup(MyClubSeason, false); };
    ShowToday();
    if (isEvent()) return;
    if (scene.previousType() == Type::SeasonLoad) PlayMissionPresenter::OpenLobbyPopup(MyClubSeason, true);
}

// A player who is put into the lineup from a pack or the mail may start today, and have a goal. The derby has nothing
// of the lineup, and would jump to its end.
void MyClubSeasonMatchMainScene::Refresh() {
    if (!scheduleMgr().isPlayHRDerby()) ShowToday();
}

void MyClubSeasonMatchMainScene::ShowToday() {
    using enum Mission::Play::MissionType;
    using Mission::Play::ContentsType::MyClubSeason;
    screen->Apply();
    isEvent() ? PlayMissionPresenter::ResetMissions(MyClubSeason)
              : PlayMissionPresenter::FillMissions(MyClubSeason, {Team, Record, Player});
}

bool MyClubSeasonMatchMainScene::Back() {
    scene.ChangeSubScene(Type::MainMenu);
    return true;
}

// Whoever clicks through a run of games meets the button in passing.
void MyClubSeasonMatchMainScene::OnOpenMatchSelectBox() {
    if (MyClub::AutoPlayer::Inst().isPlaying()) return;
    if (myClubMgr().roster->IsAvailableLineup())
        MatchContinue();
    else
        MessageBoxUI::Open(MsgType::Ok, Texts::lineupIsNotReady);
}

void MyClubSeasonMatchMainScene::MatchContinue() {
    if (scheduleMgr().scheduleInfo.isMatchPlaying())
        OnSend_R_SEASON_MATCH_CONTINUE();
    else if (scheduleMgr().isGameReward() || scheduleMgr().isPlayAllStar())
        OpenSimulationBox();
    else
        OpenMatchSelectBox();
}

void MyClubSeasonMatchMainScene::OpenSimulationBox() {
    using Box = MyClubSeasonSimulationBoxUI;
    auto info = Box::GetSetInfo();
    info.playType = PlayType::Play;
    info.playStyle = Match::PlayStyle::All;
    info.itemType = ItemEffectType::QuickTicket;
    info.isEvent = scheduleMgr().isPlayAllStar();
    info.onMatchStat = Bind(this, [this](const Box::SetInfo& set) {
        const bool isSkip = set.playType == PlayType::Quick;
        StartMatchProcess({set.playType, set.playStyle, set.playCount, isSkip,
                           isSkip && !set.isEvent ? OwnedTicket(set.itemType) : 0});
    });
    Box::Open(info);
}

void MyClubSeasonMatchMainScene::OpenMatchSelectBox() {
    using Box = MyClubSeasonMatchSelectBoxUI;
    auto info = Box::GetSetInfo();
    info.playType = PlayType::Play;
    info.playStyle = Match::PlayStyle::All;
    info.onMatchStat = Bind(this, [this](const Box::SetInfo& set) {
        const int ticket =
            set.bUseHighlightSkip ? OwnedTicket(ItemEffectType::QuickTicket, set.ticketUID) : set.ticketUID;
        StartMatchProcess({set.playType, set.playStyle, set.playCount, set.bUseHighlightSkip, ticket});
    });
    Box::Open(info);
}

void MyClubSeasonMatchMainScene::StartMatchProcess(const Choice& chosen) {
    choice = chosen;
    choice.playType == PlayType::Play ? OnSend_R_SEASON_ACTION_PLAY() : OnSend_R_SEASON_HIGHLIGHT_PLAY();
}

void MyClubSeasonMatchMainScene::MatchStart() {
    auto& league = scheduleMgr();
    GameSetting::UpdateSetting(SettingType::SeasonReplaySkip, choice.isSkip);
    league.ApplyPlayType(choice.playType, choice.playType, choice.playStyle, false);
    league.ApplyAutoCount(choice.playCount);
    if (league.autoPlayCount() > 1) return void(MyClubSeasonAutoTool::AutoPlaying(league.autoPlayCount()));
    SendMatchStart(choice.playType, choice.playStyle, choice.ticketUID, choice.isSkip);
}

void MyClubSeasonMatchMainScene::OnViewResult() {
    if (scheduleMgr().seriesType() == SeriesType::SeriesResult)
        scene.ChangeSubScene(Type::SeasonFinish);
    else if (scheduleMgr().seriesType() == SeriesType::PennantResult)
        OnSend_R_SEASON_REWARD();
}

void MyClubSeasonMatchMainScene::OnResetSeason() {
    MessageBoxUI::Ask(Texts::askToGiveUpSeason, OnSend_R_SEASON_DESTROY);
}

void MyClubSeasonMatchMainScene::OnOpenLineupView() {
    const MyClubManager& club = myClubMgr();
    const MyClub::TeamEquip& equip = club.teamOption->equip;
    auto view = MyClubLineupViewBoxUI::GetSetInfo();
    view->Reset();
    view->account = UserInfo::Inst().account;
    view->userEmblemTID = UserInfo::Inst().emblemTID();
    view->headCoachTID = club.teamOption->headCoach.TID();
    view->teamDeckTIDs = BuffManager::Decks().slotGroup.itemTIDs();
    view->uniformTID = equip.uniform.itemTID();
    view->uniformEffTID = equip.uniform.effectTID();
    const bool hasPatch = equip.uniform.isValid();  // it is sewn on one
    view->patchTID = hasPatch ? equip.patch.itemTID() : 0;
    view->patchEffTID = hasPatch ? equip.patch.effectTID() : 0;
    view->useRecord = false;
    view->onMoveLineup = Bind(this, [this] { scene.ChangeSubScene(Type::TeamManageLineup); });
    LineupUI::SetInfo& lineup = *view->manageInfo;
    lineup.teamTID = club.teamTID;
    lineup.teamRoster = club.roster;
    lineup.isMyPlayer = lineup.isViewMode = lineup.isDetailBoxTab = lineup.isStamina = true;
    MyClubLineupViewBoxUI::Open(view);
}

// Each new stage lays the schedule out anew, without its scores.
void MyClubSeasonMatchMainScene::OnMoveSubScene(Type type) {
    if (type == Type::SeasonInfo)
        OnSend_R_SEASON_INFO_ROUND();
    else
        scene.ChangeSubScene(type, true);
}

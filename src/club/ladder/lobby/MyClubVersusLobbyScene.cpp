#include "club/ladder/lobby/MyClubVersusLobbyScene.h"

#include "account/UserInfo.h"
#include "cards/items/ItemManager.h"
#include "club/ladder/lobby/MyClubVersusLobbySceneUI.h"
#include "club/ladder/lobby/MyClubVersusMatchMakingUI.h"
#include "club/ladder/match/LadderMatchFlow.h"
#include "club/ladder/ranks/MyClubVersusUserRankGradeBoxUI.h"
#include "club/ladder/weeks/SeasonBoxes.h"
#include "club/scene/MyClubScene.h"
#include "facts/club/MyClubManager.h"
#include "facts/ladder/LadderUtility.h"
#include "facts/lobby/BehaviorFlagManager.h"
#include "foundation/diagnostics/Attribution.h"
#include "match/missions/PlayMissionPresenter.h"
#include "presentation/sound/AppSound.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/LadderRecords.h"
#include "protocol/club/Ladders.h"
#include "protocol/friends/Invitations.h"
#include "runtime/base/Clock.h"
#include "texts/UIString.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(VersusHighlight, MyClubVersusLobbyScene)
SUB_SCENE(VersusAction, MyClubVersusLobbyScene)

using namespace Net::GProtocol;
using Mission::Play::ContentsType::MyClubVersusAction;
using MyClub::LadderRankType, MyClub::LadderType;
using enum BehaviorFlagManager::BehaviorFlag;

void MyClubVersusLobbyScene::OnMade() { Follow(this, &MyClubVersusLobbyScene::Refresh, UserInfo::changed); }

LadderType MyClubVersusLobbyScene::LadderOf(Type lobby) {
    return lobby == Type::VersusAction ? LadderType::Action : LadderType::Highlight;
}

void MyClubVersusLobbyScene::AskForLobby(LadderType type) {
    BehaviorFlagManager::Inst().PutupFlag(ENTER_SCENE_VERSUS_LOBBY);
    OnSend_R_VERSUS_LOBBY_INFO(type);
}

void MyClubVersusLobbyScene::Enter() {
    using Lobby = MyClubVersusLobbyScene;
    MyClubSubScene::Enter();
    RefuseInvitation();
    search = MyClub::LadderSearch(ladderType);
    MainTopUI::Active(MyClub::Utility::GetLadderTitle(ladderType));

    const bool isKnown = std::exchange(ladderInfo().receivedPacket, false);
    subSceneUI = sceneUI().ActiveSubSceneUI<MyClubVersusLobbySceneUI>(MyClubSceneUI::UIType::VersusLobby, isKnown);
    subSceneUI->onClickRank = Bind(this, &Lobby::OnClickRank);
    subSceneUI->onClickGrade = Bind(this, &Lobby::OnClickGrade);
    subSceneUI->onClickRecord = Bind(this, &Lobby::OnClickRecord);
    subSceneUI->onClickReady = Bind(this, &Lobby::OnClickReady);
    subSceneUI->onSeasonOver = Bind(this, &Lobby::OnSeasonOver);
    if (isKnown)
        Apply();
    else
        AskForLobby(ladderType);
    RefreshNewSeason();
    if (ladderType == LadderType::Action) EnterGoals();
}

// He is about to play himself.
void MyClubVersusLobbyScene::RefuseInvitation() const {
    constexpr int isBusy = 1;
    auto alarm = AlarmBoxUI::instance();
    if (alarm && alarm->isActive() && alarm->isInviting())
        DataGlobalProtocol::OnSend_R_QUICKMATCH_EXERCISE_ANSWER(false, isBusy);
}

// A ladder that still places the club has no goals.
void MyClubVersusLobbyScene::EnterGoals() {
    using Kind = Mission::Play::MissionType;
    if (IsPlacementMatch()) return PlayMissionPresenter::ResetMissions(MyClubVersusAction);
    PlayMissionPresenter::FillMissions(MyClubVersusAction, {Kind::Record, Kind::Player});
    if (scene.previousType() == Type::MainMenu) PlayMissionPresenter::OpenLobbyPopup(MyClubVersusAction, true);
}

MyClub::LadderInfo& MyClubVersusLobbyScene::ladderInfo() const { return myClubMgr().ladders.GetLadder(+ladderType); }

bool MyClubVersusLobbyScene::IsPlacementMatch() const { return myClubMgr().placementMatchRec.IsPlacement(ladderType); }

void MyClubVersusLobbyScene::Apply() {
    subSceneUI->SetActive(true);
    subSceneUI->Apply(ladderInfo());
}

void MyClubVersusLobbyScene::Refresh() { AskForLobby(ladderType); }

void MyClubVersusLobbyScene::Execute() {
    auto& flags = BehaviorFlagManager::Inst();
    RefreshNewSeason();
    if (flags.AbleToFlagLower(ENTER_POPUP_VERSUS_RANK)) {
        flags.LowerFlag(ENTER_POPUP_VERSUS_RANK);
        MyClubVersusUserRankGradeBoxUI::OpenMyRank(ladderInfo(), best);
    }
    if (flags.AbleToFlagLower(ENTER_SCENE_VERSUS_LOBBY)) {
        flags.LowerFlag(ENTER_SCENE_VERSUS_LOBBY);
        Apply();
    }
    AskForOpponent();
}

void MyClubVersusLobbyScene::RefreshNewSeason() {
    using Kind = Mission::Play::MissionType;
    if (!ladderInfo().isStartSeason) return;
    ladderInfo().isStartSeason = false;
    if (ladderInfo().seasonReward.seasonIdx != 0)
        MyClubVersusSeasonRewardBoxUI::Open(ladderInfo().seasonReward,
                                            Bind(this, &MyClubVersusLobbyScene::OnSeasonSeen));
    if (ladderType == LadderType::Action) {
        PlayMissionPresenter::ResetMissions(MyClubVersusAction);
        PlayMissionPresenter::FillMissions(MyClubVersusAction, {Kind::Record, Kind::Player});
    }
    Apply();
}

void MyClubVersusLobbyScene::OnSeasonSeen() {
    if (!IsPlacementMatch()) MyClubVersusSeasonStartBoxUI::Open(ladderInfo());
    AskForLobby(ladderType);
}

// Before his eyes. A search goes on, and its match leads back here.
void MyClubVersusLobbyScene::OnSeasonOver() {
    if (!search.isRunning()) Refresh();
}

void MyClubVersusLobbyScene::OnClickRank() {
    constexpr int firstPage = 1;
    BehaviorFlagManager::Inst().PutupFlag(ENTER_POPUP_VERSUS_RANK);
    AskForBest(this, LadderRankType::Point, ladderType, firstPage, [this](auto& told) { best = told; });
    OnSend_R_VERSUS_USER_MY_RANK(LadderRankType::Point, ladderType);
}

void MyClubVersusLobbyScene::OnClickGrade() { MyClubVersusUserRankGradeBoxUI::OpenGrade(ladderInfo()); }

// The first page of his games opens the records.
void MyClubVersusLobbyScene::OnClickRecord() {
    constexpr int firstPage = 1;
    OnSend_R_VERSUS_RECORD_MATCH_HISTORY(ladderType, firstPage);
    OnSend_R_VERSUS_RECORD_TOTAL(ladderType);
}

void MyClubVersusLobbyScene::OnClickReady(const std::vector<uint8_t>& kindInningTIDs) {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (!myClubMgr().roster->IsAvailableLineup()) {
        MessageBoxUI::Open(MsgType::Ok, Texts::lineupIsNotReady);
        return;
    }
    ladderInfo().isOpponentFound = false;
    const bool isAction = ladderType == LadderType::Action;
    if (ladderInfo().isContinue) {
        isAction ? OnSend_R_VERSUS_ACTION_MATCH_CONTINUE() : OnSend_R_VERSUS_HIGHLIGHT_MATCH_CONTINUE();
        return;
    }
    IsPlacementMatch() ? MyClub::EnterPlacementMatch(ladderType) : Search(kindInningTIDs);
    GameGlobal::AttributionEvent(isAction ? "play_game_versus_action" : "play_game_versus_highlight");
}

// On the action ladder the search begins when the service has put him into its queue.
void MyClubVersusLobbyScene::Search(const std::vector<uint8_t>& kindInningTIDs) {
    search.Stop();
    MyClubVersusMatchMakingUI::Open(Bind(this, &MyClubVersusLobbyScene::OnCancelSearch), ladderInfo());
    if (ladderType == LadderType::Action)
        OnSend_R_VERSUS_ACTION_Q_JOIN(kindInningTIDs, search.count);
    else
        search.Start();
}

void MyClubVersusLobbyScene::AskForOpponent() {
    using Ask = MyClub::LadderSearch::Ask;
    if (ladderInfo().isOpponentFound) return;
    switch (search.Advance(Clock::Delta())) {
        case Ask::Join: return JoinHighlight(false);
        case Ask::JoinAgain: return JoinHighlight(true);
        case Ask::Extend: OnSend_R_VERSUS_ACTION_Q_EXTEND(); return;
        case Ask::Nothing: return;
    }
}

void MyClubVersusLobbyScene::JoinHighlight(bool isRetry) {
    const bool useSkip = ladderInfo().matchInfo.useHighlightSkip;
    auto ticket = useSkip ? ItemManager::Inst().GetItemByEffectType(ItemEffectType::HighlightSkip) : nullptr;
    OnSend_R_VERSUS_HIGHLIGHT_Q_JOIN(isRetry, useSkip, ticket ? ticket->itemUID : 0);
}

void MyClubVersusLobbyScene::OnCancelSearch() {
    search.Stop();
    OnSend_R_VERSUS_Q_CANCEL(ladderType);
}

void MyClubVersusLobbyScene::Exit() {
    if (subSceneUI) subSceneUI->Shuts();  // the other ladder has an overview of its own
    sceneUI().InactiveSubSceneUI(MyClubSceneUI::UIType::VersusLobby);
    subSceneUI = {};
}

bool MyClubVersusLobbyScene::Back() {
    if (subSceneUI && subSceneUI->Shuts()) return true;
    if (scene.hasWayBack()) return false;
    scene.ChangeSubScene(Type::MainMenu);
    return true;
}

#include "club/versus/lobby/MyClubVersusLobbyScene.h"

#include "cards/items/ItemManager.h"
#include "club/scene/MyClubScene.h"
#include "club/versus/lobby/MyClubVersusLobbySceneUI.h"
#include "club/versus/lobby/MyClubVersusMatchMakingUI.h"
#include "club/versus/match/VersusMatchFlow.h"
#include "club/versus/ranks/MyClubVersusUserRankGradeBoxUI.h"
#include "club/versus/weeks/SeasonBoxes.h"
#include "facts/club/MyClubManager.h"
#include "facts/lobby/BehaviorFlagManager.h"
#include "facts/match/GameData.h"
#include "facts/versus/VersusUtility.h"
#include "foundation/app/RefreshUI.h"
#include "match/missions/PlayMissionPresenter.h"
#include "presentation/sound/AppSound.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Ladders.h"
#include "protocol/club/Versus.h"
#include "protocol/friends/Invitations.h"
#include "runtime/base/Clock.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(VersusHighlight, MyClubVersusLobbyScene)
SUB_SCENE(VersusAction, MyClubVersusLobbyScene)

using namespace Net::GProtocol;
using Mission::Play::ContentsType::MyClubVersusAction;
using MyClub::VersusRankType, MyClub::VersusType;
using enum BehaviorFlagManager::BehaviorFlag;

MyClubVersusLobbyScene::MyClubVersusLobbyScene(MyClubScene& scene, Type sceneType)
    : MyClubSubScene(scene, sceneType), versusType(LadderOf(sceneType)) {
    DataGlobalProtocol::Received(Net::PROTOCOL_TYPE::E_MATCH_MATCHING).Add(Bind(this, [this](const Net::Result&) {
        OnMatching();
    }));
    if (versusType == VersusType::Action)
        DataGlobalProtocol::Received(Net::PROTOCOL_TYPE_AX::E_NETOWRKMATCH_MATCH_ENTER)
            .Add(Bind(this, [this](const Net::Result& described) { OnOpponentCame(described); }));
}

VersusType MyClubVersusLobbyScene::LadderOf(Type lobby) {
    return lobby == Type::VersusAction ? VersusType::Action : VersusType::Highlight;
}

void MyClubVersusLobbyScene::AskForLobby(VersusType type) {
    BehaviorFlagManager::Inst().PutupFlag(ENTER_SCENE_VERSUS_LOBBY);
    OnSend_R_VERSUS_LOBBY_INFO(type);
}

void MyClubVersusLobbyScene::Enter() {
    using Lobby = MyClubVersusLobbyScene;
    RefreshUI::Add(Bind(this, &Lobby::Refresh), RefreshKey::UserInfo, sceneNo());
    MyClubSubScene::Enter();
    RefuseInvitation();
    search = MyClub::VersusSearch(versusType);
    MainTopUI::Active(MyClub::Utility::GetVersusTitle(versusType));

    const bool isKnown = std::exchange(versusInfo().receivedPacket, false);
    subSceneUI = sceneUI().ActiveSubSceneUI<MyClubVersusLobbySceneUI>(MyClubSceneUI::UIType::VersusLobby, isKnown);
    subSceneUI->onClickRank = Bind(this, &Lobby::OnClickRank);
    subSceneUI->onClickGrade = Bind(this, &Lobby::OnClickGrade);
    subSceneUI->onClickRecord = Bind(this, &Lobby::OnClickRecord);
    subSceneUI->onClickReady = Bind(this, &Lobby::OnClickReady);
    subSceneUI->onSeasonOver = Bind(this, &Lobby::OnSeasonOver);
    if (isKnown)
        Apply();
    else
        AskForLobby(versusType);
    RefreshNewSeason();
    if (versusType == VersusType::Action) EnterGoals();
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

MyClub::VersusInfo& MyClubVersusLobbyScene::versusInfo() const { return myClubMgr().versus.GetVersusInfo(+versusType); }

bool MyClubVersusLobbyScene::IsPlacementMatch() const { return myClubMgr().placementMatchRec.IsPlacement(versusType); }

void MyClubVersusLobbyScene::Apply() {
    subSceneUI->SetActive(true);
    subSceneUI->Apply(versusInfo());
}

void MyClubVersusLobbyScene::Refresh() { AskForLobby(versusType); }

void MyClubVersusLobbyScene::Execute() {
    auto& flags = BehaviorFlagManager::Inst();
    RefreshNewSeason();
    if (flags.AbleToFlagLower(ENTER_POPUP_VERSUS_RANK)) {
        flags.LowerFlag(ENTER_POPUP_VERSUS_RANK);
        MyClubVersusUserRankGradeBoxUI::OpenMyRank(versusInfo());
    }
    if (flags.AbleToFlagLower(ENTER_SCENE_VERSUS_LOBBY)) {
        flags.LowerFlag(ENTER_SCENE_VERSUS_LOBBY);
        Apply();
    }
    AskForOpponent();
}

void MyClubVersusLobbyScene::RefreshNewSeason() {
    using Kind = Mission::Play::MissionType;
    if (!std::exchange(versusInfo().isStartSeason, false)) return;
    if (versusInfo().seasonReward.seasonIdx != 0)
        MyClubVersusSeasonRewardBoxUI::Open(versusInfo().seasonReward,
                                            Bind(this, &MyClubVersusLobbyScene::OnSeasonSeen));
    if (versusType == VersusType::Action) {
        PlayMissionPresenter::ResetMissions(MyClubVersusAction);
        PlayMissionPresenter::FillMissions(MyClubVersusAction, {Kind::Record, Kind::Player});
    }
    Apply();
}

void MyClubVersusLobbyScene::OnSeasonSeen() {
    if (!IsPlacementMatch()) MyClubVersusSeasonStartBoxUI::Open(versusInfo());
    AskForLobby(versusType);
}

// Before his eyes. A search goes on, and its match leads back here.
void MyClubVersusLobbyScene::OnSeasonOver() {
    if (!search.isRunning()) Refresh();
}

void MyClubVersusLobbyScene::OnClickRank() {
    constexpr int firstPage = 1;
    BehaviorFlagManager::Inst().PutupFlag(ENTER_POPUP_VERSUS_RANK);
    OnSend_R_VERSUS_USER_TOP_RANK(VersusRankType::Point, versusType, firstPage);
    OnSend_R_VERSUS_USER_MY_RANK(VersusRankType::Point, versusType);
}

void MyClubVersusLobbyScene::OnClickGrade() { MyClubVersusUserRankGradeBoxUI::OpenGrade(versusInfo()); }

// The first page of his games opens the records.
void MyClubVersusLobbyScene::OnClickRecord() {
    constexpr int firstPage = 1;
    OnSend_R_VERSUS_RECORD_MATCH_HISTORY(versusType, firstPage);
    OnSend_R_VERSUS_RECORD_TOTAL(versusType);
}

void MyClubVersusLobbyScene::OnClickReady(const std::vector<uint8_t>& kindInningTIDs) {
    constexpr int lineupIsNotReady = 990136;
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (!myClubMgr().roster->IsAvailableLineup()) {
        MessageBoxUI::Open(MsgType::Ok, lineupIsNotReady);
        return;
    }
    versusInfo().completeMatch = false;
    if (versusInfo().isContinue)
        versusType == VersusType::Action ? OnSend_R_VERSUS_ACTION_MATCH_CONTINUE()
                                         : OnSend_R_VERSUS_HIGHLIGHT_MATCH_CONTINUE();
    else if (IsPlacementMatch())
        MyClub::EnterPlacementMatch(versusType);
    else
        Search(kindInningTIDs);
}

// On the action ladder the search begins when the service has put him into its queue.
void MyClubVersusLobbyScene::Search(const std::vector<uint8_t>& kindInningTIDs) {
    search.Stop();
    MyClubVersusMatchMakingUI::Open(Bind(this, &MyClubVersusLobbyScene::OnCancelSearch), versusInfo());
    if (versusType == VersusType::Action)
        OnSend_R_VERSUS_ACTION_Q_JOIN(kindInningTIDs, search.count);
    else
        search.Start();
}

void MyClubVersusLobbyScene::AskForOpponent() {
    using Ask = MyClub::VersusSearch::Ask;
    if (versusInfo().completeMatch) return;
    switch (search.Advance(Clock::Delta())) {
        case Ask::Join: return JoinHighlight(false);
        case Ask::JoinAgain: return JoinHighlight(true);
        case Ask::Extend: OnSend_R_VERSUS_ACTION_Q_EXTEND(); return;
        case Ask::Nothing: return;
    }
}

void MyClubVersusLobbyScene::JoinHighlight(bool isRetry) {
    const bool useSkip = versusInfo().matchInfo.useHighlightSkip;
    auto ticket = useSkip ? ItemManager::Inst().GetItemByEffectType(ItemEffectType::HighlightSkip) : nullptr;
    OnSend_R_VERSUS_HIGHLIGHT_Q_JOIN(isRetry, useSkip, ticket ? ticket->itemUID : 0);
}

// An opponent was found, and the game is on its way to the match.
void MyClubVersusLobbyScene::OnMatching() {
    search.Stop();
    MyClubVersusMatchMakingUI::Close();
}

// The match may have been taken up from any place in the club. A quick match is announced by the same packet.
void MyClubVersusLobbyScene::OnOpponentCame(const Net::Result& described) {
    if (!described.isOK() || GameData::matchSubMode != Match::GameSubMode::MyClub_Versus) return;
    PlayMissionPresenter::FillMissions(MyClubVersusAction, {Mission::Play::MissionType::Team});
    versusInfo().completeMatch = true;
    BehaviorFlagManager::Inst().LowerFlag(ENTER_SCENE_VERSUS_LOBBY);
    scene.ChangeSubScene(Type::VersusMatchStart, true);
}

void MyClubVersusLobbyScene::OnCancelSearch() {
    search.Stop();
    OnSend_R_VERSUS_Q_CANCEL(versusType);
}

void MyClubVersusLobbyScene::Exit() {
    RefreshUI::Remove(RefreshKey::UserInfo, sceneNo());
    sceneUI().InactiveSubSceneUI(MyClubSceneUI::UIType::VersusLobby);
    subSceneUI = {};
}

bool MyClubVersusLobbyScene::Back() {
    scene.ChangeSubScene(Type::MainMenu);
    return true;
}

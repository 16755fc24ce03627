// Where a ladder's match goes once the service has answered. The readers have described it by then.
#include "club/ladder/lobby/MyClubVersusLobbyScene.h"
#include "club/ladder/lobby/MyClubVersusMatchMakingUI.h"
#include "club/ladder/match/LadderMatchFlow.h"
#include "club/ladder/match/MyClubVersusPlacementMatchResultUI.h"
#include "club/ladder/weeks/SeasonBoxes.h"
#include "club/scene/MyClubScene.h"
#include "facts/club/MyClubManager.h"
#include "facts/lobby/BehaviorFlagManager.h"
#include "facts/match/GameData.h"
#include "foundation/app/DataCenter.h"
#include "foundation/timers/InvokeManager.h"
#include "match/missions/PlayMissionPresenter.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/LadderMatches.h"
#include "protocol/packets/LadderMatchPackets.h"
#include "protocol/packets/MatchPackets.h"
#include "protocol/packets/MatchRoomPackets.h"
#include "protocol/packets/PlacementPackets.h"

using namespace Net::GProtocol;
using DataGlobalProtocol::OrShowFailure;
using Mission::Play::ContentsType::MyClubVersusAction;
using MyClub::LadderType;
using Place = MyClubSubScene::Type;

namespace {
// He may have asked for the ladder's lobby too, and would be led there from the match.
void GoStraightTo(Place place) {
    BehaviorFlagManager::Inst().LowerFlag(BehaviorFlagManager::BehaviorFlag::ENTER_SCENE_VERSUS_LOBBY);
    if (auto scene = AppScene::scene<MyClubScene>()) scene->ChangeSubScene(place, true);
}

bool isAtResult() {
    return MyClubScene::Current() && AppScene::scene<MyClubScene>()->currentType() == Place::VersusMatchResult;
}

// The pages of a match that can't be booked would never open.
Net::Result OnBooked(const Net::Result& result) {
    if (!result.isOK()) {
        if (isAtResult()) MyClub::GoToLadder();
        return OrShowFailure(result);
    }
    MyClubScene::RefreshSubScene(Place::VersusMatchResult);
    return result;
}

Net::Result OnBooked(LadderType type, Net::Result (*read)(PacketRead&), PacketRead& packet) {
    const auto& ladder = DataCenter::Inst::myClubMgr->ladders.GetLadder(+type);
    const int before = ladder.curRank.grade;
    auto result = OnBooked(read(packet));
    const int change = ladder.curRank.grade - before;
    if (change != 0 && isAtResult()) MyClubVersusSeasonGradeChangeBoxUI::Open(ladder, change);
    return result;
}

void ShowPlace(const Net::E_VERSUS_PLACEMENT_RESULT& placed) {
    const auto type = LadderType(placed.ladderType);
    MyClubVersusPlacementMatchResultUI::Open(type, placed.point, placed.rank, [type] {
        using Kind = Mission::Play::MissionType;
        if (type != LadderType::Action) return;
        PlayMissionPresenter::FillMissions(MyClubVersusAction, {Kind::Player, Kind::Record});
        PlayMissionPresenter::OpenLobbyPopup(MyClubVersusAction, false);
    });
}

// An opponent was found, and the game is on its way to the match.
void OnMatching(const Net::Result&) {
    auto lobby = MyClubScene::Current<MyClubVersusLobbyScene>();
    if (!lobby) return;
    lobby->search.Stop();
    MyClubVersusMatchMakingUI::Close();
}

// The match may have been taken up from any place in the club. A quick match is announced by the same packet.
void OnOpponentCame(const Net::Result& described) {
    if (!MyClubScene::Current() || !described.isOK()) return;
    if (GameData::matchSubMode != Match::GameSubMode::MyClub_Ladder) return;
    PlayMissionPresenter::FillMissions(MyClubVersusAction, {Mission::Play::MissionType::Team});
    DataCenter::Inst::myClubMgr->ladders.action.isOpponentFound = true;
    GoStraightTo(Place::VersusMatchStart);
}

const bool listensForOpponents = [] {
    DataGlobalProtocol::Received(Net::E_MATCH_MATCHING::id).Add(OnMatching);
    DataGlobalProtocol::Received(Net::E_NETWORKMATCH_MATCH_ENTER::id).Add(OnOpponentCame);
    return true;
}();
}  // namespace

RECEIVE(A_VERSUS_HIGHLIGHT_Q_JOIN) {
    auto result = OnRecv_A_VERSUS_HIGHLIGHT_Q_JOIN(packet);
    auto lobby = MyClubScene::Current<MyClubVersusLobbyScene>();
    if (isNobodyFound(result)) return result;  // the search goes on by itself
    if (lobby) lobby->search.Stop();
    MyClubVersusMatchMakingUI::Close();
    if (!result.isOK()) return OrShowFailure(result);
    DataCenter::Inst::myClubMgr->ladders.highlight.isOpponentFound = true;
    GoStraightTo(Place::VersusMatchStart);
    return result;
}

RECEIVE(A_VERSUS_HIGHLIGHT_MATCH_CONTINUE) {
    auto result = OnRecv_A_VERSUS_HIGHLIGHT_MATCH_CONTINUE(packet);
    const bool isOver = isLadderMatchOver(result);
    if (!isOver && !result.isOK()) return OrShowFailure(result);
    GoStraightTo(isOver ? Place::VersusMatchResult : Place::VersusMatchStart);
    return result;
}

RECEIVE(A_VERSUS_HIGHLIGHT_MATCH_END) {
    return OnBooked(LadderType::Highlight, OnRecv_A_VERSUS_HIGHLIGHT_MATCH_END, packet);
}
RECEIVE(E_NETWORKMATCH_MATCH_END_MYCLUB) {
    auto result = OnBooked(LadderType::Action, OnRecv_E_NETWORKMATCH_MATCH_END_MYCLUB, packet);
    if (isAtResult()) PlayMissionPresenter::EndMatch(MyClubVersusAction);
    return result;
}

// That match is known to the game alone: without the service's word it isn't played.
RECEIVE(A_VERSUS_PLACEMENT_MATCH_START) {
    auto result = OnRecv_A_VERSUS_PLACEMENT_MATCH_START(packet);
    if (!result.isOK()) {
        MyClub::GoToLadder();
        return OrShowFailure(result);
    }
    DataCenter::Inst::myClubMgr->ladders.matchDataMgr->reportEnd = [type = MyClub::LadderOfMatch().type] {
        ReportPlacementMatch(type);
    };
    MyClub::PlayLadderMatch();
    return result;
}
// It may come while he still looks at the score. The result page tells a refusal then.
RECEIVE(A_VERSUS_PLACEMENT_MATCH_END) {
    auto result = OnRecv_A_VERSUS_PLACEMENT_MATCH_END(packet);
    return isAtResult() ? OnBooked(result) : result;
}

// The place that the last placement match has brought. It comes with the ladder's lobby, and is shown once that stands.
RECEIVE(E_VERSUS_PLACEMENT_RESULT) {
    constexpr auto inTheLobby = "Placed";
    const auto placed = OnRecv_E_VERSUS_PLACEMENT_RESULT(packet);
    InvokeManager::Inst().Invoke(
        inTheLobby,
        [placed] {
            if (!MyClubScene::Current<MyClubVersusLobbyScene>()) return;
            InvokeManager::Inst().CancelInvoke(inTheLobby);
            ShowPlace(placed);
        },
        0, true);
    return Net::Result::OK();
}

#include "protocol/lobby/ClubBriefs.h"

#include "facts/lobby/BehaviorFlagManager.h"
#include "facts/season/SeasonManager.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/ClubRecords.h"
#include "protocol/packets/ClubBriefPackets.h"

using MyClub::LadderType;
using enum BehaviorFlagManager::BehaviorFlag;

namespace Net::GProtocol {
Result OnSend_R_MAINSCENE_SEASON_INFO() { return Request(R_MAINSCENE_SEASON_INFO()); }
Result OnSend_R_MAINSCENE_SEASON_TEAM_INFO(uint8_t btType) { return Request(R_MAINSCENE_SEASON_TEAM_INFO{{btType}}); }
Result OnSend_R_MAINSCENE_VERSUS_ACTION_INFO() { return Request(R_MAINSCENE_VERSUS_ACTION_INFO()); }
Result OnSend_R_MAINSCENE_VERSUS_HIGHLIGHT_INFO() { return Request(R_MAINSCENE_VERSUS_HIGHLIGHT_INFO()); }
Result OnSend_R_MYCLUB_MAININFO() { return Request(R_MYCLUB_MAININFO(), Waiting::Hidden); }
Result OnSend_R_SEASON_BRIEF_INFO() { return Request(R_SEASON_BRIEF_INFO(), Waiting::Hidden); }
Result OnSend_R_SEASON_BRIEF_TEAM_INFO(uint8_t btType) { return Request(R_SEASON_BRIEF_TEAM_INFO{{btType}}); }
Result OnSend_R_VERSUS_ACTION_BRIEF_INFO() { return Request(R_VERSUS_ACTION_BRIEF_INFO()); }
Result OnSend_R_VERSUS_HIGHLIGHT_BRIEF_INFO() { return Request(R_VERSUS_HIGHLIGHT_BRIEF_INFO()); }

namespace {
void SetStanding(const std::vector<SEASON_TEAMS::Team>& teams) {
    MyClub::Season::TeamRanking ranking;
    for (auto& from : teams) {
        auto team = MakeShared<MyClub::Season::TeamRankInfo>(from.teamTID, 0);
        team->ApplyTeamRecord(from.win, from.lose, from.draw, 0);
        ranking.Add(team);
    }
    ranking.ApplyRanking();
    DataCenter::Inst::myClubSeasonMgr->teamRankInfo = ranking.Find(ChangedClub().teamTID);
}

void SetLadder(LadderType type, const VERSUS_BRIEF& from) {
    auto& club = ChangedClub();
    auto& ladder = club.ladders.GetLadder(+type);
    ladder.expireSeason.Active(from.remainSec);
    ladder.SetCurrRank(from.rank, from.winPoint);
    for (auto& match : from.placements)
        club.placementMatchRec.Set(type,
                                   {match.matchNo, match.result, match.opTeamTID, match.awayScore, match.homeScore});
}

template <class Body>
Result OnLadder(PacketRead& packet, LadderType type, std::vector<BriefLadderInfo::RankInfo>& rankers) {
    Body answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    answer.placements.resize(std::min(answer.placements.size(), size_t(MyClub::PlacementMatch::maxCount())));
    SetLadder(type, answer);
    rankers = answer.rankers;
    return result;
}

// Places that nobody holds stand there too.
void AddRankers(MainMenu::RankerEx& rankers, int tabNo, const std::vector<A_MYCLUB_MAININFO::Ranker>& best) {
    constexpr int places = 5;
    for (auto& each : best)
        rankers.Add(tabNo, {.accountID = each.accountID, .accountName = each.accountName, .ranking = each.ranking});
    for (int ranking = int(best.size()) + 1; ranking <= places; ++ranking) rankers.Add(tabNo, {.ranking = ranking});
}
}  // namespace
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;
using namespace Net::GProtocol;

// The lobby and the club's own screens wait for an answer, whatever it says.
static Net::Result Counted(const Net::Result& result, std::initializer_list<BehaviorFlagManager::BehaviorFlag> flags) {
    for (auto flag : flags) BehaviorFlagManager::Inst().AddConditionCount(flag);
    return OrShowFailure(result);
}

RECEIVE(A_MAINSCENE_SEASON_INFO) {
    Net::A_MAINSCENE_SEASON_INFO answer;
    auto result = Net::Answer(packet, answer);
    answer.overall = Club().briefSeasonInfo.overall;  // only the club's own brief tells it
    if (result.isOK()) ChangedClub().briefSeasonInfo = answer;
    return Counted(result, {ENTER_SCENE_MAINMENU, ENTER_SCENE_MYCLUB_MAINMENU, ENTER_SCENE_VERSUS_LOBBY});
}

RECEIVE(A_MAINSCENE_SEASON_TEAM_INFO) {
    Net::A_MAINSCENE_SEASON_TEAM_INFO answer;
    auto result = Net::Answer(packet, answer);
    if (result.isOK()) SetStanding(answer.teams);
    return Counted(result, {ENTER_SCENE_MAINMENU, ENTER_SCENE_MYCLUB_MAINMENU});
}

RECEIVE(A_MAINSCENE_VERSUS_ACTION_INFO) {
    auto& rankers = Club().briefLadderInfo.lstActionRankInfo;
    auto result = OnLadder<Net::A_MAINSCENE_VERSUS_ACTION_INFO>(packet, LadderType::Action, rankers);
    return Counted(result, {ENTER_SCENE_MAINMENU, ENTER_SCENE_MYCLUB_MAINMENU});
}

RECEIVE(A_MAINSCENE_VERSUS_HIGHLIGHT_INFO) {
    auto& rankers = Club().briefLadderInfo.lstHighlightRankInfo;
    auto result = OnLadder<Net::A_MAINSCENE_VERSUS_HIGHLIGHT_INFO>(packet, LadderType::Highlight, rankers);
    return Counted(result, {ENTER_SCENE_MAINMENU, ENTER_SCENE_MYCLUB_MAINMENU});
}

RECEIVE(A_MYCLUB_MAININFO) {
    Net::A_MYCLUB_MAININFO answer;
    auto result = Net::Answer(packet, answer, Net::Waiting::Hidden);
    if (!result.isOK()) return OrShowFailure(result);
    auto& info = ChangedClub().mainMenuInfo;
    info = {answer.actionRank, answer.highlightRank};
    AddRankers(info.rankers, 0, answer.actionRankers);
    AddRankers(info.rankers, 1, answer.highlightRankers);
    info.rankers.Sort();
    return result;
}

RECEIVE(A_SEASON_BRIEF_INFO) {
    Net::A_SEASON_BRIEF_INFO answer;
    auto result = Net::Answer(packet, answer, Net::Waiting::Hidden);
    if (result.isOK()) ChangedClub().briefSeasonInfo = answer;
    return Counted(result, {ENTER_SCENE_MAINMENU, ENTER_SCENE_MYCLUB_MAINMENU, ENTER_SCENE_VERSUS_LOBBY});
}

RECEIVE(A_SEASON_BRIEF_TEAM_INFO) {
    Net::A_SEASON_BRIEF_TEAM_INFO answer;
    auto result = Net::Answer(packet, answer);
    if (result.isOK()) SetStanding(answer.teams);
    return Counted(result, {ENTER_SCENE_MYCLUB_MAINMENU});
}

// It names its ladder itself; the best clubs are those of the ladder that was asked for.
template <class Body>
static Net::Result OnBrief(PacketRead& packet, std::vector<Net::BriefLadderInfo::RankInfo>& rankers) {
    Body answer;
    auto result = Net::Answer(packet, answer);
    if (result.isOK()) {
        SetLadder(answer.ladderType == +LadderType::Action ? LadderType::Action : LadderType::Highlight, answer);
        rankers = answer.rankers;
    }
    return Counted(result, {ENTER_SCENE_MYCLUB_MAINMENU, ENTER_SCENE_VERSUS_LOBBY});
}

RECEIVE(A_VERSUS_ACTION_BRIEF_INFO) {
    return OnBrief<Net::A_VERSUS_ACTION_BRIEF_INFO>(packet, Club().briefLadderInfo.lstActionRankInfo);
}

RECEIVE(A_VERSUS_HIGHLIGHT_BRIEF_INFO) {
    return OnBrief<Net::A_VERSUS_HIGHLIGHT_BRIEF_INFO>(packet, Club().briefLadderInfo.lstHighlightRankInfo);
}

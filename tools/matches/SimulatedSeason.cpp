#include "tools/matches/SimulatedSeason.h"

#include "account/UserInfo.h"
#include "cards/records/RecordUtility.h"
#include "cards/tables/TeamGroupTBL.h"
#include "cards/tables/TeamListTBL.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/DataManager.h"
#include "facts/match/RosterFactory.h"
#include "facts/match/TeamFactory.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "foundation/app/DataCenter.h"
#include "match/flow/Instance.h"
#include "match/rules/simulator/MatchSimulator.h"
#include "runtime/base/Random.h"

using namespace MyClub::Season;
using Manage::Record::Utility::GetRecordValue;
using Kind = UnitEnum::PlayerRecord;

ScheduleManager& OpenSeason(int level, int ownTeam, bool isNewClub) {
    constexpr int neverDue = 99;  // a season of nothing but its games
    DataCenter::Inst::myClubSeasonMgr = MakeShared<SeasonManager>();
    DataCenter::Inst::myClubMgr = MakeShared<MyClubManager>();
    DataCenter::Inst::myClubMgr->roster = isNewClub ? RosterFactory::BuildRoster_MyClubSelectTeam(ownTeam)
                                                    : RosterFactory::BuildRoster_MyClubSeasonAITeam(level, ownTeam);
    UserInfo::Inst().account.accountID = 1;
    ScheduleManager& league = MyClub::Utility::scheduleMgr();
    league.Start(ownTeam, level, true);
    league.scheduleInfo.allStarIndex = league.scheduleInfo.hrDerbyIndex = neverDue;
    for (int team : league.scheduleInfo.seasonCalendar().teams()) league.BuildSeasonTeam(team, team == ownTeam);
    league.InitSeasonTeamRecords();
    league.Reset(SeriesType::PennantRace, 1, MatchState::Waiting);
    return league;
}

namespace {
void PlayWithOwnCards(ScheduleManager& league) {
    league.ApplyMatchStart();
    Match::DataManager& match = *league.matchDataMgr;
    auto side = match.userTeamInfo();
    TeamFactory::BuildMyClubMatchTeam(match, league.userTeam()->teamRoster->GetMainRosterPlayers(),
                                      {side->userCode, side->fieldType, side->teamTID, 0, 0, "", side->starter, true});
    match.setInfo.gameLevel = Match::GameLevel(SeasonSettingDifficultTBL::GetData(league.level())->aiLevel);
    Match::Instance::Initialize(league.matchDataMgr, {}, true);
    Match::Instance::matchSimulator->Play();
    Match::Instance::Destroy();
}

float Lead(ScheduleManager& league, Kind kind) {
    return GetRecordValue(kind, league.playerRecRanking().GetTopRankers(kind).at(0).record.get());
}

// Of all saves the closers' share, and the games of the starters who pitched the fewest and the most.
std::string PitchersRoles(ScheduleManager& league) {
    auto sum = [&](PlayerPosition role) {
        float saves = 0;
        for (auto& pitcher : league.playerPosRanking().FindPlayerPosInfo(role))
            saves += GetRecordValue(Kind::P_Save, pitcher.record.get());
        return saves;
    };
    std::vector<float> games;
    for (auto& starter : league.playerPosRanking().FindPlayerPosInfo(PlayerPosition::SP))
        games.push_back(GetRecordValue(Kind::P_Game, starter.record.get()));
    return Format(
        R"("closers' share of saves": {0:F3}, "a starter's games, fewest": {1}, "a starter's games, most": {2})",
        sum(PlayerPosition::CP) / sum(PlayerPosition::P), std::ranges::min(games), std::ranges::max(games));
}

std::string Figures(ScheduleManager& league) {
    std::string line;
    auto add = [&](std::string_view name, float value) { line += Format(R"("{0}": {1:F3}, )", name, value); };
    BatterRecord all;
    for (auto& team : league.teamMgr.teams) all.Add(team->recordInfo.totalRecord.batterRecords);
    float teamGames = float(league.teamMgr.teams.size()) * float(league.pennantRace.maxRoundNumber());
    add("own club", league.userTeam()->rankInfo->winRate);
    add("best club", league.teamRanking.teamRanks.front()->winRate);
    add("worst club", league.teamRanking.teamRanks.back()->winRate);
    add("league's average", all.AVG());
    add("runs a team game", GetRecordValue(Kind::B_Runs, &all) / teamGames);
    add("home runs a team game", GetRecordValue(Kind::B_Homerun, &all) / teamGames);
    for (Kind kind : {Kind::B_AVG, Kind::B_Homerun, Kind::B_RBI, Kind::B_SB, Kind::P_Win, Kind::P_ERA,
                      Kind::P_PStrikeOut, Kind::P_Inning, Kind::P_Save})
        add("leader in " + std::string(NameOf(kind)), Lead(league, kind));
    auto best = league.playerAwardMgr().GetPlayerAwardInfo(PlayerAwardType::Season_MVP);
    add("the MVP is a pitcher", best->record->recordType() == RecordType::Pitcher);
    return "{" + line + PitchersRoles(league) + "}";
}
}  // namespace

std::string SimulateSeason(uint64_t seed, int level, bool isNewClub) {
    Random::SeedAll(seed);
    const auto clubs = TeamGroupTBL::GetListData();
    const int ownTeam = TeamListTBL::GetDataByTeamGroupTID(clubs[seed % clubs.size()].teamGroupNo)->teamTID;
    ScheduleManager& league = OpenSeason(level, ownTeam, isNewClub);
    for (int round = 1; round <= league.pennantRace.maxRoundNumber(); ++round) {
        league.Reset(SeriesType::PennantRace, round, MatchState::Waiting);
        league.ApplyNextRound();
        if (isNewClub) PlayWithOwnCards(league);
        if (!league.ApplyRoundFinish(isNewClub) || !league.ApplyRoundResult())
            throw Error(Format("round {0} of season {1} can't be played", round, seed));
    }
    return Figures(league);
}

#include "tools/matches/SimulatedSeason.h"

#include "account/UserInfo.h"
#include "cards/records/RecordUtility.h"
#include "cards/tables/PlayerTBL.h"
#include "cards/tables/TeamGroupTBL.h"
#include "cards/tables/TeamListTBL.h"
#include "cards/utility/StatUtility.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/DataManager.h"
#include "facts/match/RosterFactory.h"
#include "facts/match/TeamFactory.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/tables/SeasonScheduleTBL.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "foundation/app/DataCenter.h"
#include "match/flow/Instance.h"
#include "match/rules/simulator/MatchSimulator.h"
#include "runtime/base/Random.h"

using namespace MyClub::Season;
using Manage::Record::Utility::GetRecordValue;
using Kind = UnitEnum::PlayerRecord;

ScheduleManager& OpenSeason(int level, int ownTeam, int seasonsBefore, bool isNewClub) {
    constexpr int neverDue = 99;  // a season of nothing but its games
    DataCenter::Inst::myClubSeasonMgr = MakeShared<SeasonManager>();
    DataCenter::Inst::myClubMgr = MakeShared<MyClubManager>();
    UserInfo::Inst().account.accountID = 1;
    ScheduleManager& league = MyClub::Utility::scheduleMgr();
    league.Start(ownTeam, level, true);
    league.scheduleInfo.calendar = SeasonSpecTBL::CalendarAfter(seasonsBefore);
    DataCenter::Inst::myClubMgr->roster =
        isNewClub ? RosterFactory::BuildRoster_MyClubSelectTeam(ownTeam)
                  : RosterFactory::BuildRoster_MyClubSeasonAITeam(league.scheduleInfo.seasonCalendar(), ownTeam);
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

// The own club's games are played with its own cards.
void PlayRound(ScheduleManager& league, SeriesType stage, int round, bool hasOwnCards) {
    league.Reset(stage, round, MatchState::Waiting);
    league.ApplyNextRound();
    const bool playsOwn = hasOwnCards && league.GetUserMatchPlay();
    if (playsOwn) PlayWithOwnCards(league);
    if (!league.ApplyRoundFinish(playsOwn) || !league.ApplyRoundResult())
        throw Error(Format("round {0} of stage {1} can't be played", round, NameOf(stage)));
}

bool WinsTitle(ScheduleManager& league) {
    using enum SeriesType;
    league.SeedByStandings();
    for (SeriesType stage : {PostSeason_C, PostSeason_B, PostSeason_A, PostSeason_S}) {
        if (!league.postSeason.IsSeriesEnable(stage)) league.ApplyNextSeries(stage);
        for (int round = 1; !league.postSeason.IsSeriesEnding(stage); ++round) PlayRound(league, stage, round, true);
    }
    return league.postSeason.GetTeamIDByResult(PostSeason_S, 1, true) == league.userTeamTID();
}

void Strengthen(const PlayerList& cards, int points) {
    StatUnit added;
    for (int stat = 0; stat < +PlayerDetailStat::Max; ++stat) added.Set(PlayerDetailStat(stat), points);
    for (auto& card : cards) card->MyClubAddStat(MyClub::PlayerStatus::Training, added);
}

std::string NameOfPlayer(const IRecord& record) { return PlayerTBL::GetData(record.cardTID)->name; }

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
    auto name = [&](std::string_view as, const IRecord& record) {
        line += Format(R"("{0}": "{1}", )", as, NameOfPlayer(record));
    };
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
                      Kind::P_PStrikeOut, Kind::P_Inning, Kind::P_Save}) {
        auto& leader = *league.playerRecRanking().GetTopRankers(kind).at(0).record;
        add("leader in " + std::string(NameOf(kind)), GetRecordValue(kind, &leader));
        name(NameOf(kind), leader);
    }
    auto best = league.playerAwardMgr().GetPlayerAwardInfo(PlayerAwardType::Season_MVP);
    add("the MVP is a pitcher", best->record->recordType() == RecordType::Pitcher);
    name("most valuable", *best->record);
    return line + PitchersRoles(league);
}
}  // namespace

std::string SimulateSeason(uint64_t seed, int level, std::optional<int> newClub) {
    Random::SeedAll(seed);
    const auto clubs = TeamGroupTBL::GetListData();
    const int ownTeam = TeamListTBL::GetDataByTeamGroupTID(clubs[seed % clubs.size()].teamGroupNo)->teamTID;
    const int seasonsBefore = newClub == 0 ? 0 : int(seed);
    ScheduleManager& league = OpenSeason(level, ownTeam, seasonsBefore, newClub.has_value());
    const PlayerList cards = league.userTeam()->teamRoster->GetMainRosterPlayers();
    if (newClub) Strengthen(cards, *newClub);
    const int rounds = league.pennantRace.maxRoundNumber();
    for (int round = 1; round <= rounds; ++round)
        PlayRound(league, SeriesType::PennantRace, round, newClub.has_value());
    const std::string figures = Figures(league);
    if (!newClub) return "{" + figures + "}";
    const int rank = league.userTeam()->ranking(), overall = Manage::Utility::GetAVGOverall(cards);
    return Format(R"({{"overall": {0}, "first": {1}, "title": {2}, {3}}})", overall, int(rank == 1),
                  int(WinsTitle(league)), figures);
}

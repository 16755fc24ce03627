#include "facts/season/schedule/ScheduleManager.h"

#include "cards/tables/TeamDivisionTBL.h"
#include "cards/tables/TeamListTBL.h"
#include "cards/utility/TeamUtility.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/DataManager.h"
#include "facts/match/RosterFactory.h"
#include "facts/match/Simulation.h"
#include "facts/match/TeamFactory.h"
#include "facts/season/events/AllStarFactory.h"
#include "facts/season/events/HRDerby.h"
#include "facts/season/tables/SeasonHomerunDefineTBL.h"
#include "facts/season/tables/SeasonScheduleTBL.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "foundation/app/DataCenter.h"

namespace MyClub::Season {
using SeriesType::None, SeriesType::PennantResult, SeriesType::PostSeason_C, SeriesType::SeriesResult,
    SeriesType::SeasonEnd;

ScheduleManager::ScheduleManager()
    : matchDataMgr(MakeShared<Match::DataManager>(Match::GameMode::MyClub, Match::GameSubMode::MyClub_Season)) {
    ApplyPlayType(Match::PlayType::View, Match::PlayType::View, Match::PlayStyle::All, false);
}

void ScheduleManager::CleanUp() {
    const ScheduleInfo was = scheduleInfo;
    scheduleInfo = {.progressState = was.progressState,
                    .seriesType = SeasonEnd,
                    .roundNumber = was.roundNumber,
                    .userTeamTID = was.userTeamTID,
                    .level = was.level,
                    .nextSeriesType = SeasonEnd};
    teamMgr.Clear();
    teamRanking = {};
    pennantRace = {};
    postSeason = {};
    hrDerby = {};
    ClearPlayerRankings();
}

void ScheduleManager::Set(SeriesType type, int level, int round) {
    scheduleInfo.seriesType = type;
    scheduleInfo.level = level;
    scheduleInfo.roundNumber = round;
}

void ScheduleManager::Start(int teamTID, int level, bool isCount) {
    playCount += isCount;
    ScheduleInfo& info = scheduleInfo;
    info.userTeamTID = teamTID;
    info.level = level;
    info.calendar = SeasonSpecTBL::CalendarAfter(0);
    info.matchState = MatchState::Waiting;
    info.seriesType = info.nextSeriesType = None;
    info.nextRoundNumber = info.hrDerbyIndex = info.allStarIndex = 0;
}

void ScheduleManager::Next(SeriesType type, int round, bool isCount) {
    playCount += isCount && playCount > 0;
    scheduleInfo.nextSeriesType = type;
    scheduleInfo.nextRoundNumber = round;
    scheduleInfo.matchState = MatchState::Waiting;
}

void ScheduleManager::Reset(SeriesType type, int round, MatchState status) {
    bool isNewStage = type != seriesType();
    scheduleInfo.matchState = status;
    scheduleInfo.seriesType = scheduleInfo.nextSeriesType = type;
    scheduleInfo.roundNumber = scheduleInfo.nextRoundNumber = round;
    hrDerby = {};
    if (isNewStage && type >= SeriesType::PennantRace && type <= SeriesResult) pennantRace.Initialize(scheduleInfo);
}

void ScheduleManager::Result(int seriesRank, int pennantRaceRank, bool isPostSeason) {
    if (seriesRank > 0) scheduleInfo.seriesRank = seriesRank;
    if (pennantRaceRank > 0) scheduleInfo.pennantRaceRank = pennantRaceRank;
    scheduleInfo.isHasPostSeason = isPostSeason;
}

Shared<Team> ScheduleManager::BuildSeasonTeam(int teamTID, bool isUserTeam) {
    auto roster = isUserTeam ? DataCenter::Inst::myClubMgr->roster
                             : RosterFactory::BuildRoster_MyClubSeasonAITeam(scheduleInfo.seasonCalendar(), teamTID);
    if (!roster || !TeamListTBL::GetData(teamTID)) return {};
    teamMgr.AddTeam(MakeShared<Team>(teamTID, roster, isUserTeam, level()));
    return teamMgr.FindTeam(teamTID);
}

bool ScheduleManager::InitSeasonTeamRecords() {
    ClearPlayerRankings();
    teamRanking = {};
    for (auto& team : teamMgr.teams) teamRanking.Add(team->rankInfo);
    return teamRanking.ApplyRanking();
}

void ScheduleManager::ApplyPlayType(Match::PlayType begin, Match::PlayType type, Match::PlayStyle style,
                                    bool isHighlightSkip) {
    matchDataMgr->playTypeBegin = begin;
    matchDataMgr->playType = type;
    matchDataMgr->setInfo.playStyle = playStyle = style;
    matchDataMgr->gameContents.isMyClubSkipHighlight = isHighlightSkip;
}

Match::PlayType ScheduleManager::playType() const { return matchDataMgr->playType; }
bool ScheduleManager::isQuickPlay() const { return playType() == Match::PlayType::Quick; }
bool ScheduleManager::isAutoPlay() const { return isQuickPlay() || playType() == Match::PlayType::Simulation; }

bool ScheduleManager::isGameReward() const {
    auto setting = SeasonSettingDifficultTBL::GetData(level());
    return !setting || setting->isGameReward;
}

bool ScheduleManager::ApplyNextRound() {
    if (IsPostSeason(seriesType())) return postSeason.ApplyNextRound(scheduleInfo, teamMgr);
    if (seriesType() != SeriesType::PennantRace || !pennantRace.ApplyNextRound(scheduleInfo)) return false;
    const MatchPlaying& round = pennantRace.matchPlaying;
    if (!round.isAllStar || !AllStarFactory::BuildTeams(teamMgr).empty()) return true;
    scheduleInfo.allStarIndex = round.GetAllStar();  // too few have played: the season goes on without it
    return pennantRace.ApplyNextRound(scheduleInfo);
}

bool ScheduleManager::ApplyMatchStart() {
    MatchPlaying* round = GetMatchPlaying();
    if (round && round->isAllStar) return !round->IsRoundEnd() && ApplyAllStarTeams();
    return round && round->ApplyMatchStart(*matchDataMgr, scheduleInfo, teamMgr);
}

bool ScheduleManager::ApplyMatchResult() {
    MatchPlaying* round = GetMatchPlaying();
    return round && round->ApplyMatchResult(*matchDataMgr);
}

bool ScheduleManager::ApplyRoundFinish(bool isUserMatch) {
    if (isUserMatch && !ApplyMatchResult()) return false;
    while (ApplyMatchStart()) {
        Match::simulateGame(matchDataMgr);
        if (!ApplyMatchResult()) return false;
    }
    return true;
}

bool ScheduleManager::ApplyRoundResult() {
    if (IsPostSeason(seriesType())) return postSeason.ApplyRoundResult(seriesType(), teamMgr);
    if (seriesType() != SeriesType::PennantRace || !pennantRace.matchPlaying.ApplyRoundResult(teamMgr, true))
        return false;
    ClearPlayerRankings();
    return teamRanking.ApplyRanking();
}

NextRound ScheduleManager::OnNextRound(bool isReset) {
    if (seriesType() == SeriesResult) return NextRound::GoToFinish;
    if (isReset)
        if (NextRound elsewhere = FollowService(); elsewhere != NextRound::None) return elsewhere;
    if (seriesType() >= PostSeason_C && isWaitingForOtherSeries()) return NextRound::GoToSimulation;
    if (seriesType() != PennantResult && !ApplyNextRound()) return NextRound::None;
    scheduleInfo.progressState = ProgressState::Ing;
    return NextRound::GoToMain;
}

// Goes where the service has said. None where a round, or the end of the pennant race, is to be shown there.
NextRound ScheduleManager::FollowService() {
    SeriesType from = seriesType(), to = scheduleInfo.nextSeriesType;
    Reset(to, scheduleInfo.nextRoundNumber, MatchState::Waiting);
    if (from == PennantResult) return scheduleInfo.isHasPostSeason ? NextRound::GoToPostSeason : NextRound::GoToFinish;
    if (to == SeriesResult) return NextRound::GoToFinish;
    if (IsPostSeason(from) && +to == +from + 1) ApplyNextSeries(to);
    return NextRound::None;
}

bool ScheduleManager::isWaitingForOtherSeries() {
    const PostSeasonSchedule* own = postSeason.FindScheduleByUserMatch(seriesType());
    return !own || (own->isSeriesEnding() && !postSeason.IsSeriesEnding(seriesType()));
}

bool ScheduleManager::SeedByStandings() {
    if (!teamRanking.ApplyUniqueRank()) return false;
    for (auto& team : teamMgr.teams) team->seedNo = team->ranking();
    return ApplyPostSeason();
}

bool ScheduleManager::PlayOutSeries(SeriesType stage) {
    if (!postSeason.IsSeriesEnable(stage) && !ApplyNextSeries(stage)) return false;
    while (!postSeason.IsSeriesEnding(stage)) {
        auto open = std::ranges::find_if(postSeason.schedules, [stage](const PostSeasonSchedule& series) {
            return series.seriesType == stage && !series.isSeriesEnding();
        });
        Reset(stage, int(open->GatherResultMatches().size()) + 1, MatchState::Waiting);
        if (!ApplyNextRound() || !ApplyRoundFinish(false) || !ApplyRoundResult()) return false;
    }
    return true;
}

const PlayerRecRanking& ScheduleManager::playerRecRanking() {
    return recRanking ? *recRanking : recRanking.emplace(teamMgr.teams);
}

const PlayerPosRanking& ScheduleManager::playerPosRanking() {
    return posRanking ? *posRanking : posRanking.emplace(teamMgr.teams);
}

PlayerAwardManager& ScheduleManager::playerAwardMgr() {
    if (awards) return *awards;
    awards.emplace();
    awards->ApplyPlayerPosAwards(playerPosRanking(), userTeamTID());
    awards->ApplyPlayerRecAwards(playerRecRanking());
    return *awards;
}

void ScheduleManager::ClearPlayerRankings() { recRanking.reset(), posRanking.reset(), awards.reset(); }

bool ScheduleManager::ApplyHomerunDerby() {
    constexpr int clear = 1, night = 3;
    constexpr float warm = 24;
    Match::HRDerbyRound* duel = hrDerby ? hrDerby->GetPlayerRound() : nullptr;
    if (!duel || !duel->isValid()) return false;
    Match::DataManager& match = *matchDataMgr;
    match.Initialize();
    match.gameLoader = nullptr;
    ApplyPlayType(Match::PlayType::Play, Match::PlayType::Play, Match::PlayStyle::All, false);
    match.moduleType = Match::PlayModuleType::HomerunDerby;
    match.setInfo.stadiumTID = Manage::Utility::GetStadiumTIDFromTeamTID(userTeamTID());  // his own crowd
    match.setInfo.weatherTID = clear;
    match.setInfo.timeTID = night;
    match.setInfo.temperature = warm;
    const int pitcher = SeasonHomerunDefineTBL::GetData(SeasonHomerunDefine::PitcherUID);
    for (auto [side, slugger] :
         {std::pair(FieldType::Away, duel->GetUserPlayer()), {FieldType::Home, duel->GetAIPlayer()}}) {
        auto team = teamMgr.FindTeam(slugger->player->teamID);
        if (!team || !TeamFactory::BuildMyClubSeasonHRDerby(match, side, team->teamTID, *team->teamRoster,
                                                            slugger->player->player, slugger->isUserCtrl(), pitcher))
            return false;
    }
    match.hrDerby = hrDerby;
    hrDerby->info.Reset(Match::HRDerbyStatus::Playing);
    duel->OnPlaying();
    return true;
}

bool ScheduleManager::ApplyAllStarTeams() { return AllStarFactory().Apply(teamMgr, *matchDataMgr, GetMatchPlayNo()); }

MatchPlaying* ScheduleManager::GetMatchPlaying() {
    if (IsPostSeason(seriesType())) return &postSeason.matchPlaying;
    return seriesType() == SeriesType::PennantRace || seriesType() == PennantResult ? &pennantRace.matchPlaying
                                                                                    : nullptr;
}

MatchPlay* ScheduleManager::GetUserMatchPlay() {
    MatchPlaying* round = GetMatchPlaying();
    if (!round) return nullptr;
    return round->FindMatchPlayByTeamID(round->isAllStar ? TeamDivisionTBL::GetAllStarTeamTID(userTeamTID())
                                                         : userTeamTID());
}

int ScheduleManager::GetMatchPlayNo() {
    const MatchPlay* play = GetUserMatchPlay();
    return play ? play->matchInfo->gameNo() : 0;
}

const MatchSchedule* ScheduleManager::GetMatchSchedule(SeriesType type, int matchNo) {
    if (type == SeriesType::PennantRace) return &pennantRace.matchSchedule;
    const PostSeasonSchedule* series = postSeason.FindScheduleByMatchNo(type, matchNo);
    return series ? &series->matchSchedule : nullptr;
}

bool ScheduleManager::isPlayHRDerby() {
    const MatchPlaying* round = GetMatchPlaying();
    return round && scheduleInfo.isMatchWaiting() && round->GetHRDerby() > scheduleInfo.hrDerbyIndex;
}

bool ScheduleManager::isPlayAllStar() {
    const MatchPlaying* round = GetMatchPlaying();
    return round && !isPlayHRDerby() && round->GetAllStar() > scheduleInfo.allStarIndex;
}
}  // namespace MyClub::Season

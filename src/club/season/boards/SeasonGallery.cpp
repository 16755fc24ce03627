#include "club/season/boards/SeasonGallery.h"

#include "account/UserInfo.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/RosterFactory.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "foundation/app/DataCenter.h"

namespace MyClub::Season {
namespace {
void GoToRound(ScheduleManager& league, SeriesType stage, int round) {
    league.Reset(stage, round, MatchState::Waiting);
    league.ApplyNextRound();
}

void PlayRound(ScheduleManager& league) {
    league.ApplyRoundFinish(false);
    league.ApplyRoundResult();
}

void Seed(ScheduleManager& league, int ownSeedNo) {
    league.SeedByStandings();
    std::swap(league.userTeam()->seedNo, league.teamMgr.FindTeamBySeedNo(ownSeedNo)->seedNo);
    league.postSeason = {};
    league.ApplyPostSeason();
}
}  // namespace

ScheduleManager& MakeUpSeason(int level, int rounds) {
    auto& accountID = UserInfo::Inst().account.accountID;
    if (!accountID) accountID = 1;
    int ownTeam = DataCenter::Inst::myClubMgr->teamTID;
    ScheduleManager& league = Utility::scheduleMgr();
    league.CleanUp();
    league.Start(ownTeam, level, true);
    league.Reset(SeriesType::PennantRace, 1, MatchState::Waiting);
    for (int team : league.scheduleInfo.seasonCalendar().teams()) league.BuildSeasonTeam(team, team == ownTeam);
    // Only the service fields the club's own cards. Without it they are those that the level has for its team.
    league.userTeam()->teamRoster =
        RosterFactory::BuildRoster_MyClubSeasonAITeam(league.scheduleInfo.seasonCalendar(), ownTeam);
    league.InitSeasonTeamRecords();
    league.userTeam()->totalRecord.emplace(ownTeam, ownTeam);
    league.userTeam()->totalResult.emplace();
    league.OnNextRound(false);

    for (int round = 1; round <= rounds && league.seriesType() == SeriesType::PennantRace; ++round) {
        PlayRound(league);
        if (round < league.pennantRace.maxRoundNumber())
            GoToRound(league, SeriesType::PennantRace, round + 1);
        else
            league.Set(SeriesType::PennantResult, level, round);
    }
    return league;
}

ScheduleManager& MakeUpPostSeason(SeriesType stage, int games, int seedNo) {
    constexpr int level = 1;
    ScheduleManager& league = MakeUpSeason(level, SeasonSettingDifficultTBL::GetData(level)->gameCount);
    Seed(league, seedNo);
    for (auto before = SeriesType::PostSeason_C; before < stage; before = SeriesType(+before + 1))
        league.PlayOutSeries(before);
    if (IsPostSeason(stage) && !league.postSeason.IsSeriesEnable(stage)) league.ApplyNextSeries(stage);
    GoToRound(league, stage, 1);
    for (int game = 1; game <= games && IsPostSeason(stage) && !league.postSeason.IsSeriesEnding(stage); ++game) {
        PlayRound(league);
        GoToRound(league, stage, game + 1);
    }
    return league;
}
}  // namespace MyClub::Season

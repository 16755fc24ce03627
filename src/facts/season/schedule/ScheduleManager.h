#pragma once
#include "facts/match/PlayModuleType.h"
#include "facts/match/SetInfo.h"
#include "facts/season/awards/PlayerAwardManager.h"
#include "facts/season/awards/PlayerPosRanking.h"
#include "facts/season/awards/PlayerRecRanking.h"
#include "facts/season/league/SeasonTeam.h"
#include "facts/season/schedule/PennantRace.h"
#include "facts/season/schedule/PostSeason.h"
#include "facts/season/schedule/ScheduleInfo.h"

namespace Match {
class HRDerby;
}

namespace MyClub::Season {
ENUM(NextRound, None, GoToMain, GoToFinish, GoToSimulation, GoToPostSeason)  // what is to be shown next

// The league of a season. The service says where the season goes; this follows, and plays the games of each round.
// Whatever can't be done answers false and changes nothing.
class ScheduleManager {
public:
    ScheduleManager();
    void CleanUp();

    // What the service has told
    void Set(SeriesType type, int level, int round);
    void Start(int teamTID, int level, bool isCount);
    void Next(SeriesType type, int round, bool isCount);
    void Reset(SeriesType type, int round, MatchState status);  // another stage lays out the pennant race anew
    void Result(int seriesRank, int pennantRaceRank, bool isPostSeason);  // a rank of 0 stays as it was
    Shared<Team> BuildSeasonTeam(int teamTID, bool isUserTeam);           // none for one that the level hasn't got
    bool InitSeasonTeamRecords();

    // How the player wants his game played
    void ApplyPlayType(Match::PlayType begin, Match::PlayType type, Match::PlayStyle style, bool isHighlightSkip);
    void ApplyAutoCount(int count) { autoCount = count > 0 ? count : autoCount; }
    Match::PlayType playType() const;
    bool isQuickPlay() const;
    bool isAutoPlay() const;
    int autoPlayCount() const { return isAutoPlay() ? autoCount : 0; }

    // A round
    bool ApplyNextRound();
    bool ApplyMatchStart();                   // the player's game goes into matchDataMgr; after it, the next one left
    bool ApplyRoundFinish(bool isUserMatch);  // takes his result from there, and simulates the other games
    bool ApplyRoundResult();                  // they all count
    NextRound OnNextRound(bool isReset);      // isReset: the service has just named the next round

    // The post-season
    bool ApplyPostSeason() { return postSeason.ApplySeries(scheduleInfo, teamMgr); }
    bool ApplyNextSeries(SeriesType next) { return postSeason.ApplyNextSeries(next, teamMgr); }
    bool SeedByStandings();                // for a bracket of which the service tells nothing
    bool PlayOutSeries(SeriesType stage);  // simulates what is left of it

    // Worked out when they are first asked for, and good until the next round counts.
    const PlayerRecRanking& playerRecRanking();
    const PlayerPosRanking& playerPosRanking();
    PlayerAwardManager& playerAwardMgr();
    void ClearPlayerRankings();  // records or positions have changed

    // Each puts its event into matchDataMgr; of the derby, the duel that the player is to bat in.
    bool ApplyHomerunDerby();
    bool ApplyAllStarTeams();

    MatchPlaying* GetMatchPlaying();  // none between the stages
    MatchPlay* GetUserMatchPlay();
    int GetMatchPlayNo();
    const MatchSchedule* GetMatchSchedule(SeriesType type, int matchNo);
    bool isPlayHRDerby();
    bool isPlayAllStar();

    int level() const { return scheduleInfo.level; }
    SeriesType seriesType() const { return scheduleInfo.seriesType; }
    int roundNumber() const { return scheduleInfo.roundNumber; }
    int userTeamTID() const { return scheduleInfo.userTeamTID; }
    Shared<Team> userTeam() const { return teamMgr.FindTeam(userTeamTID()); }
    bool isGameReward() const;                                            // its level pays for each game
    bool isValid() const { return pennantRace.isValid() && userTeam(); }  // a season is loaded

    ScheduleInfo scheduleInfo;
    TeamManager teamMgr;
    TeamRanking teamRanking;
    PennantRace pennantRace;
    PostSeason postSeason;
    Shared<Match::DataManager> matchDataMgr;  // every game of the season goes through it
    Shared<Match::HRDerby> hrDerby;           // of this round, once the service has told of it

    Match::PlayStyle playStyle{};
    int playCount = 0;
    int passInning = 0, autoCount = 0;

private:
    bool ApplyMatchResult();
    NextRound FollowService();
    bool isWaitingForOtherSeries();

    std::optional<PlayerRecRanking> recRanking;
    std::optional<PlayerPosRanking> posRanking;
    std::optional<PlayerAwardManager> awards;
};
}  // namespace MyClub::Season

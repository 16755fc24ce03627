#include "engine/offense/AIFunc.h"
#include "facts/match/DataManager.h"
#include "facts/season/SeasonManager.h"
#include "foundation/app/DataCenter.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/sound/CommentaryFunc.h"

// About the occasion and the score.
namespace Match::CommentaryFunc {
namespace {
using MyClub::Season::SeriesType;

constexpr int lastInning = 9, lateInning = 8;
constexpr int largeLead = 4;  // more than this

const Team& OurTeam() {
    const Team& fielding = Instance::defenseTeam();
    return fielding.isMyTeam() ? fielding : Instance::attackTeam();
}

// The score as we see it, with runs that were just made: theirs count below 0.
struct Standing {
    explicit Standing(int runsOfSideAtBat) {
        const GameInfo& game = Instance::gameInfo();
        const bool areAway = &OurTeam() == Instance::gameMgr->awayTeam.get();
        ours = areAway ? game.awayScore() : game.homeScore();
        theirs = areAway ? game.homeScore() : game.awayScore();
        runs = Instance::defenseTeam().isMyTeam() ? -runsOfSideAtBat : runsOfSideAtBat;
    }
    Standing Reversed() const {
        Standing other = *this;
        std::swap(other.ours, other.theirs);
        other.runs = -runs;
        return other;
    }
    int lead() const { return ours - theirs; }
    int leadBefore() const { return lead() - runs; }
    bool tookTheLead() const { return lead() > 0 && leadBefore() <= 0; }
    bool tookItLate() const { return tookTheLead() && Instance::gameInfo().inning() >= lateInning; }

    int ours, theirs, runs;
};

Standing AfterThePlay() { return Standing(Engine::AIFunc::GetRunnerCount(Engine::RunnerCountType::score)); }

// Above 0 when we have won. A home run that ends the game isn't on the board yet.
int FinalLead() {
    if (Instance::gameInfo().hitResult() != HitResult::Homerun) return Standing(0).lead();
    return &OurTeam() == Instance::gameMgr->homeTeam.get() ? 1 : -1;
}

// Before this game. Outside the post-season of the user's club it has no stage.
struct Series {
    Series() {
        const auto& season = DataCenter::Inst::myClubSeasonMgr;
        if (!season || Instance::gameMgr->gameSubMode() != GameSubMode::MyClub_Season) return;
        auto& schedule = season->scheduleMgr;
        stage = schedule.seriesType();
        round = schedule.roundNumber();
        if (auto* series = schedule.postSeason.FindScheduleByUserMatch(stage)) {
            wins = series->GetTeamWinCount(schedule.userTeamTID());
            losses = series->GetTeamLoseCount(schedule.userTeamTID());
        }
    }

    SeriesType stage = SeriesType::None;
    int round = 0, wins = 0, losses = 0;
};

struct SeriesGame {
    SeriesType stage;
    int round;
    int lead = -1, trail = -1;  // the games that the two have won, where that matters

    bool IsNext(const Series& series) const {
        const bool stands =
            lead == std::max(series.wins, series.losses) && trail == std::min(series.wins, series.losses);
        return stage == series.stage && round == series.round && (lead < 0 || stands);
    }
};

constexpr SeriesType wildCard = SeriesType::PostSeason_C, semiPlayoff = SeriesType::PostSeason_B,
                     playoff = SeriesType::PostSeason_A, finals = SeriesType::PostSeason_S;
// clang-format off
constexpr SeriesGame seriesGames[] = {
    {wildCard, 1}, {wildCard, 2},
    {semiPlayoff, 1}, {semiPlayoff, 2}, {semiPlayoff, 3, 1, 1}, {semiPlayoff, 3, 2, 0}, {semiPlayoff, 4}, {semiPlayoff, 5},
    {playoff, 1}, {playoff, 2}, {playoff, 3, 1, 1}, {playoff, 3, 2, 0}, {playoff, 4}, {playoff, 5},
    {finals, 1}, {finals, 2}, {finals, 3, 1, 1}, {finals, 3, 2, 0}, {finals, 4, 2, 1}, {finals, 4, 3, 0},
    {finals, 5, 2, 2}, {finals, 5, 3, 1}, {finals, 6}, {finals, 7},
};
// clang-format on

bool EndsTheSeries(int param, int lead) {
    constexpr int clubs = 10;
    constexpr struct {
        SeriesType stage;
        int winsBefore;
    } stages[] = {{wildCard, 1}, {semiPlayoff, 2}, {playoff, 2}, {finals, 3}};
    const size_t index = size_t(param / (clubs + 1));
    const Series series;
    if (index >= std::size(stages) || series.stage != stages[index].stage) return false;
    const int club = param % (clubs + 1) + 1;
    if (club > clubs) return lead < 0 && series.losses == stages[index].winsBefore;
    return lead > 0 && series.wins == stages[index].winsBefore && OurTeam().teamInfo->teamGroupTID == club;
}
}  // namespace

bool ConditionMatchType(int param) {
    constexpr int firstSeriesGame = 2, allStarGame = firstSeriesGame + std::size(seriesGames);
    if (param < 0 || param > allStarGame) return ConditionStadium(param);
    if (param == allStarGame) return Instance::gameInfo().isAllStar;
    return param < firstSeriesGame ? param == 0 : seriesGames[param - firstSeriesGame].IsNext(Series());
}

bool ConditionStadium(int stadiumTID) { return Instance::dataMgr->setInfo.stadiumTID == stadiumTID; }

bool ConditionPreInningScored(int param) {
    constexpr int firstOfExtraInnings = 11;
    const GameInfo& game = Instance::gameInfo();
    if ((game.inning() > lastInning) != (param >= firstOfExtraInnings)) return false;
    const Standing us(game.inningScore()), them = us.Reversed();
    switch (param) {
        case 0:
        case 11: return us.runs == 0;
        case 1:
        case 12: return us.runs > 0;
        case 2:
        case 13: return us.runs > 0 && us.lead() == 0;
        case 3: return us.tookTheLead() && us.theirs > 0;
        case 4: return us.runs > 0 && us.leadBefore() > largeLead;
        case 5: return us.runs > 0 && us.lead() < 0 && them.leadBefore() > largeLead;
        case 6:
        case 14: return them.runs > 0;
        case 7:
        case 15: return them.runs > 0 && them.lead() == 0;
        case 8: return them.tookTheLead() && us.ours > 0;
        case 9: return them.runs > 0 && them.leadBefore() > 2;
        case 10: return them.runs > 0 && us.lead() > 0 && us.leadBefore() > largeLead;
        default: return false;
    }
}

bool ConditionOverTime(int) {
    const GameInfo& game = Instance::gameInfo();
    return game.inning() == lastInning && game.inningType() == InningType::Bottom;
}

bool ConditionGameResult(int param) {
    const int lead = FinalLead();
    switch (param) {
        case 0: return lead > 0;
        case 1: return lead < 0;
        case 2: return lead == 0;
        default: return param > 2 && EndsTheSeries(param - 3, lead);
    }
}

bool ConditionScoreType(int param) {
    const Standing us = AfterThePlay();
    if (us.runs <= 0) return false;
    switch (param) {
        case 0: return true;
        case 1: return us.runs == us.ours && us.theirs == 0;
        case 2: return us.lead() == 0;
        case 3: return us.tookTheLead() && us.ours + us.theirs - us.runs > 2;
        case 4: return us.lead() < 0 && us.leadBefore() < -largeLead;
        case 5: return us.leadBefore() > largeLead;
        case 6: return us.tookItLate();
        default: return false;
    }
}

bool ConditionLoseScoreType(int param) {
    const Standing them = AfterThePlay().Reversed();
    if (them.runs <= 0) return false;
    switch (param) {
        case 0: return true;
        case 1: return them.runs == them.ours && them.theirs == 0;
        case 2: return them.lead() == 0;
        case 3: return them.tookTheLead() && them.ours + them.theirs + them.runs > 2;
        case 4: return them.lead() < 0 && them.leadBefore() < -largeLead;
        case 5: return them.leadBefore() > largeLead;
        case 6: return them.tookItLate();
        default: return false;
    }
}

bool ConditionScore(int param) {
    const GameInfo& game = Instance::gameInfo();
    return game.inningScore() != 0 && param == game.awayScore() * 100 + game.homeScore();
}
}  // namespace Match::CommentaryFunc

#include "service/neighbours/Career.h"

#include <map>

#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "service/matches/MatchRewardTBL.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/server/PassedTime.h"

namespace Service::Neighbours {
namespace {
const Schema neighbourhood("neighbourhood", {"CREATE TABLE neighbourhood (id INTEGER PRIMARY KEY CHECK (id = 1),"
                                             " since INTEGER NOT NULL)",
                                             // How far the clock was ahead, so below 0, before it came to that day.
                                             "ALTER TABLE neighbourhood ADD COLUMN ahead INTEGER NOT NULL DEFAULT 0"});

// The day on which they moved in. When the clock hasn't come to it, that one is wrong now or was then: they have lived
// here for the time that has really gone by. If it was then, so they have once the clock comes to it.
int MovedIn(Store& store) {
    const int today = Day::Today();
    for (auto [since, ahead] : store.Rows<int, int>("SELECT since, ahead FROM neighbourhood")) {
        const int now = std::min(DaysAhead(store), 0);
        if (today < since && now != ahead) store.Run("UPDATE neighbourhood SET ahead = ?", ahead = now);
        return std::min(since + std::max(now, ahead), today);
    }
    store.Run("INSERT INTO neighbourhood (id, since) VALUES (1, ?)", today);
    return today;
}

// As players are paid. Cups and seasons take matches of full length, and challenges bring none.
int64_t ExperienceFrom(auto playedIn) {
    constexpr int tieBreak = 0, quick = 4, fullLength = 9;
    constexpr std::pair<Mode, int> paid[]{
        {Mode::Computer, quick},  {Mode::Anybody, quick},        {Mode::Friend, quick},  {Mode::Season, fullLength},
        {Mode::Action, tieBreak}, {Mode::Highlight, fullLength}, {Mode::Cup, fullLength}};
    int64_t sum = 0;
    for (auto [mode, innings] : paid)
        if (auto pay = MatchRewardTBL::GetData(innings)) {
            const Tally played = playedIn(mode);
            sum += played.win * pay->winExp + played.draw * pay->drawExp + played.lose * pay->loseExp;
        }
    return sum;
}

int LeagueWith(float strength) {
    constexpr int weakest = 58, perLeague = 5, leagues = 6;
    return std::clamp((int(strength) - weakest) / perLeague + 1, 1, leagues);
}

int RankWith(const Tally& tally) {
    constexpr float worst = 0.35f, best = 0.65f;  // shares of games won
    constexpr int teams = 10;
    const float share = tally.games() ? float(tally.win) / float(tally.games()) : (worst + best) / 2;
    return teams - int(std::clamp((share - worst) / (best - worst), 0.0f, 1.0f) * float(teams - 1));
}
}  // namespace

const Career& Career::Of(Store& store, int account) {
    static std::map<std::pair<int, int>, Career> careers;
    const int moveIn = Week::At(DateTime{MovedIn(store) * TimeSpan::perDay}).number;
    const std::pair key(account, moveIn);
    auto known = careers.find(key);
    if (known == careers.end()) known = careers.emplace(key, Career(account, moveIn)).first;
    return known->second;
}

Career::Career(int account, int moveIn) : account(account), first(moveIn) {
    constexpr int longest = 52;  // weeks
    const int64_t wanted = NeighbourTBL::GetData(account)->exp;
    for (int64_t gained = 0; gained < wanted && moveIn - first < longest;) {
        --first;
        gained += ExperienceFrom([&](Mode mode) { return TallyOf(ResultsOf(account, mode, {first})); });
    }
    for (auto& sums : before) sums.resize(1);
}

// After so many years nothing is added, so that a clock gone wrong costs no time.
const Tally& Career::BeforeWeek(Mode mode, int number) const {
    constexpr int longest = 52 * 20;
    const auto weeks = size_t(std::clamp(number - first, 0, longest));
    auto& sums = before[size_t(mode)];
    while (sums.size() <= weeks) {
        const int week = first + int(sums.size()) - 1;
        Tally sum = sums.back();
        sums.push_back(sum += TallyOf(ResultsOf(account, mode, {week})));
    }
    return sums[weeks];
}

Tally Career::Until(Mode mode, DateTime moment) const {
    const Week week = Week::At(moment);
    Tally sum = BeforeWeek(mode, week.number);
    return week.number < first ? sum : sum += TallyOf(ResultsOf(account, mode, week));
}

int64_t Career::ExperienceAt(DateTime moment) const {
    return ExperienceFrom([&](Mode mode) { return Until(mode, moment); });
}

double Career::DaysUntil(DateTime moment) const {
    constexpr int week = 7;
    const Week now = Week::At(moment);
    return std::max(0.0, (now.number - first + now.progress) * week);
}

// That of his game with this number, from 1.
int Career::WeekOfSeasonGame(int game) const {
    const auto& sums = before[size_t(Mode::Season)];
    const auto after = std::ranges::partition_point(sums, [=](auto& sum) { return sum.games() < game; });
    return first + int(after - sums.begin()) - 1;
}

Tally Career::AfterSeasonGames(int games) const {
    const int week = WeekOfSeasonGame(games);
    Tally tally = BeforeWeek(Mode::Season, week);
    for (Result result : ResultsOf(account, Mode::Season, {week}))
        if (tally.games() < games) tally.Add(result);
    return tally;
}

// Each in the league that suited his club when the last one ended.
Career::Seasons Career::SeasonsUntil(DateTime moment) const {
    const Tally all = Until(Mode::Season, moment);
    Seasons seasons;
    for (Tally begin;;) {
        seasons.league = LeagueWith(AimOf(account, WeekOfSeasonGame(begin.games())));
        seasons.now = all - begin;
        seasons.rank = RankWith(seasons.now);
        const int rounds = SeasonSettingDifficultTBL::GetData(seasons.league)->gameCount;
        if (seasons.now.games() < rounds) return seasons;
        const Tally end = AfterSeasonGames(begin.games() + rounds);
        ++seasons.finished;
        seasons.titles += RankWith(end - begin) == 1;
        begin = end;
    }
}
}  // namespace Service::Neighbours

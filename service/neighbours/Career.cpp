#include "service/neighbours/Career.h"

#include <map>

#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "service/matches/MatchRewardTBL.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"

namespace Service::Neighbours {
namespace {
const Schema neighbourhood("neighbourhood", {"CREATE TABLE neighbourhood (id INTEGER PRIMARY KEY CHECK (id = 1),"
                                             " since INTEGER NOT NULL)"});

// The day on which they moved in.
int MovedIn(Store& store) {
    const int today = Day::Today();
    const auto since = store.Value<int>("SELECT since FROM neighbourhood");
    if (since && !Day::isFromWrongClock(*since)) return *since;
    store.Run("INSERT OR REPLACE INTO neighbourhood (id, since) VALUES (1, ?)", today);
    return today;
}

// As players are paid. Cups and seasons take matches of full length, and challenges bring none.
int64_t ExperienceFrom(const Tallies& played) {
    constexpr int tieBreak = 0, quick = 4, fullLength = 9, unpaid = -1;
    constexpr std::array<int, size_t(Mode::Max)> innings{quick,      quick,  quick,      fullLength, tieBreak,
                                                         fullLength, unpaid, fullLength, unpaid};
    int64_t sum = 0;
    for (size_t mode = 0; mode < played.size(); ++mode)
        if (auto pay = MatchRewardTBL::GetData(innings[mode]))
            sum += played[mode].win * pay->winExp + played[mode].draw * pay->drawExp + played[mode].lose * pay->loseExp;
    return sum;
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

Career::Career(int account, int moveIn) : account(account), first(moveIn), before(1) {
    constexpr int longest = 52;  // weeks
    const int64_t wanted = NeighbourTBL::GetData(account)->exp;
    for (int64_t gained = 0; gained < wanted && moveIn - first < longest;)
        gained += ExperienceFrom(PlayedIn(account, {--first}));
}

// After so many years nothing is added, so that a clock gone wrong costs no time.
const Tallies& Career::BeforeWeek(int number) const {
    constexpr int longest = 52 * 20;
    const auto weeks = size_t(std::clamp(number - first, 0, longest));
    while (before.size() <= weeks) {
        Tallies sums = before.back();
        before.push_back(sums += PlayedIn(account, {first + int(before.size()) - 1}));
    }
    return before[weeks];
}

Tallies Career::Until(DateTime moment) const {
    const Week week = Week::At(moment);
    Tallies sums = BeforeWeek(week.number);
    return week.number < first ? sums : sums += PlayedIn(account, week);
}

int64_t Career::ExperienceAt(DateTime moment) const { return ExperienceFrom(Until(moment)); }

double Career::DaysUntil(DateTime moment) const {
    constexpr int week = 7;
    const Week now = Week::At(moment);
    return std::max(0.0, (now.number - first + now.progress) * week);
}

int Career::league() const {
    constexpr int weakest = 58, perLeague = 5, leagues = 6;
    return std::clamp((NeighbourTBL::GetData(account)->strength - weakest) / perLeague + 1, 1, leagues);
}

Tally Career::AfterSeasonGames(int games) const {
    constexpr auto season = size_t(Mode::Season);
    const auto isPlayed = [=](const Tallies& sums) { return sums[season].games() <= games; };
    const auto next = std::ranges::partition_point(before, isPlayed);
    Tally tally = (next - 1)->at(season);
    for (Result result : ResultsOf(account, Mode::Season, {first + int(next - before.begin()) - 1}))
        if (tally.games() < games) tally.Add(result);
    return tally;
}

Career::Seasons Career::SeasonsUntil(DateTime moment) const {
    Seasons seasons{.league = league()};
    const int rounds = SeasonSettingDifficultTBL::GetData(seasons.league)->gameCount;
    const Tally all = Until(moment)[size_t(Mode::Season)];
    seasons.finished = all.games() / rounds;
    Tally begin;
    for (int season = 1; season <= seasons.finished; ++season) {
        const Tally end = AfterSeasonGames(season * rounds);
        seasons.titles += RankWith(end - begin) == 1;
        begin = end;
    }
    seasons.now = all - begin;
    seasons.rank = RankWith(seasons.now);
    return seasons;
}
}  // namespace Service::Neighbours

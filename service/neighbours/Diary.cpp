#include "service/neighbours/Diary.h"

#include <cmath>
#include <numbers>

#include "runtime/base/Random.h"
#include "service/challenge/Crowd.h"
#include "service/championship/QuietCup.h"
#include "service/neighbours/Lives.h"

namespace Service::Neighbours {
namespace {
// Of who has the weakest club, and of who has the strongest.
struct Zeal {
    std::array<float, 2> matchesAWeek, winRate;
};
constexpr std::array<Zeal, size_t(Mode::Challenge)> zeals{{
    {{1, 2}, {0.5f, 0.7f}},          // against the computer
    {{0.3f, 0.8f}, {0.45f, 0.65f}},  // anybody
    {{0.2f, 0.5f}, {0.45f, 0.6f}},   // friends
    {{2, 5}, {0.47f, 0.62f}},        // in the season
    {{2, 20}, {0.48f, 0.85f}},       // on the action ladder
    {{2, 20}, {0.48f, 0.85f}},       // on the highlight ladder
}};

// In points of strength. On each ladder he has his good weeks and others.
float FormOf(int account, Mode mode, int week) {
    constexpr float quick = 7, slow = 17, swing = 1.5f;
    if (mode != Mode::Action && mode != Mode::Highlight) return 0;
    Random luck(uint64_t(account) * 8 + uint64_t(mode), "neighbours' form");
    auto wave = [&](float weeks) {
        return swing * std::sin(2 * std::numbers::pi_v<float> * (float(week) / weeks + luck.Value()));
    };
    return wave(quick) + wave(slow);
}

// From 0 to 1. A strong club takes more of his time, and wins more.
float AmbitionWith(float strength) {
    constexpr float middle = 68.5f, step = 4;
    return 1 / (1 + std::exp((middle - strength) / step));
}

std::vector<Result> AgainstRankers(int account, Week week) {
    constexpr int days = 7;
    const int monday = int(Week::BeginOf(week.number).ticks / TimeSpan::perDay);
    std::vector<Result> results;
    for (int day = 0; day < days; ++day)
        for (auto& match : Challenge::MatchesOf(account, monday + day, week.progress * days - day))
            results.push_back(match.isWon ? Result::Won : Result::Lost);
    return results;
}

// The champion has lost none. It ends with the week.
std::vector<Result> InCup(int account, Week week) {
    if (week.progress < 1) return {};
    const auto own = Cups::QuietCup::Of(int(Week::BeginOf(week.number).ticks / Week::ticks)).Find(account);
    if (!own) return {};
    std::vector<Result> results(size_t(std::min(own->reached, Cups::QuietCup::rounds)), Result::Won);
    if (own->reached && own->reached <= Cups::QuietCup::rounds) results.back() = Result::Lost;
    return results;
}

std::vector<Result> Play(int account, Mode mode, Week week) {
    constexpr float idle = 0.7f, eager = 1.3f, draws = 0.03f;
    const Zeal& zeal = zeals[size_t(mode)];
    Random luck(uint64_t(account) << 32 | uint64_t(uint32_t(week.number)) << 4 | uint64_t(mode), "neighbours' matches");
    const float ambition = AmbitionWith(AimOf(account, week.number) + FormOf(account, mode, week.number));
    const float usual = std::lerp(zeal.matchesAWeek[0], zeal.matchesAWeek[1], ambition);
    const int games = int(usual * luck.Float(idle, eager) + luck.Value());
    const float winRate = std::lerp(zeal.winRate[0], zeal.winRate[1], ambition);
    const double early = luck.Float(0, 0.99f);  // in a week some begin at once, others later
    std::vector<Result> results(size_t(games * week.progress + early));
    for (Result& result : results)
        result = luck.Chance(draws) ? Result::Drawn : luck.Chance(winRate) ? Result::Won : Result::Lost;
    return results;
}
}  // namespace

void Tally::Add(Result result) { ++(result == Result::Won ? win : result == Result::Drawn ? draw : lose); }

Tally& Tally::operator+=(const Tally& more) {
    win += more.win;
    draw += more.draw;
    lose += more.lose;
    return *this;
}

Tally Tally::operator-(const Tally& before) const { return {win - before.win, draw - before.draw, lose - before.lose}; }

DateTime Week::BeginOf(int number) {
    static const DateTime first = DateTime::Of(2024, 1, 1);
    return first + TimeSpan{number * ticks};
}

Week Week::At(DateTime moment) {
    const int64_t since = std::max<int64_t>(0, (moment - BeginOf(0)).ticks);
    return {int(since / ticks), double(since % ticks) / double(ticks)};
}

Tally TallyOf(const std::vector<Result>& results) {
    Tally tally;
    for (Result result : results) tally.Add(result);
    return tally;
}

std::vector<Result> ResultsOf(int account, Mode mode, Week week) {
    switch (mode) {
        case Mode::Challenge: return AgainstRankers(account, week);
        case Mode::Cup: return InCup(account, week);
        case Mode::AsRanker: return {};  // the store knows who is one
        default: return Play(account, mode, week);
    }
}
}  // namespace Service::Neighbours

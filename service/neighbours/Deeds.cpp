#include "service/neighbours/Deeds.h"

#include <cmath>
#include <numbers>

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "runtime/base/Random.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/NeighbourTBL.h"

namespace Service::Neighbours {
namespace {
const Schema neighbourhood("neighbourhood", {"CREATE TABLE neighbourhood (id INTEGER PRIMARY KEY CHECK (id = 1),"
                                             " since INTEGER NOT NULL)"});

double DaysUntil(int account, int day) {
    constexpr float latest = 20, earliest = 130, expOfAMatch = 40;
    const float before = float(NeighbourTBL::GetData(account)->exp) / expOfAMatch / MatchesADay(account);
    return std::max(0.0f, float(day) + std::clamp(before, latest, earliest));
}

// He has weeks in which he plays more, and others.
double MatchesUntil(int account, int day) {
    constexpr double wave = 97, swing = 0.6;  // days; by which part his pace changes
    Random luck(uint64_t(account), "neighbours' zeal");
    const double played = DaysUntil(account, day);
    const double turn = 2 * std::numbers::pi / wave, begin = luck.Value() * wave;
    return MatchesADay(account) *
           (played + swing / turn * (std::sin((played + begin) * turn) - std::sin(begin * turn)));
}

// Everybody likes some things more than others.
float LikingFor(int account, MissionType type) {
    return Random(uint64_t(account) << 8 | uint64_t(type), "neighbours' likings").Float(0.6f, 1.5f);
}
}  // namespace

int DayHere(Session& player) {
    auto& store = player.store();
    const int today = Day::Today();
    store.Run("INSERT OR IGNORE INTO neighbourhood (id, since) VALUES (1, ?)", today);
    const int since = *store.Value<int>("SELECT since FROM neighbourhood");
    if (Day::isFromWrongClock(since)) store.Run("UPDATE neighbourhood SET since = ?", today);
    return std::max(0, today - since);
}

int Deeds::Of(MissionType type, int value) const {
    if (type == MissionType::Login) {
        const double comes = LikingFor(account, type) * 0.65;  // so many days of one
        return int(DaysUntil(account, end) * comes) - int(DaysUntil(account, first) * comes);
    }
    constexpr double matches = 1000;  // for which the table tells them
    for (auto& deed : NeighbourDeedTBL::GetDatas(int(type))) {
        if (deed.value != value) continue;
        const double ofAMatch = deed.times / matches * LikingFor(account, type);
        return int(MatchesUntil(account, end) * ofAMatch) - int(MatchesUntil(account, first) * ofAMatch);
    }
    return 0;
}

Net::PlayCounters Deeds::Counters(Share share, bool isPitcher) const {
    auto until = [&](float part) { return isPitcher ? PitcherCounters(part) : BatterCounters(part); };
    auto counters = until(share.to);
    for (size_t counter = 0; int before : until(share.from)) {
        counters[counter] = std::max(0, counters[counter] - before);
        ++counter;
    }
    return counters;
}

Net::PlayCounters Deeds::PitcherCounters(float share) const {
    using enum PitcherRecordType;
    constexpr float outs = 27, hits = 8.6f, homeruns = 0.95f, earnedRuns = 4.2f, balls = 3.1f, batters = 38;
    const float games = float(Of(MissionType::PlayMatch)) * share, wins = float(Of(MissionType::WinMatch)) * share;
    const float lucky = games / std::max(1.0f, 2 * wins);  // who wins more has given away less
    Net::PlayCounters counters{};
    auto note = [&](auto counter, float count) { counters[size_t(counter)] = int(count); };
    note(Game, games), note(Outs, outs * games), note(Win, wins), note(Lose, games - wins);
    note(OpponentBat, batters * games), note(PHit, hits * lucky * games), note(PHomerun, homeruns * lucky * games);
    note(ER, earnedRuns * lucky * games), note(Balls, balls * games);
    note(PStrikeOut, float(Of(MissionType::StrikeOut)) * share);
    return counters;
}

Net::PlayCounters Deeds::BatterCounters(float share) const {
    using enum BatterRecordType;
    constexpr float batters = 38, doubles = 0.2f, triples = 0.02f, balls = 3.1f, strikeOuts = 7.5f;
    const float games = float(Of(MissionType::PlayMatch)) * share, hits = float(Of(MissionType::Hit)) * share;
    const float runs = float(Of(MissionType::Run)) * share, stolen = float(Of(MissionType::StolenBase)) * share;
    Net::PlayCounters counters{};
    auto note = [&](auto counter, float count) { return counters[size_t(counter)] = int(count); };
    const int longer = note(Homerun, float(Of(MissionType::HomeRun)) * share) + note(Hit2, hits * doubles) +
                       note(Hit3, hits * triples);
    note(Game, games), note(Bat, batters * games), note(Hit1, float(int(hits) - longer));
    note(Runs, runs), note(RBI, runs * 0.95f), note(Balls, balls * games), note(StrikeOut, strikeOuts * games);
    note(StealTry, stolen * 1.4f), note(StealSuccess, stolen);
    return counters;
}
}  // namespace Service::Neighbours

#include "service/neighbours/Deeds.h"

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "runtime/base/Random.h"
#include "service/challenge/Crowd.h"
#include "service/challenge/Rankers.h"
#include "service/championship/GrandCup.h"
#include "service/championship/QuietCup.h"
#include "service/ladder/History.h"
#include "service/neighbours/Meetings.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"

namespace Service::Neighbours {
namespace {
using Met = std::map<int, Tallies>;

void AddLadders(Session& player, DateTime moment, Met& met) {
    for (auto [ladder, mode] :
         {std::pair(Ladder::LadderType::Action, Mode::Action), {Ladder::LadderType::Highlight, Mode::Highlight}})
        for (auto& [account, all] : Ladder::History::MetNeighbours(player, ladder, moment))
            met[account][size_t(mode)] += {all.win, all.draw, all.lose};
}

// What players have won there, he has lost.
void AddQuickMatches(Session& player, DateTime moment, Met& met) {
    for (auto [account, kind, win, draw, lose] : player.store().Rows<int, size_t, int, int, int>(
             "SELECT neighbour.id, opponent, sum(hasLeft OR ownScore < otherScore),"
             " sum(NOT hasLeft AND ownScore = otherScore), sum(NOT hasLeft AND ownScore > otherScore)"
             " FROM quickMatchGame JOIN account AS neighbour ON neighbour.name = opponentName"
             " WHERE opponent > 0 AND neighbour.id > ? AND played <= ? GROUP BY neighbour.id, opponent",
             firstAccount, moment.toOle()))
        met[account][size_t(quickPlay.at(kind))] += {win, draw, lose};
}

// When a player joins the greatest cup of a week, neighbours don't play it alone.
void TakeBackQuietCups(Session& player, DateTime moment, Met& met) {
    for (int number : Cups::GrandCup::WeeksWithPlayers(player.store())) {
        const DateTime begin{number * Week::ticks}, end{begin.ticks + Week::ticks};
        if (end > moment) continue;
        for (auto& entrant : Cups::QuietCup::Of(number).entrants) {
            Tally& cups = met[entrant.account][size_t(Mode::Cup)];
            cups = cups - TallyOf(ResultsOf(entrant.account, Mode::Cup, {Week::At(begin).number}));
        }
    }
}

// The others play his team, and he plays nobody.
struct RankersDay {
    RankersDay(const Challenge::DayOfNeighbour& ranker, double gone) {
        for (auto& who : NeighbourTBL::GetDatas())
            for (auto& match : Challenge::MatchesOf(who.accountID, ranker.day, gone))
                (who.accountID == ranker.account ? missed : won).Add(match.isWon ? Result::Won : Result::Lost);
    }
    static RankersDay Of(const Challenge::DayOfNeighbour& ranker, double gone) {
        static std::map<std::pair<int, int>, RankersDay> over;
        if (gone < 1) return {ranker, gone};
        const std::pair key(ranker.day, ranker.account);
        auto known = over.find(key);
        if (known == over.end()) known = over.emplace(key, RankersDay(ranker, gone)).first;
        return known->second;
    }

    Tally won, missed;  // by his challengers, and what he would have played himself
};

void AddRankers(Session& player, DateTime moment, Met& met) {
    for (auto& ranker : Challenge::DaysOfNeighbours(player.store())) {
        const double gone = (moment - DateTime{ranker.day * TimeSpan::perDay}).totalDays();
        if (gone <= 0) continue;
        const auto day = RankersDay::Of(ranker, gone);
        Tallies& his = met[ranker.account];
        his[size_t(Mode::AsRanker)] += day.won.OfOpponent();
        his[size_t(Mode::Challenge)] = his[size_t(Mode::Challenge)] - day.missed;
    }
}

// What follows from no date: it depends on players.
Met MetPlayers(Session& player, DateTime moment) {
    Met met = Meetings::Until(player.store(), moment);
    AddLadders(player, moment, met);
    AddQuickMatches(player, moment, met);
    TakeBackQuietCups(player, moment, met);
    AddRankers(player, moment, met);
    return met;
}

// Everybody likes some things more than others.
float LikingFor(int account, MissionType type) {
    return Random(uint64_t(account) << 8 | uint64_t(type), "neighbours' likings").Float(0.6f, 1.5f);
}

const Modes& MatchesOf(MissionMatchKind kind) {
    static const Modes all = [] {
        Modes modes = quickPlay;
        modes.insert(modes.end(), clubPlay.begin(), clubPlay.end());
        return modes;
    }();
    return kind == MissionMatchKind::Quick ? quickPlay : kind == MissionMatchKind::Club ? clubPlay : all;
}

// On both ladders without a value.
Modes LaddersOf(int value) {
    if (value == +Ladder::LadderType::Action) return {Mode::Action};
    if (value == +Ladder::LadderType::Highlight) return {Mode::Highlight};
    return {Mode::Action, Mode::Highlight};
}
}  // namespace

Deeds::Deeds(Session& player, DateTime from, DateTime until)
    : player(player), from(from), until(until), metBefore(MetPlayers(player, from)), met(MetPlayers(player, until)) {}

Deeds::Past& Deeds::PastOf(int account) const {
    const auto known = pasts.find(account);
    if (known != pasts.end()) return known->second;
    return pasts.emplace(account, Past{Career::Of(player.store(), account)}).first->second;
}

const Deeds::Sums& Deeds::SumsOf(int account, Mode mode) const {
    Past& past = PastOf(account);
    auto& sums = past.modes[size_t(mode)];
    if (sums) return *sums;
    auto sumUntil = [&](DateTime moment, const Met& withPlayers) {
        Tally sum = past.career.Until(mode, moment);
        const auto found = withPlayers.find(account);
        return found == withPlayers.end() ? sum : sum += found->second[size_t(mode)];
    };
    return sums.emplace(sumUntil(from, metBefore), sumUntil(until, met));
}

// Each way to play is rounded by itself: so parts add up here, too.
int Deeds::Count(int account, const Modes& modes, float ofAWin, float ofAnother) const {
    auto count = [&](const Tally& tally) {
        return int(float(tally.win) * ofAWin + float(tally.draw + tally.lose) * ofAnother);
    };
    int sum = 0;
    for (Mode mode : modes) sum += count(SumsOf(account, mode).after) - count(SumsOf(account, mode).before);
    return sum;
}

int Deeds::Usual(int account, const Modes& modes, MissionType type) const {
    constexpr float matches = 1000;  // for which the table tells it
    const auto deed = NeighbourDeedTBL::GetData(int(type));
    if (!deed) return 0;
    const float ofAMatch = float(deed->times) / matches * LikingFor(account, type);
    return Count(account, modes, ofAMatch, ofAMatch);
}

int Deeds::Since(int account, auto countUntil) const {
    const Career& career = PastOf(account).career;
    return countUntil(career, until) - countUntil(career, from);
}

Tally Deeds::Played(int account, Mode mode) const {
    const Sums& sums = SumsOf(account, mode);
    return sums.after - sums.before;
}

int Deeds::Of(int account, MissionType type, int value) const {
    const Modes& matches = MatchesOf(MissionMatchKind(value));
    switch (type) {
        case MissionType::PlayMatch: return Count(account, matches, 1, 1);
        case MissionType::WinMatch: return Count(account, matches, 1, 0);
        case MissionType::WinOnLadder: return Count(account, LaddersOf(value), 1, 0);
        case MissionType::PlayInCup: return Count(account, {Mode::Cup}, 1, 1);
        case MissionType::WinInCup: return Count(account, {Mode::Cup}, 1, 0);
        case MissionType::ChallengeRanker: return Count(account, {Mode::Challenge}, 1, 1);
        case MissionType::FinishPennantRace:
            return Since(account, [](auto& career, DateTime day) { return career.SeasonsUntil(day).finished; });
        case MissionType::WinTitle:
            return Since(account, [](auto& career, DateTime day) { return career.SeasonsUntil(day).titles; });
        case MissionType::Login: {
            const double comes = LikingFor(account, type) * 0.65;  // so many days of one
            return Since(account, [=](auto& career, DateTime day) { return int(career.DaysUntil(day) * comes); });
        }
        default: return Usual(account, MatchesOf(MissionMatchKind::Any), type);
    }
}

Net::PlayCounters Deeds::Pitching(int account, const Modes& modes) const {
    using enum PitcherRecordType;
    Net::PlayCounters counters{};
    auto note = [&](auto counter, float ofAWin, float ofAnother) {
        counters[size_t(counter)] = Count(account, modes, ofAWin, ofAnother);
    };
    note(Game, 1, 1), note(Win, 1, 0), note(Outs, 27, 27), note(OpponentBat, 37, 39);
    note(PHit, 7.4f, 10), note(PHomerun, 0.7f, 1.2f), note(ER, 2.9f, 5.7f), note(Balls, 2.8f, 3.4f);
    for (Mode mode : modes) counters[size_t(Lose)] += Played(account, mode).lose;
    counters[size_t(PStrikeOut)] = Usual(account, modes, MissionType::StrikeOut);
    return counters;
}

Net::PlayCounters Deeds::Batting(int account, const Modes& modes) const {
    using enum BatterRecordType;
    constexpr float doubles = 0.2f, triples = 0.02f, battedIn = 0.95f, tries = 1.4f;
    const auto hits = float(Usual(account, modes, MissionType::Hit));
    const int homeruns = Usual(account, modes, MissionType::HomeRun), runs = Usual(account, modes, MissionType::Run);
    const int stolen = Usual(account, modes, MissionType::StolenBase);
    Net::PlayCounters counters{};
    auto note = [&](auto counter, int count) { counters[size_t(counter)] = count; };
    auto noteOfAMatch = [&](auto counter, float times) { note(counter, Count(account, modes, times, times)); };
    noteOfAMatch(Game, 1), noteOfAMatch(Bat, 38), noteOfAMatch(Balls, 3.1f), noteOfAMatch(StrikeOut, 7.5f);
    note(Homerun, homeruns), note(Hit2, int(hits * doubles)), note(Hit3, int(hits * triples));
    note(Hit1, int(hits) - homeruns - int(hits * doubles) - int(hits * triples));
    note(Runs, runs), note(RBI, int(float(runs) * battedIn));
    note(StealTry, int(float(stolen) * tries)), note(StealSuccess, stolen);
    return counters;
}
}  // namespace Service::Neighbours

#include "service/championship/Progress.h"

#include <cmath>

#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "runtime/base/Random.h"
#include "service/championship/Describe.h"
#include "service/championship/Guests.h"
#include "service/championship/Hall.h"
#include "service/championship/MatchRoom.h"
#include "service/championship/Official.h"
#include "service/championship/Prizes.h"
#include "service/championship/TryoutMatch.h"
#include "service/club/Club.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/Meetings.h"
#include "service/neighbours/Neighbours.h"
#include "service/neighbours/Purses.h"
#include "service/server/Day.h"

namespace Service::Cups {
namespace {
using enum ChampionshipDefineData;
constexpr int secondsOfInventedMatches = 20, secondsToFinish = 15;

bool SkipsTheRest(const Cup& cup) {
    return ChampionshipDefineTBL::GetData(cup.officialID ? IntervalTimeSkipOfficial : ChampionshipIntervalTimeSkip) > 0;
}
}  // namespace

template <class Event>
void Progress::Tell(const Event& event) {
    server.The<Hall>().Tell(cup, event);
}

void Progress::CatchUp(Server& server, Cup& cup, int64_t now) {
    while (cup.state != ChampState::End && cup.deadline <= now) Progress(server, cup, cup.deadline).OnDeadline();
    cup.Save(server.store);
}

void Progress::OnDeadline() {
    switch (cup.state) {
        case ChampState::Wait: return cup.officialID ? Official::BeginTryout(server, cup, when) : Start();
        case ChampState::Tryout:
            if (!Official::EndTryout(server, cup, when)) cup.deadline = when + secondsToFinish;
            return;
        case ChampState::TryoutReward: return Start();
        case ChampState::Tournament: return EndRound();
        case ChampState::Reward: return Close();
        default: throw Error("that championship has no next step");
    }
}

// People need their time to get ready for each other.
void Progress::StartSoon() {
    constexpr int64_t secondsForOne = 10;
    cup.deadline = when + (cup.people() > 1 ? SecondsToStart() : secondsForOne);
    Tell(Net::E_CHAMP_STARTTIME_REDUCTION{SecondsLeft(cup)});
}

void Progress::Start() {
    if (!cup.officialID) {
        Guests::Arrive(server, cup, when - SecondsToStart());
        if (!cup.people()) Guests::Add(server, cup, when);  // into the place that was kept for one
        if (int(cup.members.size()) < cup.size()->entryMin) return Cancel();
        if (!cup.people() && !Guests::MayPlayAlone(server.store)) return Cancel();
        NoteFees(server.store, cup);
        DrawLots();
    }
    constexpr int fewest = 2;
    const int entrants = int(std::ranges::count_if(cup.members, &Member::seed));
    if (entrants < fewest) return Cancel();
    const int entryTID = SizeFor(entrants);
    const int smaller = entryTID == cup.entryTID ? 0 : entryTID;
    cup.entryTID = entryTID;
    cup.bracket = Bracket::Draw(entrants, cup.size()->maxRound);
    cup.state = ChampState::Tournament;
    BeginRound(1);
    Tell(Net::E_CHAMP_TOURNAMENT_START{cup.round, SecondsLeft(cup), uint8_t(cup.state), smaller, SeedsOf(cup),
                                       MatchesOf(server, cup), ToDate(when)});
    Hurry();
}

void Progress::DrawLots() {
    std::vector<int> seeds;
    for (int seed = 1; seed <= int(cup.members.size()); ++seed) seeds.push_back(seed);
    Random(uint64_t(cup.id), "lots").Shuffle(seeds);
    for (size_t i = 0; i < seeds.size(); ++i) cup.members[i].seed = seeds[i];
}

void Progress::BeginRound(int round) {
    cup.round = round;
    cup.began.push_back(when);
    cup.deadline = when + cup.length()->intervalTime * secondsOfAMinute;
    for (auto& member : cup.members) member.isReady = false;
}

bool Progress::IsPerson(int seed) {
    const Member* member = cup.WithSeed(seed);
    return member && !Neighbours::isOne(member->account);
}

// Nobody waits long for matches that no person plays. Where there is none at all, they take as long as matches do.
void Progress::Hurry() {
    constexpr int matchesOfARound = 5;  // one after the other
    const auto open = cup.bracket.OpenIn(cup.round);
    const bool isAwaited = !std::ranges::all_of(open, [&](Pairing* match) { return cup.IsAmongNeighbours(*match); });
    const int64_t end = when + (cup.people() ? secondsOfInventedMatches
                                             : cup.length()->intervalTime * secondsOfAMinute / matchesOfARound);
    if (isAwaited || !SkipsTheRest(cup) || cup.deadline <= end) return;
    cup.deadline = end;
    Tell(Net::E_CHAMP_STARTTIME_REDUCTION{SecondsLeft(cup)});
}

void Progress::Decide(Pairing& match, const Outcome& outcome) {
    cup.bracket.Decide(match, outcome);
    TellResult(match);
    PayPlace(match.winSeedNo == match.topSeedNo ? match.botSeedNo : match.topSeedNo);
    if (cup.bracket.isOver()) PayPlace(match.winSeedNo);
}

void Progress::TellResult(const Pairing& match) {
    const int loser = match.winSeedNo == match.topSeedNo ? match.botSeedNo : match.topSeedNo;
    Tell(Net::E_CHAMP_MATCH_RESULT{match.roundNo, match.matchNo, match.winSeedNo, loser, match.drawType, match.topScore,
                                   match.botScore, match.topRecord, match.botRecord, match.roundNo + 1,
                                   (match.matchNo + 1) / 2, uint8_t(match.matchNo % 2 == 0)});
}

void Progress::PayPlace(int seed) {
    Member& member = *cup.WithSeed(seed);
    const Prize prize = PrizeOf(cup, cup.bracket.RankOf(seed));
    if (!IsPerson(seed)) return Neighbours::Purses::NoteCup(server.store, member.account, prize.count, when);
    if (!prize.count) return;
    if (cup.officialID && !cup.week && !Official::TakePrize(server.store, member.account)) return;
    member.prize = prize.count;
    Pay(server, member.account, prize);
}

void Progress::GoOn() {
    if (!cup.bracket.OpenIn(cup.round).empty()) return Hurry();
    if (cup.bracket.isOver()) return Finish();
    if (!SkipsTheRest(cup) && when < cup.deadline) return;
    BeginRound(cup.round + 1);
    Tell(Net::E_CHAMP_TOURNAMENT_UPDATE{cup.round, SecondsLeft(cup), SeedsOf(cup), MatchesOf(server, cup),
                                        ToDate(when)});
    Hurry();
}

// A match that is still played may end.
void Progress::EndRound() {
    bool isPlayed = false;
    for (Pairing* match : cup.bracket.OpenIn(cup.round)) {
        if (BracketMatch::IsPlayed(server, cup, *match)) {
            isPlayed = true;
            continue;
        }
        BracketMatch::Close(server, cup, *match);
        Decide(*match, WithoutAMatch(*match));
    }
    if (isPlayed)
        cup.deadline = when + secondsToFinish;
    else
        GoOn();
}

// They end one after the other, within the first half of a round.
void Progress::EndNeighboursMatches() {
    constexpr float shortest = 0.15f, longest = 0.5f;  // of the round's time
    const auto round = float(cup.length()->intervalTime * secondsOfAMinute);
    bool isNews = false;
    for (Pairing* match : cup.bracket.OpenIn(cup.round)) {
        if (!cup.IsAmongNeighbours(*match)) continue;
        Random luck(uint64_t(cup.id) << 32 | uint64_t(match->roundNo) << 16 | uint64_t(match->matchNo), "long matches");
        if (when < cup.began.back() + int64_t(round * luck.Float(shortest, longest))) continue;
        Decide(*match, WithoutAMatch(*match));
        isNews = true;
    }
    if (!isNews) return;
    GoOn();
    cup.Save(server.store);
}

// Each neighbour who meets a person, some seconds after the round has begun.
void Progress::TellWhoIsReady(int64_t since) {
    for (auto& member : cup.members)
        if (const int64_t ready = ReadyAt(cup, member); ready > since && ready <= when)
            Tell(Net::E_CHAMP_CHANGE_READY_STATE{int(member.account), true});
}

// Invented people are always ready. Of two who aren't, or who both are, chance decides.
Outcome Progress::WithoutAMatch(const Pairing& match) {
    auto isThere = [&](int seed) { return !IsPerson(seed) || cup.WithSeed(seed)->isReady; };
    const bool isTopThere = isThere(match.topSeedNo);
    return isTopThere == isThere(match.botSeedNo) ? Invented(uint64_t(cup.id), match, EdgeOf(match))
                                                  : Forfeit(isTopThere);
}

// Teams of the league are all as good.
int Progress::EdgeOf(const Pairing& match) {
    if (cup.teams()->rosterType != ::Championship::RosterType::MyClubTeam) return 0;
    const int64_t top = cup.WithSeed(match.topSeedNo)->account, bottom = cup.WithSeed(match.botSeedNo)->account;
    int edge = 0;
    if (cup.IsAmongNeighbours(match))
        edge = Neighbours::StrengthOf(int(top), when) - Neighbours::StrengthOf(int(bottom), when);
    else
        server.As(top, [&](Session& his) { edge = Club::Overall(his, top) - Club::Overall(his, bottom); });
    constexpr double wholeMatch = 9;
    return int(edge * std::sqrt(cup.length()->inning / wholeMatch));  // in a single inning anybody may win
}

// What neighbours have played in the bracket is in their past.
void Progress::NoteNeighbours() {
    for (auto& match : cup.bracket.matches) {
        const Member *top = cup.WithSeed(match.topSeedNo), *bottom = cup.WithSeed(match.botSeedNo);
        if (!top || !bottom) continue;  // nobody has met him there
        for (auto* member : {top, bottom}) {
            const bool hasWon = member->seed == match.winSeedNo;
            Neighbours::Meetings::Note(server.store, member->account, Neighbours::Mode::Cup, {hasWon, 0, !hasWon},
                                       when);
        }
    }
}

void Progress::Finish() {
    NoteNeighbours();
    cup.state = ChampState::Reward;
    cup.deadline = when + ChampionshipDefineTBL::GetData(cup.officialID ? ResultTime_Official : ResultTime_Custom) *
                              secondsOfAMinute;
    for (auto& member : cup.members) member.isGone |= Neighbours::isOne(member.account);
    Tell(Net::E_CHAMP_TOURNAMENT_END());
    if (!cup.people()) return Close();
    if (!cup.officialID) return;
    Official::NoteChampion(server.store, cup, when);
    for (auto& member : cup.members) Official::NoteStanding(server.store, cup, member, when);
}

// Who hasn't asked how it ended is told when he is back.
void Progress::Close() {
    cup.state = ChampState::End;
    if (std::ranges::all_of(cup.members, &Member::isGone)) cup.Delete(server.store);
}

void Progress::Cancel() {
    for (auto& member : cup.members) GiveFeeBack(server, member.account, cup);
    Tell(Net::E_CHAMP_CANCEL());
    cup.Delete(server.store);
}

void Calendar::EverySecond() {
    server.Transact([&] { lastLook += Cup::FollowClock(server.store); });
    const int64_t now = Day::UnixNow();
    for (bool isNews = true; isNews;) {
        isNews = false;
        for (int id : Cup::Due(server.store, now)) {
            if (server.Transact([&] { Pass(id); }))
                isNews = true;
            else  // it holds up no other, and is tried again
                server.Transact([&] { Cup::Postpone(server.store, id, now + secondsOfAMinute); });
        }
    }
    for (int id : Cup::Recruiting(server.store)) server.Transact([&] { Recruit(id, now); });
    for (int id : Cup::Watched(server.store, ChampState::Tournament)) server.Transact([&] { Play(id, now); });
    for (auto state : {ChampState::Tryout, ChampState::TryoutReward})
        for (int id : Cup::Watched(server.store, state)) server.Transact([&] { TryOut(id, now); });
    lastLook = now;
}

// A neighbour who sees that a person has taken the last place of his cup.
static bool HasWaitedLongEnough(const Cup& cup, int64_t now) {
    constexpr int64_t secondsToNotice = 8;
    return Neighbours::isOne(cup.host) && cup.people() && cup.isFull() && cup.isOpen(now) &&
           now - std::ranges::max(cup.members, {}, &Member::joined).joined >= secondsToNotice;
}

void Calendar::Recruit(int id, int64_t now) {
    Cup cup = Cup::Find(server.store, id).value();
    Guests::Arrive(server, cup, std::min(now, cup.deadline - SecondsToStart()));
    if (!HasWaitedLongEnough(cup, now)) return;
    Progress(server, cup, now).StartSoon();
    cup.Save(server.store);
}

void Calendar::Play(int id, int64_t now) {
    Cup cup = Cup::Find(server.store, id).value();
    Progress progress(server, cup, now);
    progress.TellWhoIsReady(lastLook);
    progress.EndNeighboursMatches();
}

void Calendar::TryOut(int id, int64_t now) {
    Cup cup = Cup::Find(server.store, id).value();
    bool isNews = cup.state == ChampState::Tryout && TryoutMatch::GiveUpCutOff(server, cup);
    isNews |= cup.state == ChampState::Tryout && Official::PlayAmongNeighbours(cup, now);
    const bool isOver = Official::IsNobodyAwaited(server, cup);
    if (isOver) Progress(server, cup, now).OnDeadline();
    if (isNews || isOver) cup.Save(server.store);
}

void Calendar::Pass(int id) {
    Cup cup = Cup::Find(server.store, id).value();
    Progress(server, cup, cup.deadline).OnDeadline();
    cup.Save(server.store);
}
}  // namespace Service::Cups

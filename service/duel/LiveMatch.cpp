#include "service/duel/LiveMatch.h"

#include "facts/match/FlowTables.h"
#include "match/rules/tables/GameDelayPolicyTBL.h"
#include "service/matches/Possible.h"

namespace Service::Duel {
LiveMatch::LiveMatch(Server& server, const Rules& rules, const BothSides<Squad>& squads, Book bookMatch)
    : book(rules, squads), server(server), began(server.playSeconds()), bookMatch(std::move(bookMatch)) {
    for (Side side : {away, home}) {
        seats[side].pausesLeft = int(IngameCommonTBL::GetData(IngameCommonData::VsUser_SubstituteCount));
        seats[side].isNeighbours = squads[side].isNeighbours;
    }
    Begin(MatchStatus::Load);
}

void LiveMatch::Begin(MatchStatus next) {
    step = next;
    stepBegan = server.seconds();
    firstTold = 0;
    for (Seat& seat : seats) {
        // Who has ended a turn by himself doesn't do it twice.
        const bool isTurnOver = (next == MatchStatus::Score || next == MatchStatus::TurnEnd) &&
                                seat.told.test(size_t(+MatchStatus::TurnEndComplete));
        seat.told.reset();
        seat.words = 0;
        seat.told.set(size_t(+MatchStatus::TurnEndComplete), isTurnOver);
    }
}

void LiveMatch::OnMatchStatus(Side side, MatchStatus status) {
    Seat& seat = seats[side];
    if (size_t(+status) >= seat.told.size()) return;
    if (status == MatchStatus::Exit && isBooked && !seat.hasExited) {
        seat.hasExited = true;
        return Tell(side, book.Result());
    }
    if (!firstTold && EndsOf(step).test(size_t(+status))) firstTold = server.seconds();
    seat.told.set(size_t(+status));
    Progress();
}

// What a game tells once it has done its part of a step. None for those that end otherwise.
LiveMatch::Statuses LiveMatch::EndsOf(MatchStatus step) {
    using enum MatchStatus;
    auto any = [](auto... status) { return Statuses((... | (1ull << +status))); };
    switch (step) {
        case Ready: return any(Ready);
        case Start: return any(Start);
        case Intro: return any(IntroComplete);
        // One whose substitution was refused tells that it is over.
        case BatterAdmission: return any(BatterAdmissionComplete, ChangePlayerComplete);
        case InPlay: return any(InPlayEnd, TurnEndComplete);
        case Score: return any(ScoreComplete);
        case TurnEnd: return any(TurnEndComplete);
        case ChangePlayerComplete: return any(ChangePlayerComplete);
        case ChangeInning: return any(ChangeInningComplete);
        default: return {};
    }
}

// All who play; while nobody does, the one game that decides.
bool LiveMatch::HaveTold(const Statuses& anyOf) const {
    auto hasTold = [&](const Seat& seat) { return (seat.told & anyOf).any(); };
    if (!seats[home].isPlaying() && !seats[away].isPlaying()) return hasTold(seats[MainGame()]);
    return std::ranges::all_of(seats, [&](const Seat& seat) { return !seat.isPlaying() || hasTold(seat); });
}

// Goes on when the games have done what the step asks of them.
void LiveMatch::Progress() {
    using enum MatchStatus;
    if (isResting) return;
    if (step == Load) return BeginWhenLoaded();
    if (step == Prepare2Throw) return pitch && runnerPlans ? ThrowPitch() : void();
    if (!HaveTold(EndsOf(step))) return;
    switch (step) {
        case Ready: return IsSomebodyLoading() ? void() : TellStart();
        case Start: return Tell(Intro);
        case Intro:
        case ChangeInning: return AdmitBatter();
        case BatterAdmission:
        case ChangePlayerComplete: return PrepareThrow();
        // After a foul or a quiet pick-off the games end the turn by themselves.
        case InPlay: return HaveTold(EndsOf(TurnEnd)) ? EndTurn() : EndPlay();
        case Score: return TellTurnEnd();
        case TurnEnd: return EndTurn();
        default: return;
    }
}

void LiveMatch::Tell(MatchStatus next) {
    Begin(next);
    TellBoth(Net::E_MATCH_STATUS{uint8_t(+next)});
}

void LiveMatch::BeginWhenLoaded() {
    auto isSettled = [](const Seat& seat) { return seat.isLoaded || seat.status == MatchPlayerStatus::Disconnect; };
    if (!std::ranges::all_of(seats, isSettled)) return;
    Begin(MatchStatus::Ready);
    TellBoth(Describe());
}

bool LiveMatch::IsSomebodyLoading() const {
    return std::ranges::any_of(seats, [](auto& seat) { return seat.status == MatchPlayerStatus::Loading; });
}

void LiveMatch::TellStart() {
    Begin(MatchStatus::Start);
    TellStatuses();
    TellBoth(Net::E_MATCH_STATUS{+MatchStatus::Start});
}

void LiveMatch::TellTurnEnd() {
    Begin(MatchStatus::TurnEnd);
    for (Side side : {away, home})
        if (!seats[side].told.test(size_t(+MatchStatus::TurnEndComplete)))
            Tell(side, Net::E_MATCH_STATUS{+MatchStatus::TurnEnd});
    Progress();
}

void LiveMatch::AdmitBatter() {
    for (Side side : {away, home}) GiveBack(side);
    book.AdmitBatter();
    const auto& team = book.teams[book.batting()];
    Begin(MatchStatus::BatterAdmission);
    using enum BatterRecordType;
    auto batter = team.players.find(team.batter());
    auto count = [&](BatterRecordType type) {
        return uint16_t(batter == team.players.end() ? 0 : batter->second.batting[size_t(type)]);
    };
    TellBoth(Net::E_MATCH_BATTER_ADMISSION{uint8_t(team.battingIndex), count(Bat), count(Hit1), count(Hit2),
                                           count(Hit3), count(Homerun), book.runnerCards(),
                                           uint8_t(book.standing.inning), uint8_t(book.standing.isBottom)});
    if (keepBook) keepBook();  // not before the step begins, or the last pitch would count twice
}

void LiveMatch::PrepareThrow() {
    pitch.reset(), runnerPlans.reset();
    Begin(MatchStatus::Prepare2Throw);
    TellBoth(Net::E_MATCH_PREPARE2THROW());
}

// A player's own game knows how often he may hold up the match. The computer has no such limits.
bool LiveMatch::MayThrow(Side side, const Net::MATCH_PITCH& chosen) const {
    if (!Decides(side, book.fielding())) return false;
    if (side != book.fielding() || !seats[side].isPlaying()) return true;
    using enum GameDelayPolicyType;
    if (chosen.holdBase != chosen.noHold) return book.holds < GameDelayPolicyTBL::GetLimit(Hold);
    return !chosen.isIntentionalWalk || book.intentionalWalks < GameDelayPolicyTBL::GetLimit(IBB);
}

void LiveMatch::OnPitch(Side side, const Net::MATCH_PITCH& chosen) {
    if (step != MatchStatus::Prepare2Throw || !MayThrow(side, chosen)) return;
    pitch = chosen;
    Progress();
}

void LiveMatch::OnRunnerPlans(Side side, const Net::MATCH_RUNNER_PLANS& plans) {
    if (step != MatchStatus::Prepare2Throw || !Decides(side, book.batting())) return;
    runnerPlans = plans;
    Progress();
}

void LiveMatch::ThrowPitch() {
    ++turnsInHalf;
    for (Side side : {away, home}) seats[side].sawLastPitch = !HasLeft(side);
    book.BeginTurn(*pitch);
    Begin(MatchStatus::InPlay);
    TellBoth(Net::E_MATCH_THROW{*pitch, *runnerPlans, uint8_t(book.holds)});
}

void LiveMatch::EndPlay() {
    const int runs = book.EndPlay();
    WarnOfWalks();
    if (runs) {
        Begin(MatchStatus::Score);
        return TellBoth(Net::E_MATCH_GAME_SCORE{uint8_t(book.score(away)), uint8_t(book.score(home))});
    }
    TellTurnEnd();
}

void LiveMatch::EndTurn() {
    using enum PitcherRecordType;
    const auto written = long(book.situations.size());
    book.EndTurn();
    news.insert(news.end(), book.situations.begin() + written, book.situations.end());
    freshStarts = 0;
    const Side fielding = book.fielding();
    const auto& team = book.teams[fielding];
    auto pitcher = team.players.find(team.pitcher());
    auto count = [&](PitcherRecordType type) {
        return uint8_t(pitcher == team.players.end() ? 0 : pitcher->second.pitching[size_t(type)]);
    };
    // First, as the pitcher's figures have it in them.
    TellNews();
    TellBoth(Net::E_MATCH_BALL_COUNT{{uint8_t(book.standing.outCount), uint8_t(book.strikes), uint8_t(book.balls)},
                                     uint16_t(team.pitchCount),
                                     count(Outs),
                                     count(ER),
                                     count(PHit),
                                     count(PHomerun),
                                     count(Balls),
                                     count(BallD),
                                     uint8_t(book.intentionalWalks)});
    TellBoth(
        Net::E_MATCH_RUNNER_INFO{book.runnerCards(), uint8_t(book.standing.inning), uint8_t(book.standing.isBottom)});
    PunishWalks();
    AfterTurn();
}

// Nobody counts twice what he has had with the book.
void LiveMatch::TellNews() {
    for (Side side : {away, home}) {
        const long known = std::exchange(seats[side].newsInBook, 0);
        if (known < long(news.size())) Tell(side, Net::E_MATCH_SITUATION{{news.begin() + known, news.end()}});
    }
    news.clear();
}

void LiveMatch::AfterTurn() {
    constexpr int longestHalf = 150;  // more than anybody plays: one of the games never lets it end
    if (turnsInHalf >= longestHalf) book.standing.outCount = Match::GameEndRules::outsOfAHalf;
    if (book.isGameOver() || IsConceded()) return EndMatch();
    if (book.isHalfOver()) return HasLostHeart() ? EndMatch() : ChangeInning();
    if (book.isBatterDone()) return AdmitBatter();
    for (Side side : {away, home})
        if (!seats[side].hasBeenSilent) GiveBack(side);
    PrepareThrow();
}

// To who came back in the meantime.
void LiveMatch::GiveBack(Side side) {
    if (seats[side].status != MatchPlayerStatus::Wait) return;
    seats[side].hasBeenSilent = seats[side].isExcused = false;
    SetStatus(side, seats[side].isWatching ? MatchPlayerStatus::View : MatchPlayerStatus::Play);
}

void LiveMatch::ChangeInning() {
    ForgiveWalks();
    book.ChangeHalf();
    turnsInHalf = 0;
    Begin(MatchStatus::ChangeInning);
    Net::E_MATCH_INNING_CHANGE told;
    told.battingIndex = uint8_t(book.teams[book.batting()].battingIndex);
    told.isHome = book.batting() == home;
    for (Side side : {away, home}) {
        using Batting = BatterRecordType;
        const int hits = book.CountOf(side, Batting::Hit1) + book.CountOf(side, Batting::Hit2) +
                         book.CountOf(side, Batting::Hit3) + book.CountOf(side, Batting::Homerun);
        const int errors = book.CountOf(side, Batting::BError) + book.CountOf(side, PitcherRecordType::PError);
        const int walks = book.CountOf(side, Batting::Balls) + book.CountOf(side, Batting::BallD);
        told.totals[side] = {uint16_t(hits), uint16_t(errors), uint16_t(walks)};
    }
    told.awayScore = uint8_t(book.score(away));
    told.homeScore = uint8_t(book.score(home));
    TellBoth(told);
}

// Two games may agree on a match that nobody has played. Its end waits until it could have been.
bool LiveMatch::isTooEarly() const {
    const int runs = book.score(away) + book.score(home);
    return began && book.isGameOver() &&
           server.playSeconds() < *began + Matches::LeastSeconds(book.rules.firstInning, runs);
}

void LiveMatch::EndMatch() {
    if (!isBooked && isTooEarly()) return Begin(MatchStatus::End);
    if (isBooked) return;
    isBooked = true;
    book.EndGame();
    const Result result{book,
                        {HasLeft(away), HasLeft(home)},
                        {IsExcused(away), IsExcused(home)},
                        {seats[away].pattern, seats[home].pattern}};
    // The matches that wait for their players are decided by the score.
    for (Side side : {away, home})
        seats[side].hasForfeited = book.rules.waitsForPlayers ? seats[side].hasGivenUp : result.hasLeft[side];
    server.Transact([&] { bookMatch(result); });
    if (HasForfeited(away) || HasForfeited(home)) TellStatuses();
    Tell(MatchStatus::End);
}

bool LiveMatch::isOver() const {
    return isBooked && std::ranges::none_of(seats, [](auto& seat) { return seat.game != nullptr; });
}

void LiveMatch::OnSituation(Side side, const Net::N_MATCH_SITUATION& told) {
    if (!Decides(side, book.fielding())) return;
    auto written = book.Write(told.situations);
    news.insert(news.end(), written.begin(), written.end());
    if (keepBook) keepBook();
}
}  // namespace Service::Duel

// Who is there, and what becomes of the side of one who isn't.
#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/match/FlowTables.h"
#include "protocol/packets/MatchPackets.h"
#include "service/duel/Company.h"
#include "service/duel/LiveMatch.h"

namespace Service::Duel {
namespace {
int Setting(IngameCommonData type) { return int(IngameCommonTBL::GetData(type)); }
}  // namespace

void LiveMatch::Join(Side side, Session& game) {
    if (seats[side].leftAt) TellOfLeaving(side);
    seats[side].game = &game;
    seats[side].status = MatchPlayerStatus::Init;
    seats[side].isLoaded = seats[side].hasBeenSilent = false;
}

void LiveMatch::Leave(Side side) {
    Seat& seat = seats[side];
    seat.game = nullptr;
    if (isBooked) return;
    if (!seats[Other(side)].game) {
        if (mayRest() && !isPlayedOut()) return Rest();
        book = BookSoFar();
        return EndMatch();
    }
    seat.leftAt = server.seconds();
    if (!hasBegun()) TellOfLeaving(side);
}

void LiveMatch::TellOfLeaving(Side side) {
    seats[side].leftAt.reset();
    SetStatus(side, MatchPlayerStatus::Disconnect);
    if (seats[side].isPausing) {
        seats[side].isPausing = false;
        EndPause();
    }
    Progress();
}

// To somebody who is there.
bool LiveMatch::IsConceded() const {
    return std::ranges::any_of(std::array{away, home},
                               [&](Side side) { return seats[side].hasGivenUp && seats[Other(side)].game; });
}

// A neighbour doesn't always play a match to its end that has gone badly.
bool LiveMatch::HasLostHeart() const {
    constexpr int lateInnings = 8;  // and those that follow
    if (book.standing.inning < lateInnings) return false;
    return std::ranges::any_of(std::array{away, home}, [&](Side side) {
        return seats[side].isNeighbours && Company::LosesHeart(book.score(Other(side)) - book.score(side));
    });
}

// Nothing was left to do for him: whoever falls silent over the last score, or loses his line, keeps what he has won.
bool LiveMatch::HasPlayedOut(Side side) const { return seats[side].sawLastPitch && book.isGameOver(); }

// Nor has anybody to whom the match was given up, wherever he is. A neighbour never has: when he gives up, he has lost
// by the score.
bool LiveMatch::HasLeft(Side side) const {
    const Seat& seat = seats[side];
    if (seat.hasGivenUp || seats[Other(side)].hasGivenUp) return seat.hasGivenUp;
    const bool isThere = seat.game && seat.status != MatchPlayerStatus::Disconnect;
    return !isThere && !seat.isNeighbours && !HasPlayedOut(side);
}

// Whoever is there sees how it ends, and that counts.
bool LiveMatch::IsExcused(Side side) const {
    const Seat& seat = seats[side];
    return HasLeft(side) && !seat.hasGivenUp && !seat.game && (isResting || seat.isExcused);
}

// What the games show of it: once it is booked, that and nothing else, whoever goes on to his results.
bool LiveMatch::HasForfeited(Side side) const { return isBooked ? seats[side].hasForfeited : seats[side].hasGivenUp; }

// A pitch that was thrown counts as far as it was seen, so nobody takes one back by leaving, or by closing the game
// that runs this service.
Scorebook LiveMatch::BookSoFar() const {
    Scorebook seen = book;
    if (isBeingPlayedOut()) seen.EndTurn();
    return seen;
}

// Nobody is there.
void LiveMatch::Rest() {
    for (Seat& seat : seats) {
        seat.status = MatchPlayerStatus::Disconnect;
        seat.isPausing = seat.hasPaused = false;
    }
    if (!hasBegun() && book.rules.waitsForPlayers) return;  // it begins with the opening, whenever that is
    book = BookSoFar();
    if (book.isGameOver()) return Begin(MatchStatus::End);
    isResting = true;
    Begin(MatchStatus::Prepare2Throw);
}

void LiveMatch::TakeUp() {
    for (Seat& seat : seats) seat.isExcused = seat.sawLastPitch = true;
    began.reset();
    Rest();
}

void LiveMatch::EndRest() {
    if (isResting) EndMatch();
}

void LiveMatch::EndIfPlayedOut() {
    if (isBooked || !isPlayedOut()) return;
    book = BookSoFar();
    EndMatch();
}

// Nobody comes back to it.
bool LiveMatch::isForgotten() const {
    const int patience = MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::HighlightContinueTime);
    return !book.rules.waitsForPlayers && !seats[home].game && !seats[away].game &&
           server.seconds() - stepBegan > patience;
}

// Somebody is back. When it was the service that has ended under both, he waits a while for the other.
bool LiveMatch::MayGoOn() const {
    constexpr double longestWait = 60;
    auto isHere = [](const Seat& seat) { return seat.status == MatchPlayerStatus::Wait; };
    auto isMissed = [&](const Seat& seat) { return seat.isExcused && !seat.hasGivenUp && !isHere(seat); };
    return std::ranges::any_of(seats, isHere) &&
           (std::ranges::none_of(seats, isMissed) || server.seconds() - stepBegan > longestWait);
}

// With the batter, who brings the runners.
void LiveMatch::GoOn() {
    isResting = false;
    if (IsConceded()) return EndMatch();
    book.isHalfOver() ? ChangeInning() : AdmitBatter();
}

void LiveMatch::SetStatus(Side side, MatchPlayerStatus status) {
    if (seats[side].status == status) return;
    seats[side].status = status;
    if (step != MatchStatus::Load && step != MatchStatus::Ready) TellStatuses();
}

// Who hears it takes over or gives back what the other can't decide.
void LiveMatch::TellStatuses() {
    TellBoth(Net::E_PLAYER_STATUS{HasForfeited(home), uint8_t(+seats[home].status), HasForfeited(away),
                                  uint8_t(+seats[away].status)});
}

// Who plays goes before who watches, and he before who was given up or comes back. Of two equals, the home side's game
// decides. The games see it the same way.
Side LiveMatch::MainGame() const {
    auto claim = [](const Seat& seat) {
        return !seat.isListening() ? 0 : seat.isPlaying() ? 3 : seat.status == MatchPlayerStatus::View ? 2 : 1;
    };
    return claim(seats[home]) >= claim(seats[away]) ? home : away;
}

Side LiveMatch::DeciderOf(Side side) const { return seats[side].isPlaying() ? side : MainGame(); }

void LiveMatch::OnPlayerStatus(Side side, MatchPlayerStatus status) {
    using enum MatchPlayerStatus;
    Seat& seat = seats[side];
    if (status == Loading && !seat.isLoaded) {  // it is told once all is loaded
        seat.isLoaded = true;
        seat.status = Loading;
        if (step != MatchStatus::Load) Tell(side, Describe());
        seat.newsInBook = long(news.size());
        if (isBooked) TellStatuses(), Tell(side, Net::E_MATCH_STATUS{+MatchStatus::End});  // decided while he loaded
    } else if (seat.isLoaded && (status == Play || status == View)) {
        // Who comes back takes over once a turn has ended, which brings the runners.
        seat.isWatching = status == View;
        const bool isBack = step > MatchStatus::Ready && (seat.status == Loading || seat.status == Disconnect);
        if (isResting && isBack) stepBegan = server.seconds();
        if (seat.status != Wait) SetStatus(side, isBack ? Wait : status);
        if (isResting) return MayGoOn() ? GoOn() : void();
    }
    Progress();
}

Net::E_MATCH_INFO LiveMatch::Describe() const {
    Net::E_MATCH_INFO told;
    told.status = uint8_t(+step);
    told.homePitchCount = book.teams[home].pitchCount;
    told.awayPitchCount = book.teams[away].pitchCount;
    told.homeBattingIndex = uint8_t(book.teams[home].battingIndex);
    told.awayBattingIndex = uint8_t(book.teams[away].battingIndex);
    told.inningType = book.standing.isBottom;
    told.inning = uint8_t(book.standing.inning);
    told.count = {uint8_t(book.standing.outCount), uint8_t(book.strikes), uint8_t(book.balls)};
    told.scores.assign(book.scores.begin(), book.scores.end());
    told.records = book.Records();
    for (Side side : {away, home}) told.changes[side] = book.teams[side].changes;
    told.decisions = book.Decisions();
    told.homePauses = seats[home].pausesLeft;
    told.awayPauses = seats[away].pausesLeft;
    return told;
}

// --- Silence ---

// Seconds that a step may take.
int LiveMatch::patience() const {
    constexpr int aWhile = 60, toAnswer = 10;
    const int toChoose = Setting(IngameCommonData::VsUser_ActionLimitTime) + toAnswer;
    switch (step) {
        case MatchStatus::Prepare2Throw: return toChoose;
        case MatchStatus::InPlay: return book.isPitchDecided() ? aWhile : toChoose;  // no pitch flies that long
        case MatchStatus::Pause: return Setting(IngameCommonData::VsUser_SubstituteTime) + toAnswer;
        case MatchStatus::End: return 10 * aWhile;
        default: return aWhile;
    }
}

void LiveMatch::EverySecond() {
    constexpr double behindTheOther = 10, toSayWhy = 0.5;
    const double now = server.seconds();
    if (step == MatchStatus::End && !isBooked) return EndMatch();
    if (isResting) return isForgotten() ? EndMatch() : MayGoOn() ? GoOn() : void();
    if (IsConceded() && !isBeingPlayedOut()) EndMatch();
    // Not at once: that he has given up, or has closed the very game that runs this service, is known a moment later.
    for (Side side : {away, home})
        if (!isBooked && seats[side].leftAt && now - *seats[side].leftAt > toSayWhy) TellOfLeaving(side);
    Probe();
    // One game has done its part, and the other doesn't follow. The opening may be skipped, so it takes as it takes.
    const bool isOneWaiting = firstTold && now - firstTold > behindTheOther && step > MatchStatus::IntroComplete &&
                              step != MatchStatus::InPlay && step != MatchStatus::End;
    if (isOneWaiting || now - stepBegan > patience()) GiveUpOnTheSilent();
}

bool LiveMatch::IsAwaited(Side side) const {
    using enum MatchStatus;
    const Seat& seat = seats[side];
    const bool hasDoneHisPart = (seat.told & EndsOf(step)).any();
    const bool isAsked = seat.isPlaying() || DeciderOf(Other(side)) == side;  // who only watches isn't
    switch (step) {
        case Load: return !seat.isLoaded;
        case Ready: return !hasDoneHisPart || seat.status == MatchPlayerStatus::Loading;
        case Prepare2Throw:
            return (!pitch && DeciderOf(book.fielding()) == side) ||
                   (!runnerPlans && DeciderOf(book.batting()) == side);
        case InPlay: return book.isPitchDecided() ? isAsked && !hasDoneHisPart : DeciderOf(book.batting()) == side;
        case Pause: return seat.isPausing;
        default: return isAsked && !hasDoneHisPart;
    }
}

void LiveMatch::GiveUpOnTheSilent() {
    if (isBooked) {
        seats[home].game = seats[away].game = nullptr;
        return;
    }
    GiveUpOn({IsAwaited(away), IsAwaited(home)});
}

void LiveMatch::OnUnplayable(Side side) {
    const bool isInTurn = step == MatchStatus::Prepare2Throw || step == MatchStatus::InPlay;
    if (isInTurn && !isResting && IsAwaited(side)) GiveUpOn({side == away, side == home});
}

// The other game plays for them, until they come back with the next batter.
void LiveMatch::GiveUpOn(const BothSides<bool>& isGivenUp) {
    for (Side side : {away, home}) {
        if (!isGivenUp[side]) continue;
        seats[side].hasBeenSilent = true;
        SetStatus(side, MatchPlayerStatus::Disconnect);  // first: who hears of the pause's end answers for him
        if (seats[side].isPausing) {
            seats[side].isPausing = false;
            EndPause();
        }
    }
    bool mayGoOn = false;
    for (Side side : {away, home}) {
        const Seat& seat = seats[side];
        const bool isWatching = seat.isListening() && seat.status == MatchPlayerStatus::View;
        mayGoOn |= seat.game && !isGivenUp[side] && (!hasBegun() || seat.isPlaying() || isWatching);
    }
    if (!mayGoOn) return StartAnew();
    stepBegan = server.seconds();
    firstTold = 0;  // who is left gets the same time once more
    Progress();
}

// Each waits for the other, or has lost the thread. They begin with the batter again, who brings the runners.
void LiveMatch::StartAnew() {
    constexpr int mostInARow = 2;  // unless the match waits for whoever is silent
    if (!hasBegun() || (++freshStarts > mostInARow && !book.rules.waitsForPlayers)) {
        if (!book.rules.waitsForPlayers) return EndMatch();
        stepBegan = server.seconds();
        firstTold = 0;
        return Progress();
    }
    for (Side side : {away, home}) {
        seats[side].isPausing = seats[side].hasPaused = false;
        if (seats[side].isListening()) SetStatus(side, MatchPlayerStatus::Wait);
    }
    book = BookSoFar();
    book.isGameOver() ? EndMatch() : GoOn();
}

void LiveMatch::Probe() {
    if (server.seconds() < nextProbe || isBooked) return;
    nextProbe = server.seconds() + Setting(IngameCommonData::Latency_Check_Server_Ask_Time);
    for (Side side : {away, home})
        Tell(side, Net::E_MATCH_LATENCY{uint32_t(server.seconds() * 1000), seats[side].latency});
}

void LiveMatch::OnLatency(Side side, uint32_t stamp) {
    const auto now = uint32_t(server.seconds() * 1000);
    if (stamp <= now) seats[side].latency = now - stamp;
}
}  // namespace Service::Duel

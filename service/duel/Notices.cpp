// What the two games say while they play. All of it comes from a stranger's machine: what can't be meant is dropped,
// and where the other game waits for it, it plays on without him.
#include "protocol/packets/MatchPackets.h"
#include "protocol/packets/MatchPlanRules.h"
#include "protocol/packets/MatchStepRules.h"
#include "service/duel/Rooms.h"
#include "service/server/Handler.h"

namespace Service::Duel {
namespace {
// Pitches and swings. A plan of a runner or fielder may be missing.
template <class Body>
concept Awaited = requires(const Body& body) {
    MatchStepRules::IsPlayable(body);
};

template <class Body>
bool IsSound(const Body& body) {
    if constexpr (Awaited<Body>)
        return MatchStepRules::IsPlayable(body);
    else if constexpr (requires { MatchPlanRules::IsPlayable(body); })
        return MatchPlanRules::IsPlayable(body);
    else
        return true;
}

// Calls that with the match and the side of who has told it.
template <class Notice, class On>
Handler Hear(On on) {
    return Handler([on](Session& game, const Notice& told) {
        Room* room = game.server.The<Rooms>().Of(game);
        if (!room || !room->match || !room->match->IsHeard(room->SideOf(game))) return;
        if (IsSound(told)) return on(*room->match, room->SideOf(game), told);
        if constexpr (Awaited<Notice>) room->match->OnUnplayable(room->SideOf(game));
    });
}

// What one side's game decides, the other hears, unless it can't be.
constexpr auto anything = [](const Scorebook&, const auto&) { return true; };
template <class Notice, class Event, class Write, class CanBe = decltype(anything)>
Handler PassOn(Side (Scorebook::*whose)() const, bool isOnlyInPlay, Write write, CanBe canBe = anything) {
    return Hear<Notice>([=](LiveMatch& match, Side side, const Notice& told) {
        if (!match.Decides(side, (match.book.*whose)()) || (isOnlyInPlay && !match.isBallAlive())) return;
        if (!canBe(match.book, told)) return;
        write(match.book, told);
        if (isOnlyInPlay && match.keepBook) match.keepBook();
        match.Tell(Other(side), Event{told});
    });
}
constexpr auto unwritten = [](Scorebook&, const auto&) {};
constexpr bool inPlay = true, always = false;
constexpr auto batting = &Scorebook::batting, fielding = &Scorebook::fielding;

const Handler playerStatus = Hear<Net::N_PLAYER_STATUS>([](LiveMatch& match, Side side, auto& told) {
    if (told.status < +MatchPlayerStatus::Max) match.OnPlayerStatus(side, MatchPlayerStatus(told.status));
});
const Handler matchStatus = Hear<Net::N_MATCH_STATUS>([](LiveMatch& match, Side side, auto& told) {
    if (told.status < +MatchStatus::Max) match.OnMatchStatus(side, MatchStatus(told.status));
});
const Handler latency =
    Hear<Net::N_MATCH_LATENCY>([](LiveMatch& match, Side side, auto& told) { match.OnLatency(side, told.stamp); });

const Handler pitch = Hear<Net::N_MATCH_PREPARE2THROW_PITCHER_COMPLETE>(
    [](LiveMatch& match, Side side, auto& told) { match.OnPitch(side, told); });
const Handler runnerPlans = Hear<Net::N_MATCH_PREPARE2THROW_BATTER_COMPLETE>(
    [](LiveMatch& match, Side side, auto& told) { match.OnRunnerPlans(side, told); });
// The pitch itself says it again.
const Handler intentionalWalk = Hear<Net::N_MATCH_BALL_COUNT>([](LiveMatch&, Side, auto&) {});

const Handler pause =
    Hear<Net::N_MATCH_PAUSE>([](LiveMatch& match, Side side, auto& told) { match.OnPause(side, told); });
const Handler playerChange =
    Hear<Net::N_MATCH_PLAYER_CHANGE>([](LiveMatch& match, Side side, auto& told) { match.OnPlayerChange(side, told); });
const Handler fielderError = Hear<Net::N_MATCH_DEFENDER_ERROR>([](LiveMatch& match, Side side, auto& told) {
    if (!match.Decides(side, match.book.fielding()) || !match.isBallAlive()) return;
    match.book.OnError(told.cardTID, told.hitEndsAt);
    if (match.keepBook) match.keepBook();
});
const Handler situation =
    Hear<Net::N_MATCH_SITUATION>([](LiveMatch& match, Side side, auto& told) { match.OnSituation(side, told); });
const Handler playPattern = Hear<Net::N_MATCH_PLAYPATTERN>(
    [](LiveMatch& match, Side side, auto& told) { match.OnPlayPattern(side, told.pattern); });

const Handler shift = PassOn<Net::N_MATCH_SWITCH_DEFFORM, Net::E_MATCH_SWITCH_DEFFORM>(fielding, always, unwritten);
const Handler bunt = PassOn<Net::N_MATCH_BUNT, Net::E_MATCH_BUNT>(batting, always, unwritten);
const Handler swing =
    PassOn<Net::N_MATCH_SWING, Net::E_MATCH_SWING>(batting, inPlay, [](Scorebook& book, const Net::MATCH_SWING& told) {
        book.OnSwing(HitResult(told.hitResult), told.isFoul, MatchStepRules::IsBunt(told.swingType));
    });
const Handler hit = PassOn<Net::N_MATCH_HIT, Net::E_MATCH_HIT>(batting, inPlay, unwritten);
const Handler throwEnd = PassOn<Net::N_MATCH_THROWEND, Net::E_MATCH_THROWEND>(
    batting, inPlay,
    [](Scorebook& book, const Net::MATCH_THROWEND& told) { book.OnThrowEnd(HitResult(told.hitResult)); });

// Runners run as their side wants, and arrive as the side in the field sees it.
const Handler runnerPlan =
    PassOn<Net::N_MATCH_ATTACKER_CHANGE_TOBASE, Net::E_MATCH_ATTACKER_CHANGE_TOBASE>(batting, always, unwritten);
const Handler baseReach = PassOn<Net::N_MATCH_ATTACKER_BASE_REACH, Net::E_MATCH_ATTACKER_BASE_REACH>(
    fielding, inPlay,
    [](Scorebook& book, const Net::MATCH_BASE_REACH& told) { book.OnBaseReach(told.runner, told.base); });
constexpr auto writeCall = [](Scorebook& book, const Net::MATCH_BASE_CALL& told) {
    book.OnCall(told.runner, told.isOut);
};
constexpr auto canBeCalled = [](const Scorebook& book, const Net::MATCH_BASE_CALL& told) {
    return !told.isOut || book.MayBeOut(told.runner);
};
const Handler baseCall = PassOn<Net::N_MATCH_DEFENDER_BASE_REACH, Net::E_MATCH_DEFENDER_BASE_REACH>(
    fielding, inPlay, writeCall, canBeCalled);
const Handler tagCall =
    PassOn<Net::N_MATCH_DEFENDER_BASE_TAG, Net::E_MATCH_DEFENDER_BASE_TAG>(fielding, inPlay, writeCall, canBeCalled);
const Handler fielderThrow =
    PassOn<Net::N_MATCH_DEFENDER_THROW, Net::E_MATCH_DEFENDER_THROW>(fielding, always, unwritten);
const Handler runToBase =
    PassOn<Net::N_MATCH_DEFENDER_RUN_TO_BASE, Net::E_MATCH_DEFENDER_RUN_TO_BASE>(fielding, always, unwritten);
const Handler tag = PassOn<Net::N_MATCH_TAG, Net::E_MATCH_TAG>(fielding, always, unwritten);
const Handler formation =
    PassOn<Net::N_MATCH_FORMATION_BEHAV, Net::E_MATCH_FORMATION_BEHAV>(fielding, always, unwritten);
}  // namespace
}  // namespace Service::Duel

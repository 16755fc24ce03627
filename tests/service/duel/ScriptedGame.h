/*
 * Answers a match server's packets as one side's game would, so that a whole match can run with no
 * field behind it. Hear takes each packet, keeps what later choices need (runners, count, half of
 * the inning, who plays) and sends the reply. Where a pitch, a swing or a play in the field is
 * due, Decides tells whether this game has to make it: for its own side, or for the other one when
 * that isn't playing. Load announces the game, and the rest is driven by the packets given to
 * Hear.
 */
#pragma once
#include <random>

#include "protocol/packets/LadderPlayPackets.h"
#include "protocol/packets/MatchPlanPackets.h"
#include "protocol/packets/MatchStepPackets.h"
#include "service/duel/Scorebook.h"
#include "tests/service/Client.h"

// A game without a field: it plays its side of a match between two people by chance, and does what the steps ask.
class ScriptedGame {
public:
    // Keeps a reference to the client, which has to outlive this game. The same seed and the same
    // packets give the same choices.
    ScriptedGame(Client& line, Service::Duel::Side side, unsigned seed) : line(line), side(side), chance(seed) {}

    void Load() { line.Send(Net::N_PLAYER_STATUS{+Net::MatchPlayerStatus::Loading}); }

    void Hear(const Client::Packet& packet) {
        using namespace Net;
        using Net::MatchStatus;
        lastHeard = packet.id;
        // Only these two steps wait for a decision. TakeOver can still find the open one here
        // after other packets have come in between.
        if (lastHeard == E_MATCH_PREPARE2THROW::id || lastHeard == E_MATCH_THROW::id) step = lastHeard;
        PacketRead body(packet.body);
        switch (lastHeard) {
            case E_MATCH_INFO::id:
                line.Send(Net::N_PLAYER_STATUS{+Net::MatchPlayerStatus::Play});
                return Tell(MatchStatus::Ready);
            case E_PLAYER_STATUS::id: {
                auto told = ReadFields<Net::E_PLAYER_STATUS>(body);
                // Set before TakeOver, as Decides reads it: from here on the other side's choices
                // may fall to this game.
                plays = {told.away == +Net::MatchPlayerStatus::Play, told.home == +Net::MatchPlayerStatus::Play};
                haveForfeited = {told.hasAwayForfeited != 0, told.hasHomeForfeited != 0};
                return TakeOver();
            }
            case E_MATCH_STATUS::id: return OnStatus(MatchStatus(ReadFields<Net::E_MATCH_STATUS>(body).status));
            case E_MATCH_BATTER_ADMISSION::id: {
                auto told = ReadFields<Net::E_MATCH_BATTER_ADMISSION>(body);
                runners = told.runners;
                isBottom = told.inningType;
                return Tell(MatchStatus::BatterAdmissionComplete);
            }
            case E_MATCH_RUNNER_INFO::id: {
                auto told = ReadFields<Net::E_MATCH_RUNNER_INFO>(body);
                runners = told.runners;
                isBottom = told.inningType;
                return;
            }
            case E_MATCH_BALL_COUNT::id: count = ReadFields<Net::E_MATCH_BALL_COUNT>(body).count; return;
            // With missesPitches at 2, two of these calls go unanswered and the third gets its
            // pitch. The counter then runs on below zero, which changes nothing.
            case E_MATCH_PREPARE2THROW::id: return missesPitches-- > 0 ? void() : Prepare();
            case E_MATCH_THROW::id:
                // Begins each throw as false, except for a pick-off: there no swing is due, and
                // TakeOver mustn't make one.
                hasSwung = ReadFields<Net::E_MATCH_THROW>(body).pitch.holdBase != Net::MATCH_PITCH::noHold;
                if (hasSwung) return EndTurn();  // a pick-off, and nobody ran
                return Decides(attack()) ? Swing() : void();
            case E_MATCH_SWING::id: return OnSwing(ReadFields<Net::E_MATCH_SWING>(body));
            case E_MATCH_THROWEND::id: hasSwung = true; return Tell(MatchStatus::InPlayEnd);
            case E_MATCH_GAME_SCORE::id: return Tell(MatchStatus::ScoreComplete);
            case E_MATCH_INNING_CHANGE::id: return Tell(MatchStatus::ChangeInningComplete);
            case E_MATCH_GAME_RESULT::id: result = ReadFields<Net::E_MATCH_GAME_RESULT>(body); return;
            default: return;
        }
    }

    std::optional<Net::E_MATCH_GAME_RESULT> result;
    Service::Duel::BothSides<bool> haveForfeited{};
    // onlyHitsHomeRuns beats onlySeesBalls, as Swing asks for the home run first.
    bool onlySeesBalls = false, onlyPicksOff = false, onlyHitsHomeRuns = false;
    bool winsHigh = false;  // home runs, for its own side alone
    int missesPitches = 0;
    uint16_t lastHeard{};

private:
    using Side = Service::Duel::Side;
    using HitResult = Match::HitResult;

    Side attack() const { return isBottom ? Service::Duel::home : Service::Duel::away; }
    bool Decides(Side whose) const { return whose == side || !plays[whose]; }
    // Gives 0 to sides - 1; sides must be above zero.
    int Roll(int sides) { return int(chance() % unsigned(sides)); }
    void Tell(Net::MatchStatus status) { line.Send(Net::N_MATCH_STATUS{uint8_t(+status)}); }

    void OnStatus(Net::MatchStatus status) {
        using enum Net::MatchStatus;
        if (status == Start) Tell(Start);
        if (status == Intro) Tell(IntroComplete);
        if (status == TurnEnd) EndTurn();
        if (status == End) Tell(Exit);
    }
    // What the other hasn't decided when he goes, this game decides for him.
    void TakeOver() {
        if (step == Net::E_MATCH_PREPARE2THROW::id) Prepare();
        if (step == Net::E_MATCH_THROW::id && !hasSwung && Decides(attack())) Swing();
    }
    void Prepare() {
        constexpr int fastball = 100001;
        Net::N_MATCH_PREPARE2THROW_PITCHER_COMPLETE pitch;
        pitch.pitchTID = fastball;
        pitch.reachTime = 0.5f;
        if (onlyPicksOff) pitch.holdBase = 1;
        // When the other side isn't playing, both conditions hold and both halves of the
        // preparation go out from here.
        if (Decides(Other(attack()))) line.Send(pitch);
        if (Decides(attack())) line.Send(Net::N_MATCH_PREPARE2THROW_BATTER_COMPLETE());
    }
    void Swing() {
        hasSwung = true;
        constexpr HitResult swings[] = {HitResult::GroundBall, HitResult::FlyOut, HitResult::Foul, HitResult::Homerun};
        const bool isHomeRun = onlyHitsHomeRuns || (winsHigh && attack() == side);
        // Of the twelve rolls, 0 to 5 give ground ball, fly out and foul twice each, 6 draws again
        // among all four, and 7 to 11 let the pitch pass. A home run by chance is thus one in 48.
        if (int kind = Roll(12); isHomeRun || (kind < 7 && !onlySeesBalls)) {
            Net::N_MATCH_SWING swing;
            const HitResult outcome = isHomeRun ? HitResult::Homerun : kind == 6 ? swings[Roll(4)] : swings[kind % 3];
            swing.hitResult = uint8_t(+outcome);
            swing.isFoul = outcome == HitResult::Foul;
            line.Send(swing);
            // Goes on as if it had heard this swing, so a ground ball is also fielded here if the
            // other side isn't playing.
            return OnSwing(swing);
        }
        // The count heard last decides the name of the result: a strike at 2 strikes is StrikeOut,
        // a ball at 3 balls is Balls.
        const bool isStrike = Roll(2) && !onlySeesBalls;
        const HitResult outcome = isStrike ? (count.strikes == 2 ? HitResult::StrikeOut : HitResult::Strike)
                                           : (count.balls == 3 ? HitResult::Balls : HitResult::Ball);
        line.Send(Net::N_MATCH_THROWEND{{uint8_t(+outcome)}});
        Tell(Net::MatchStatus::InPlayEnd);
    }
    void OnSwing(const Net::MATCH_SWING& swing) {
        hasSwung = true;
        // After a foul there is no play to end, so InPlayEnd is left out.
        if (swing.isFoul) return EndTurn();
        if (swing.hitResult == +HitResult::GroundBall && Decides(Other(attack()))) Field();
        Tell(Net::MatchStatus::InPlayEnd);
    }
    // Everybody a base further, or the batter is out.
    void Field() {
        if (Roll(2)) return line.Send(Net::N_MATCH_DEFENDER_BASE_REACH{{0, 0, true}});
        // From third base down, so that each runner has left his base before the one behind him
        // reaches it. With runners on first and second: 2 to 3, 1 to 2, and last the batter from 0
        // to 1.
        for (uint8_t runner = 3; runner > 0; --runner)
            if (runners[runner - 1u])
                line.Send(Net::N_MATCH_ATTACKER_BASE_REACH{{runner, uint8_t(runner + 1), uint8_t(runner + 1)}});
        line.Send(Net::N_MATCH_ATTACKER_BASE_REACH{{0, 1, 1}});
    }
    void EndTurn() { Tell(Net::MatchStatus::TurnEndComplete); }

    Client& line;
    const Side side;
    std::mt19937 chance;
    // Both count as playing until a packet says otherwise, so at first this game decides for its
    // own side alone.
    Service::Duel::BothSides<bool> plays{true, true};
    Net::RUNNER_CARDS runners{};
    Net::MATCH_COUNT count;
    uint16_t step{};
    bool isBottom = false, hasSwung = false;
};

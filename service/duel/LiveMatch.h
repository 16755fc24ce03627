#pragma once
#include <bitset>
#include <optional>

#include "service/duel/Scorebook.h"
#include "service/server/Server.h"

namespace Service::Duel {
using Net::MatchPlayerStatus, Net::MatchStatus;

// Keeps two games in step, from their loading to the last out: it begins each step and waits until they have played it
// out, passes on what each decides for its side, and keeps the score. Who is gone or silent is played by the other.
class LiveMatch {
public:
    struct Result {
        const Scorebook& book;
        BothSides<bool> hasLeft;    // before the end: he has lost, whatever the score
        BothSides<bool> isExcused;  // unless it was broken off, for him: he couldn't play it to its end
        BothSides<Net::MATCH_PLAYPATTERN> patterns;

        // He has stayed, and has won, whatever the score.
        bool isWalkover(Side side) const { return hasLeft[Other(side)] && !hasLeft[side]; }
    };
    // Once, when the match is decided, in a transaction of its own.
    using Book = std::function<void(const Result&)>;

    LiveMatch(Server& server, const Rules& rules, const BothSides<Squad>& squads, Book book);

    // The player's game is there, for the first time or again.
    void Join(Side side, Session& game);
    void Leave(Side side);
    // He won't come back. Within a second, or once the ball is dead, the match ends, and the other has won it; one who
    // has lost his line wins when he is back.
    void GiveUp(Side side) { seats[side].hasGivenUp = true; }
    // The service has ended under it, and its book is as it was before the last batter: it waits for its players.
    void TakeUp();
    void EndRest();         // nobody will come back
    void EndIfPlayedOut();  // however long it would still be celebrated
    void EverySecond();
    bool isOver() const;  // everybody was told the result, or is gone

    // What the games tell. Whatever doesn't fit the moment or the teller is dropped.
    void OnPlayerStatus(Side side, MatchPlayerStatus status);
    void OnMatchStatus(Side side, MatchStatus status);
    void OnPitch(Side side, const Net::MATCH_PITCH& pitch);
    void OnRunnerPlans(Side side, const Net::MATCH_RUNNER_PLANS& plans);
    void OnPause(Side side, const Net::N_MATCH_PAUSE& asked);
    void OnPlayerChange(Side side, const Net::N_MATCH_PLAYER_CHANGE& asked);
    void OnSituation(Side side, const Net::N_MATCH_SITUATION& told);
    void OnPlayPattern(Side side, const Net::MATCH_PLAYPATTERN& pattern) { seats[side].pattern = pattern; }
    void OnLatency(Side side, uint32_t stamp);
    // A pitch or a swing that nobody can play. The other doesn't wait for a better one.
    void OnUnplayable(Side side);

    // Nobody has that much to say in one step. More would only keep the other game from hearing the rest.
    bool IsHeard(Side side) { return ++seats[side].words <= mostWords; }
    // Whether that game decides for the side that bats or is in the field.
    bool Decides(Side game, Side forSide) const { return DeciderOf(forSide) == game && seats[game].game; }
    bool isBallAlive() const { return step == MatchStatus::InPlay; }
    bool isBeingPlayedOut() const {
        return step == MatchStatus::InPlay || step == MatchStatus::Score || step == MatchStatus::TurnEnd;
    }
    template <class Event>
    void Tell(Side side, const Event& event) {
        if (seats[side].isListening()) seats[side].game->Send(event);
    }

    Scorebook book;
    Scorebook BookSoFar() const;  // with the pitch that is under way, as far as it was seen
    bool isPlayedOut() const { return BookSoFar().isGameOver(); }
    // From there the match could be taken up. One that is kept so also waits for two who have dropped out.
    std::function<void()> keepBook;

private:
    static constexpr int mostWords = 300;
    using Statuses = std::bitset<size_t(MatchStatus::Max)>;
    struct Seat {
        // Before its match scene stands, a game drops what it hears.
        bool isListening() const { return game && isLoaded; }
        bool isPlaying() const { return game && status == MatchPlayerStatus::Play; }

        Session* game = nullptr;
        MatchPlayerStatus status = MatchPlayerStatus::Init;
        Statuses told;  // since the step began
        int pausesLeft = 0;
        bool isLoaded = false, isPausing = false, hasPaused = false, hasExited = false;
        bool isPunished = false;     // for too many walks; until the half ends
        bool isWatching = false;     // what he has chosen, also before he has his side back
        bool hasBeenSilent = false;  // he waits for the next batter, or he could hold up each pitch
        int words = 0;               // packets since the step began
        uint32_t latency = 0;
        long newsInBook = 0;  // that he has had with the book as he came
        Net::MATCH_PLAYPATTERN pattern;
        bool isNeighbours = false;
        bool isExcused = false;        // the service has ended under his match, and he hasn't played since
        std::optional<double> leftAt;  // while the other hasn't heard of it
        bool hasGivenUp = false;
        bool sawLastPitch = false;  // he was there as it was thrown
        bool hasForfeited = false;  // as it was booked
    };

    Side DeciderOf(Side side) const;
    Side MainGame() const;
    template <class Event>
    void TellBoth(const Event& event) {
        Tell(away, event), Tell(home, event);
    }

    void Begin(MatchStatus next);
    static Statuses EndsOf(MatchStatus step);
    bool HaveTold(const Statuses& anyOf) const;
    void Progress();
    void Tell(MatchStatus next);
    void BeginWhenLoaded();
    bool IsSomebodyLoading() const;
    void TellStart();
    void TellTurnEnd();
    void EndPlay();
    void EndTurn();
    void TellNews();
    void AfterTurn();
    void GiveBack(Side side);
    void AdmitBatter();
    void PrepareThrow();
    bool MayThrow(Side side, const Net::MATCH_PITCH& chosen) const;
    void ThrowPitch();
    void ChangeInning();
    bool HasLostHeart() const;
    bool IsConceded() const;
    bool HasPlayedOut(Side side) const;
    bool HasLeft(Side side) const;
    bool IsExcused(Side side) const;
    bool HasForfeited(Side side) const;
    void EndPause();
    bool mayRest() const { return book.rules.waitsForPlayers || bool(keepBook); }
    void Rest();
    bool isForgotten() const;
    bool MayGoOn() const;
    void TellOfLeaving(Side side);
    void GoOn();
    bool isTooEarly() const;
    void EndMatch();
    void WarnOfWalks();
    void PunishWalks();
    void ForgiveWalks();

    void SetStatus(Side side, MatchPlayerStatus status);
    void TellStatuses();
    Net::E_MATCH_INFO Describe() const;
    int patience() const;
    bool IsAwaited(Side side) const;
    void GiveUpOnTheSilent();
    void GiveUpOn(const BothSides<bool>& isGivenUp);
    void StartAnew();
    bool hasBegun() const { return step != MatchStatus::Load && step != MatchStatus::Ready; }
    void Probe();

    Server& server;
    std::optional<double> began;  // none for one that was taken up
    BothSides<Seat> seats;
    MatchStatus step = MatchStatus::Load;  // what the games are doing now
    double stepBegan = 0, firstTold = 0, nextProbe = 0;
    std::optional<Net::MATCH_PITCH> pitch;
    std::optional<Net::MATCH_RUNNER_PLANS> runnerPlans;
    std::vector<Net::Numbered<Net::MATCH_SITUATION>> news;
    int toldWalks = 0, freshStarts = 0, turnsInHalf = 0;
    Book bookMatch;
    bool isBooked = false, isResting = false;
};
}  // namespace Service::Duel

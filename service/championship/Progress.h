#pragma once
#include "service/championship/Cup.h"
#include "service/server/Server.h"

namespace Service::Cups {
// How a championship goes on. What happens is told to its members and paid at once, in the caller's transaction; the
// caller saves it. `when` is when it happened, which may be long ago: the service may have been off.
class Progress {
public:
    Progress(Server& server, Cup& cup, int64_t when) : server(server), cup(cup), when(when) {}
    static void CatchUp(Server& server, Cup& cup, int64_t now);  // with all that should have happened, and saves it

    void OnDeadline();
    void StartSoon();  // its host waits for nobody else
    void Start();
    void Decide(Pairing& match, const Outcome& outcome);
    void GoOn();  // with the next round, when this one is over
    void EndRound();
    void EndNeighboursMatches();         // those that have lasted long enough
    void TellWhoIsReady(int64_t since);  // those who have become so
    void Cancel();                       // the fees go back

private:
    void DrawLots();
    void BeginRound(int round);
    void Hurry();
    void Finish();
    void NoteNeighbours();
    void Close();
    Outcome WithoutAMatch(const Pairing& match);
    int EdgeOf(const Pairing& match);
    bool IsPerson(int seed);
    void PayPlace(int seed);
    void TellResult(const Pairing& match);
    template <class Event>
    void Tell(const Event& event);

    Server& server;
    Cup& cup;
    const int64_t when;
};

// Passes all deadlines up to now, in order. It runs from the service's start: before anybody logs in, all that fell
// into the time when it was off has happened.
class Calendar : public Ongoing {
public:
    explicit Calendar(Server& server) : server(server) {}

    void EverySecond() override;

private:
    void Pass(int id);
    void Recruit(int id, int64_t now);
    void Play(int id, int64_t now);
    void TryOut(int id, int64_t now);

    Server& server;
    int64_t lastLook = 0;  // at the cups that are played
};
}  // namespace Service::Cups

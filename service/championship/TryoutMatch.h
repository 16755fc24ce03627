#pragma once
#include "service/championship/MatchRoom.h"

namespace Service::Cups {
// A match for points. Who leaves it for good, or ends the service under it, has lost.
class TryoutMatch : public MatchRoom {
public:
    static void Open(Server& server, const Cup& cup, int64_t one, int64_t other);
    static Duel::Room* Of(Server& server, const Cup& cup, int64_t account);  // none when he isn't in one
    static bool ArePlayed(Server& server, const Cup& cup);                   // at this moment, any of them
    static void GiveUp(Server& server, Cup& cup, Member& member);            // what a person hasn't finished
    static bool GiveUpCutOff(Server& server, Cup& cup);                      // what the service's end has cut off

    void OnResultSeen(Session& player, Duel::Side side) override;

private:
    TryoutMatch(Server& server, const Cup& cup, Party top, Party bottom);
    void Begin(Duel::Room& room) override;
    void Book(const Outcome& outcome) override;

    const int cupID;
};

// Who looks for a match. People meet each other; who finds nobody soon meets an invented member.
class TryoutQueue : public Ongoing {
public:
    explicit TryoutQueue(Server& server) : server(server) {}

    void Join(Session& player, const Cup& cup);
    void Leave(int64_t account);

    void EverySecond() override;
    void OnClosed(Session& gone) override;

private:
    struct Search {
        int64_t account = 0;
        int cupID = 0;
        double isAloneAt = 0;
    };
    void ForgetBusy();
    void MeetNeighbour(const Search& search);

    Server& server;
    std::vector<Search> searches;
};
}  // namespace Service::Cups

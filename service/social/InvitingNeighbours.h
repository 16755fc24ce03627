#pragma once
#include <map>

#include "service/server/Server.h"

namespace Service {
// Friends among the neighbours: they answer invitations after a moment, and sometimes ask a player by themselves.
class InvitingNeighbours : public Ongoing {
public:
    explicit InvitingNeighbours(Server& server) : server(server) {}

    static double SecondsToThink();
    static bool SaysYes();

    void Consider(int64_t neighbour) { thinking[neighbour] = server.seconds() + SecondsToThink(); }  // he was asked
    void Welcome(int64_t player);     // he has just come, and does first what he has come for
    void NoteAnswer(int64_t player);  // he has said yes or no, so nobody asks him again for a while

    void EverySecond() override;
    void OnClosed(Session& gone) override;

private:
    void Answer(int64_t neighbour);
    void CallPlayers();
    void Call(Session& player);

    Server& server;
    std::map<int64_t, double> thinking;  // until when; by the neighbour
    std::map<int64_t, double> quiet;     // until when nobody asks him; by the player
    double nextCalls = 0;
};
}  // namespace Service

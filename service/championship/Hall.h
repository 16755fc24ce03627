#pragma once
#include <map>
#include <set>

#include "service/championship/Cup.h"
#include "service/server/Server.h"

namespace Service::Cups {
// Who is connected to the championship server. What is told here is heard in the room alone: it tells all anew to who
// comes back.
class Hall : public Ongoing {
public:
    explicit Hall(Server& server) : server(server) {}

    // Only his own game is told this number; by it he takes his seat here. Others know his login and his room.
    int32_t SecretOf(int64_t account);
    // Whoever was wrong once isn't heard again on that connection, so that nobody guesses it.
    bool Admit(const Session& seat, int64_t account, int32_t secret);
    void Enter(Session& seat);
    Session* Of(int64_t account) const;
    template <class Event>
    void Tell(const Cup& cup, const Event& event, int64_t except = 0) {
        for (auto& member : cup.members)
            if (auto* seat = member.isGone || member.account == except ? nullptr : Of(member.account))
                seat->Send(event);
    }

    void SetReady(int64_t account, bool isReady);  // for his match, and tells the others

    void OnClosed(Session& gone) override;  // who isn't there can't be ready

private:
    Server& server;
    std::map<int64_t, Session*> seats;
    std::map<int64_t, int32_t> secrets;
    std::set<const Session*> strangers;
};
}  // namespace Service::Cups

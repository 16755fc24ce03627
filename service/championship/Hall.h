#pragma once
#include <map>

#include "service/championship/Cup.h"
#include "service/server/Server.h"

namespace Service::Cups {
// Who is connected to the championship server. What is told here is heard in the room alone: it tells all anew to who
// comes back.
class Hall : public Ongoing {
public:
    explicit Hall(Server& server) : server(server) {}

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
};
}  // namespace Service::Cups

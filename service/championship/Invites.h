#pragma once
#include <map>
#include <set>

#include "service/championship/Cup.h"
#include "service/server/Server.h"

namespace Service::Cups {
// Who may know a room's PIN: its members, and the friends whom they have asked. Who guesses has few tries. Friends
// among the neighbours answer after a moment.
class Invites : public Ongoing {
public:
    explicit Invites(Server& server) : server(server) {}

    void Ask(Session& member, const Cup& cup, int64_t guest);  // refused for who can't come now
    void Settle(int64_t guest);                                // he has answered, one way or the other

    bool MayKnowPin(const Cup& cup, int64_t account) const;
    void CheckPin(const Cup& cup, int64_t account, int pin);  // refused for a wrong one

    void EverySecond() override;
    void OnClosed(Session& gone) override;  // who has asked him hears that he is gone

private:
    struct Asked {
        int64_t by = 0;
        double expires = 0, mayBeAskedAgain = 0;
    };
    struct Thought {
        int room = 0;
        double until = 0;
    };
    struct Tries {
        int wrong = 0;
        double since = 0;
    };

    void Answer(int64_t neighbour, int room);

    Server& server;
    std::map<int64_t, Asked> asked;            // by guest
    std::map<int64_t, Thought> thinking;       // by neighbour
    std::set<std::pair<int, int64_t>> guests;  // of which room
    std::map<int64_t, Tries> tries;
};
}  // namespace Service::Cups

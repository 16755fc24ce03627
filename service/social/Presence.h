#pragma once
#include <set>

#include "service/server/Server.h"

namespace Service {
// Who is here, and who was when. Neighbours come and go as Lives.h reckons. Whoever is met in between, in a match or in
// a cup, has come for that, and stays a little longer.
class Presence : public Ongoing {
public:
    explicit Presence(Server& server) : server(server) {}

    bool IsHere(int64_t account) const;
    int64_t LastSeen(int64_t account) const;  // now, while he is here
    void NoteVisit(int64_t account) const;    // he is here at this moment

    void EverySecond() override;
    void OnClosed(Session& gone) override;

private:
    bool IsMet(int64_t neighbour) const;
    std::set<int64_t> Company() const;

    Server& server;
    std::set<int64_t> company;  // the neighbours who were in a match or in a cup a second ago
};
}  // namespace Service

#pragma once
#include "service/ladder/Ladder.h"
#include "service/server/Server.h"

namespace Service::Ladder {
// Who looks for somebody to meet on the action ladder. When nobody comes, a neighbour does.
class ActionQueue : public Ongoing {
public:
    explicit ActionQueue(Server& server) : server(server) {}

    // `kinds` are rows of MyClubVersusKindInningTBL. With somebody who wants one of them too, the match begins.
    void Join(Session& player, std::vector<uint8_t> kinds);
    bool Leave(const Session& player);  // false when he isn't in it, or not any more
    bool IsIn(const Session& player) const;

    void EverySecond() override;
    void OnClosed(Session& gone) override;

private:
    struct Search {
        Session* player;
        std::vector<uint8_t> kinds;
        double isAloneAt = 0;
    };

    void MeetNeighbour(const Search& search);

    Server& server;
    std::vector<Search> searches;
};
}  // namespace Service::Ladder

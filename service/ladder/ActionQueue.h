#pragma once
#include "service/ladder/Ladder.h"
#include "service/server/Server.h"

namespace Service::Ladder {
// Who looks for somebody to meet on the action ladder. It takes two people: no invented club is seated here.
class ActionQueue : public Ongoing {
public:
    explicit ActionQueue(Server&) {}

    // `kinds` are rows of MyClubVersusKindInningTBL. With somebody who wants one of them too, the match begins.
    void Join(Session& player, std::vector<uint8_t> kinds);
    bool Leave(const Session& player);  // false when he isn't in it, or not any more
    bool IsIn(const Session& player) const;

    void OnClosed(Session& gone) override;

private:
    struct Search {
        Session* player;
        std::vector<uint8_t> kinds;
    };

    std::vector<Search> searches;
};
}  // namespace Service::Ladder

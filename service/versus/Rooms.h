#pragma once
#include <list>
#include <optional>

#include "service/versus/LiveMatch.h"

namespace Service::Versus {
// Where two players meet, and then play.
struct Room {
    struct Seat {
        int account = 0;
        int32_t secret = 0;       // only his game was told; it is the match's id to him
        Session* game = nullptr;  // his connection to the match server
    };

    Side SideOf(const Session& game) const { return &game == seats[home].game ? home : away; }

    BothSides<Seat> seats;
    std::optional<LiveMatch> match;  // once both are ready
};

class Rooms : public Ongoing {
public:
    explicit Rooms(Server& server) : server(server) {}

    // None for who has no seat.
    Room* Of(const Session& game);
    void EverySecond() override;
    void OnClosed(Session& gone) override;

private:
    Server& server;
    std::list<Room> rooms;
};
}  // namespace Service::Versus

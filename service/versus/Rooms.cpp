#include "service/versus/Rooms.h"

#include <algorithm>

namespace Service::Versus {
Room* Rooms::Of(const Session& game) {
    auto found = std::ranges::find_if(
        rooms, [&](Room& room) { return room.seats[home].game == &game || room.seats[away].game == &game; });
    return found == rooms.end() ? nullptr : &*found;
}

void Rooms::EverySecond() {
    for (Room& room : rooms)
        if (room.match) room.match->EverySecond();
    std::erase_if(rooms, [](Room& room) { return room.match && room.match->isOver(); });
}

void Rooms::OnClosed(Session& gone) {
    Room* room = Of(gone);
    if (!room) return;
    const Side side = room->SideOf(gone);
    room->seats[side].game = nullptr;
    if (room->match) room->match->Leave(side);
}
}  // namespace Service::Versus

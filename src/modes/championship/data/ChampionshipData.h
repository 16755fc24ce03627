#pragma once
#include "modes/championship/data/ChampionshipRoom.h"
#include "modes/championship/data/ChampionshipSchedule.h"

namespace Championship {
// What a bracket is drawn from.
struct ChampionshipData {
    Shared<RoomInfo> roomInfo;
    Schedule schedule;
    UserList userList;
};
}  // namespace Championship

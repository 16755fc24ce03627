#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "facts/championship/data/ChampionshipSchedule.h"

namespace Championship {
// What a bracket is drawn from.
struct ChampionshipData {
    Shared<RoomInfo> roomInfo;
    Schedule schedule;
    UserList userList;
};
}  // namespace Championship

#pragma once
#include "service/server/Session.h"

namespace Service::ContentsLocks {
// He steps into that part of the game. What an operator has closed since his last visit to the lobby sends him back.
void MeetAt(Session& player, int contentsID);
}  // namespace Service::ContentsLocks

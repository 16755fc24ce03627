#pragma once
#include "service/server/Session.h"

// Letters with something in them.
namespace Service::Mail {
enum class From { League = 1, Sponsors, Friends };  // as CommonMailTypeTBL titles them

void Send(Session& player, From from, int itemTID, int64_t count);
void KeepWhileClosed(Session& player);  // no letter runs out in a game whose mail box can't be opened
}  // namespace Service::Mail

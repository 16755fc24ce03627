#pragma once
#include "service/Session.h"

// Letters with something in them.
namespace Service::Mail {
enum class From { League = 1, Sponsors, Friends };  // as CommonMailTypeTBL titles them

void Send(Session& player, From from, int itemTID, int64_t count);
}  // namespace Service::Mail

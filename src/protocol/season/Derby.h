#pragma once
#include "net/Result.h"

// The home run derby of this round. Each answer lays it out anew, in ScheduleManager::hrDerby.
namespace Net::GProtocol {
Result OnSend_R_SEASON_HRDERBY_INFO();    // the first one begins it
Result OnSend_R_SEASON_HRDERBY_RESULT();  // what is decided of the round at hand
}  // namespace Net::GProtocol

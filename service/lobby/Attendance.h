#pragma once
#include "service/server/Session.h"

namespace Service::Attendance {
void GiveToday(Session& player);  // once a day
}

#pragma once
#include "service/Session.h"

namespace Service::Attendance {
void GiveToday(Session& player);  // once a day
}

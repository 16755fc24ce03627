#pragma once

namespace Attendance {
// One message box for all schedules: how far the player is, and what he got today or, once he knows, what comes next.
void OpenNotice();
}  // namespace Attendance

#pragma once
#include <vector>

#include "runtime/object/Shared.h"

struct MissionRepeatTBLData;

// The repeated missions that run. A day deals only some of its kind, the same to everybody; the week's and the month's
// are all there.
namespace Service::Missions {
std::vector<Row<MissionRepeatTBLData>> Dealt(int day);         // in the table's order
Row<MissionRepeatTBLData> FindDealt(int missionTID, int day);  // none for one that doesn't run then
}  // namespace Service::Missions

#pragma once
#include "runtime/object/Shared.h"

class MyClubManager;

// What the whole game asks for: today's facts, and the managers of modes and features. A manager is empty until the
// game's data has started.
namespace DataCenter {
namespace GlobalData {
inline int dayOfWeek = -1;  // the server's; 0 is Sunday, -1 before it told
}
namespace Inst {
inline Shared<MyClubManager> myClubMgr;
}
}  // namespace DataCenter

#pragma once
#include "foundation/timers/ExpireTimer.h"
#include "runtime/base/Enum.h"

namespace FriendBox {
ENUM(MainTab, Friend, Request, Search)
ENUM(ReqSubTab, Recv, Send)

// Where the friend box stands. Each opening brings a new one.
struct SetInfo {
    MainTab curMainTab = MainTab::Friend;
    ReqSubTab curReqTab = ReqSubTab::Recv;
    ExpireTimer timer;  // until other players can be recommended
};
}  // namespace FriendBox

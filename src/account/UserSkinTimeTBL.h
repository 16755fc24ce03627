#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(SkinTime, Morning, Afternoon, Night, Max)

struct UserSkinTimeData {
    int month = 0;
    std::array<int, 3> times{};  // the hours at which morning, afternoon and night begin

    COLUMNS(month, times)
};

// What time of day it is in the lobby.
class UserSkinTimeTBL : public KeyedTable<UserSkinTimeTBL, UserSkinTimeData, &UserSkinTimeData::month> {
public:
    static SkinTime GetTime();  // now
};

#pragma once
#include "runtime/base/Enum.h"

// What missions and achievements count. The tables name it by number.
ENUM(MissionType, None, Login,  // days
     Visit,                     // the screen whose packet the value names
     GiftFriend, WatchVideo, Buy, OpenPack, TakeMail, PredictGame,
     FinishMissions,       // of the same term
     PlayMatch, WinMatch)  // to its end
ENUM(MissionTermType, None, Daily, Weekly, Monthly)
ENUM(MissionRole, None, Sub, Main)

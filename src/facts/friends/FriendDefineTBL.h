#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(FriendDefineData, ListMax, ListAcceptMax, ListSendMax, RecomMax, ListSearchMax, ListDeleteMax, SendLimitDay,
     RecomRefreshDelay, FriendshipMax, FriendshipDayStack, FriendshipRewardID, FriendshipRewardValue,
     FriendListDelLimitTime, FriendRecomConditionUserlevel, FriendRecomPrepareListCount, Max)

// The rules of friendship.
class FriendDefineTBL : public DefineTable<FriendDefineTBL, FriendDefineData> {};

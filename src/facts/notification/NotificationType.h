#pragma once
#include "runtime/base/Enum.h"

// The red dots and numbers on buttons. Below 1000 the service counts, from C_ on the game does; X_ are counts that
// answers bring along.
namespace Notification {
// clang-format off
ENUM(Type, None, MissionDaily, MissionGuide, MissionEvent, MissionGrow, MissionAchievement, MissionDailyReset,
     FriendReward = 10, FriendRequestRecv = 12, MailBox = 20, ShopFree = 30, GameEmblem = 41, GameUISkin,
     MissionWeekly = 51, MissionMonthly, MissionWeeklyReset, MissionMonthlyReset,
     MyClubHeadCoach = 100, MyClubFarmCoach, MyClubScouter, MyClubTrainer, MyClubExpMax, MyClubUniform, MyClubPatch,
     MyClubAuctionRegist, MyClubAuctionBid,
     C_Alarm = 1000, C_MyClubTrainingMax_Lineup, C_MyClubTrainingMax_Storage, C_MyClubTrainingMax_Inven,
     C_MyClubExpMax_Lineup, C_MyClubExpMax_Storage, C_MyClubExpMax_Inven, C_NewCard, C_NewItem, C_NewItem_Tab2,
     C_NewItem_Tab3, C_NewItem_Tab4, C_NewItem_Tab5,
     X_FriendReqExpire = 2000, X_MailExpire, X_MyClubEquip)
// clang-format on
}  // namespace Notification

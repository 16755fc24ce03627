#pragma once
#include <map>
#include <vector>

#include "foundation/timers/ExpireTimer.h"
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

struct Data {
    void Set(Type newType, int newCount, int newStartSec, int newEndSec);
    bool isValid() const { return count > 0 && startTimer.isExpire() && !endTimer.isExpire(); }

    Type type = Type::None;
    int count = 0;
    int startSec = 0, remainSec = 0;  // from the last Set until it is shown, and until it is over
    ExpireTimer startTimer, endTimer;
};

class Instance {
public:
    void Initialize() { ClearDatas(); }
    void AddData(Type type, int count, int startSec, int endSec) { dicDatas[type].Set(type, count, startSec, endSec); }
    void AddDataByClient(Type type, int count);  // from now on
    void ForceExpire(Type type);                 // the player has seen it
    void RemoveData(Type type);
    void ClearDatas();

    // Lists anew what there is to see, and sets the alarm that stands for all of it. The dots on buttons follow.
    void Refresh();
    void ClearMessages() { lstMsgs.clear(); }

    bool IsValid(Type type) const { return GetData(type); }
    const Data* GetData(Type type) const;     // none while it isn't valid
    const Data* GetMessage(Type type) const;  // the same, for what is listed
    std::vector<const Data*> GetMessages() const;
    int messageCount() const { return int(lstMsgs.size()); }

private:
    std::map<Type, Data> dicDatas;
    std::vector<Type> lstMsgs;
};
}  // namespace Notification

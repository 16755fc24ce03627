#pragma once
#include <map>
#include <vector>

#include "facts/notification/NotificationType.h"
#include "foundation/timers/ExpireTimer.h"
#include "runtime/object/Signal.h"

// The red dots and numbers on buttons.
namespace Notification {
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
    static inline Signal changed;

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

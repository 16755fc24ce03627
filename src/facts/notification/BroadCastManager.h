#pragma once
#include <deque>
#include <optional>
#include <string>

#include "foundation/Singleton.h"

// What the server tells everybody: who got which card.
struct BroadCastBase {
    int broadcastType = 0;  // of CommonBroadCastTBL
    struct {
        std::string userName;
        int64_t amount = 0;
        int cardTID = 0;
        int count = 0;
    } extraValues;
};

// They wait here until the ticker has time for them.
class BroadCastManager : public Singleton<BroadCastManager> {
public:
    void Initialize() { CleanUp(); }
    void Destroy() { CleanUp(); }
    void CleanUp() { queDatas.clear(); }

    bool isUpdate() const { return !queDatas.empty(); }
    void Push(BroadCastBase broadcast);  // of too many the oldest goes
    std::optional<BroadCastBase> Pop();  // the oldest

private:
    std::deque<BroadCastBase> queDatas;
};

#pragma once
#include <map>
#include <vector>

#include "foundation/Singleton.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Action.h"

ENUM(RefreshKey, GetPlayerCard, GetMyClubPoint, Skin, UserInfo, ChallengePoint)

// What some boxes tell as they close: something of this kind may have changed while they lay over the others. The facts
// listen and raise their signals. Whoever changes a fact raises its Signal himself.
class RefreshUI : public Singleton<RefreshUI> {
public:
    static void Refresh(RefreshKey key);
    static void Refresh(RefreshKey key, int uid);  // only the first one of that owner

    // For the whole run
    static bool Listen(RefreshKey key, void (*act)());

    // For as long as a screen is open
    static void Add(Action<> action, RefreshKey key, int uid = 0);
    static void Remove(RefreshKey key);  // everybody's
    static void Remove(RefreshKey key, int uid);
    static void Clear() { Inst().dics.clear(); }

private:
    struct RefreshUIData {
        int UID = 0;
        Action<> action;
    };
    std::map<RefreshKey, std::vector<RefreshUIData>> dics;
    std::map<RefreshKey, std::vector<void (*)()>> listeners;
};

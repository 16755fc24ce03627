#pragma once
#include <map>
#include <vector>

#include "foundation/Singleton.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Action.h"

ENUM(RefreshKey, GetPlayerCard, GetMyClubPoint, Skin, UserInfo, ChallengePoint, Championship)

// Screens that show the same thing register here to be drawn anew; whoever changes it calls Refresh.
class RefreshUI : public Singleton<RefreshUI> {
public:
    static void Add(Action<> action, RefreshKey key, int uid = 0);
    static void Refresh(RefreshKey key);
    static void Refresh(RefreshKey key, int uid);  // only the first one of that owner
    static void Remove(RefreshKey key);            // everybody's
    static void Remove(RefreshKey key, int uid);
    static void Clear() { Inst().dics.clear(); }

private:
    struct RefreshUIData {
        int UID = 0;
        Action<> action;
    };
    std::map<RefreshKey, std::vector<RefreshUIData>> dics;
};

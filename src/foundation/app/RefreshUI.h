#pragma once
#include <map>
#include <vector>

#include "foundation/Singleton.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Action.h"

ENUM(RefreshKey, GetPlayerCard, GetMyClubPoint, UserInfo, ChallengePoint)

// Data tells, screens listen. Whoever changes a fact calls Refresh and needn't know who shows it; each screen that does
// registers here, and draws itself anew.
class RefreshUI : public Singleton<RefreshUI> {
public:
    static void Refresh(RefreshKey key);
    static void Refresh(RefreshKey key, int uid);  // only the first one of that owner

    // For the whole run, in a screen's own file. What it calls does nothing while the screen isn't there:
    //     static const bool listens = RefreshUI::Listen(RefreshKey::Wallet, MainTopUI::Refresh);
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

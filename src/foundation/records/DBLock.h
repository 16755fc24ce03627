#pragma once
#include <set>

#include "runtime/base/Clock.h"

namespace Tavo::DB {
// Statements that are on their way, by their key, so that none is asked for twice.
class DBLock {
public:
    static bool Lock(int key) {  // false when it is held already
        bool isNew = dbKeyLock.insert(key).second;
        if (isNew) RefreshLockTime();
        return isNew;
    }
    static void Unlock(int key) { dbKeyLock.erase(key); }
    static void UnlockAll() { dbKeyLock.clear(); }
    static bool IsLock(int key) { return dbKeyLock.contains(key); }
    static void RefreshLockTime() { lockedTime = Clock::Now(); }
    // One is held, and none was taken for so many seconds.
    static bool IsDisorder(double seconds) {
        return !dbKeyLock.empty() && (Clock::Now() - lockedTime).totalSeconds() >= seconds;
    }

private:
    static inline std::set<int> dbKeyLock;
    static inline DateTime lockedTime = Clock::Now();
};
}  // namespace Tavo::DB

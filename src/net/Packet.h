#pragma once
#include <array>
#include <vector>

#include "net/wire/PacketIds.h"

// Which requests wait for their answer: each may do so only once at a time.
class Packet {
public:
    static bool IsLock(uint16_t id);
    static bool Lock(uint16_t id);  // false when it is locked already
    static void Unlock(uint16_t id);

    static void UnlockAll() { Ids(SERVER_TYPE::GSERVER).clear(); }
    static void UnlockAllAX() { Ids(SERVER_TYPE::ASERVER).clear(); }
    static void UnlockAllCX() { Ids(SERVER_TYPE::CSERVER).clear(); }
    static void UnlockAllChX() { Ids(SERVER_TYPE::CHAMPSERVER).clear(); }

    static bool isAnyLocked(SERVER_TYPE server) { return !Ids(server).empty(); }
    // Something is locked, and nothing new was for so many seconds.
    static bool IsDisorder(double limit);
    static void RefreshLockTime();

private:
    static std::vector<uint16_t>& Ids(SERVER_TYPE server) { return locked.at(+server); }

    static inline std::array<std::vector<uint16_t>, +SERVER_TYPE::SERVER_MAX> locked;
    static inline double lockedTime = 0;  // real time
};

#pragma once
#include <array>
#include <functional>
#include <vector>

#include "net/wire/PacketIds.h"
#include "net/wire/PacketRead.h"

// Which requests wait for their answer, each only once at a time, and who wants to hear it.
class Packet {
public:
    using Asker = std::function<void(PacketRead answer)>;

    static bool IsLock(uint16_t id) { return Find(id); }
    static bool Lock(uint16_t id, Bytes fields = {});  // false when it is locked already
    static void Unlock(uint16_t id);

    // False when the request that waits isn't the same.
    static bool AddAsker(uint16_t id, const Bytes& fields, Asker asker);
    static std::vector<Asker> AskersOf(const PacketRead& answer);

    static void UnlockAll() { Requests(SERVER_TYPE::GSERVER).clear(); }
    static void UnlockAllAX() { Requests(SERVER_TYPE::ASERVER).clear(); }
    static void UnlockAllCX() { Requests(SERVER_TYPE::CSERVER).clear(); }
    static void UnlockAllChX() { Requests(SERVER_TYPE::CHAMPSERVER).clear(); }

    static bool isAnyLocked(SERVER_TYPE server) { return !Requests(server).empty(); }
    // Something is locked, and nothing new was for so many seconds.
    static bool IsDisorder(double limit);
    static void RefreshLockTime();

private:
    struct Locked {
        uint16_t id = 0;
        Bytes fields;
        std::vector<Asker> askers;
    };
    static std::vector<Locked>& Requests(SERVER_TYPE server) { return locked.at(+server); }
    static Locked* Find(uint16_t id);

    static inline std::array<std::vector<Locked>, +SERVER_TYPE::SERVER_MAX> locked;
    static inline double lockedTime = 0;  // real time
};

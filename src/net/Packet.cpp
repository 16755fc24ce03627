#include "net/Packet.h"

#include "runtime/base/Clock.h"

bool Packet::IsLock(SERVER_TYPE server, int32_t id) { return std::ranges::count(Ids(server), id); }

bool Packet::Lock(SERVER_TYPE server, int32_t id) {
    if (IsLock(server, id)) return false;
    Ids(server).push_back(id);
    RefreshLockTime();
    return true;
}

void Packet::Unlock(SERVER_TYPE server, int32_t id) { std::erase(Ids(server), id); }

bool Packet::IsDisorder(double limit) {
    bool any = std::ranges::any_of(locked, [](auto& ids) { return !ids.empty(); });
    return any && Clock::RealTime() - lockedTime >= limit;
}

void Packet::RefreshLockTime() { lockedTime = Clock::RealTime(); }

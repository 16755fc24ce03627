#include "net/Packet.h"

#include "runtime/base/Clock.h"

bool Packet::IsLock(uint16_t id) { return std::ranges::count(Ids(Net::ServerOf(id)), id); }

bool Packet::Lock(uint16_t id) {
    if (IsLock(id)) return false;
    Ids(Net::ServerOf(id)).push_back(id);
    RefreshLockTime();
    return true;
}

void Packet::Unlock(uint16_t id) { std::erase(Ids(Net::ServerOf(id)), id); }

bool Packet::IsDisorder(double limit) {
    bool any = std::ranges::any_of(locked, [](auto& ids) { return !ids.empty(); });
    return any && Clock::RealTime() - lockedTime >= limit;
}

void Packet::RefreshLockTime() { lockedTime = Clock::RealTime(); }

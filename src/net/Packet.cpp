#include "net/Packet.h"

#include "runtime/base/Clock.h"

Packet::Locked* Packet::Find(uint16_t id) {
    auto& requests = Requests(Net::ServerOf(id));
    auto found = std::ranges::find(requests, id, &Locked::id);
    return found != requests.end() ? &*found : nullptr;
}

bool Packet::Lock(uint16_t id, Bytes fields) {
    if (IsLock(id)) return false;
    Requests(Net::ServerOf(id)).push_back({id, std::move(fields), {}});
    RefreshLockTime();
    return true;
}

void Packet::Unlock(uint16_t id) {
    std::erase_if(Requests(Net::ServerOf(id)), [id](auto& request) { return request.id == id; });
}

bool Packet::AddAsker(uint16_t id, const Bytes& fields, Asker asker) {
    auto* request = Find(id);
    if (!request || request->fields != fields) return false;
    request->askers.push_back(std::move(asker));
    return true;
}

std::vector<Packet::Asker> Packet::AskersOf(const PacketRead& answer) {
    auto id = Net::RequestOf(SERVER_TYPE(answer.GetServerType()), answer.GetPacketType());
    auto* request = id ? Find(*id) : nullptr;
    return request ? request->askers : std::vector<Asker>();
}

bool Packet::IsDisorder(double limit) {
    bool any = std::ranges::any_of(locked, [](auto& ids) { return !ids.empty(); });
    return any && Clock::RealTime() - lockedTime >= limit;
}

void Packet::RefreshLockTime() { lockedTime = Clock::RealTime(); }

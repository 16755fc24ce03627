#include "service/server/Tickets.h"

#include "net/wire/SecureRandom.h"

namespace Service {
ReconnectTicket Tickets::Issue(int64_t account) {
    ReconnectTicket ticket{SecureRandom<int32_t>(), SecureRandom<int32_t>()};
    tickets[account] = {ticket};
    return ticket;
}

void Tickets::Dropped(int64_t account) {
    auto found = tickets.find(account);
    if (found != tickets.end()) found->second.end = Time::now() + lifetime;
}

std::optional<int64_t> Tickets::Redeem(const ReconnectTicket& ticket) {
    std::erase_if(tickets, [](auto& entry) { return entry.second.end < Time::now(); });
    auto found = std::ranges::find_if(tickets, [&](auto& entry) { return entry.second.ticket == ticket; });
    if (found == tickets.end()) return {};
    int64_t account = found->first;
    tickets.erase(found);
    return account;
}
}  // namespace Service

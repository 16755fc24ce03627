#pragma once
#include <chrono>
#include <map>
#include <optional>

#include "net/wire/SystemPackets.h"

namespace Service {
// What lets a dropped connection go on without a new login. Each account has one ticket at most; it is random, works
// once, and ends some time after its connection did.
class Tickets {
public:
    ReconnectTicket Issue(int64_t account);
    // The account's connection is gone: from now on the ticket's time runs.
    void Dropped(int64_t account);
    void Withdraw(int64_t account) { tickets.erase(account); }
    // The account, or none for a ticket that is wrong, used or too old.
    std::optional<int64_t> Redeem(const ReconnectTicket& ticket);

    std::chrono::seconds lifetime{600};

private:
    using Time = std::chrono::steady_clock;
    struct Issued {
        ReconnectTicket ticket;
        Time::time_point end = Time::time_point::max();
    };
    std::map<int64_t, Issued> tickets;
};
}  // namespace Service

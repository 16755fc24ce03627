#include "service/championship/Hall.h"

#include "net/wire/SecureRandom.h"

namespace Service::Cups {
// A game takes only a positive number for a room that it is in.
int32_t Hall::SecretOf(int64_t account) {
    auto& secret = secrets[account];
    while (!secret) secret = SecureRandom<int32_t>() & INT32_MAX;
    return secret;
}

bool Hall::Admit(const Session& seat, int64_t account, int32_t secret) {
    if (SecretOf(account) != secret) strangers.insert(&seat);
    return !strangers.contains(&seat);
}

// A connection is one member's: whoever comes in with another account has left with the first.
void Hall::Enter(Session& seat) {
    std::erase_if(seats, [&](auto& taken) { return taken.second == &seat; });
    seats[seat.account] = &seat;
}

Session* Hall::Of(int64_t account) const {
    auto seat = seats.find(account);
    return seat == seats.end() ? nullptr : seat->second;
}

void Hall::SetReady(int64_t account, bool isReady) {
    auto cup = Cup::Of(server.store, account);
    if (!cup || cup->Require(account).isReady == isReady) return;
    cup->Require(account).isReady = isReady;
    cup->Save(server.store);
    Tell(*cup, Net::E_CHAMP_CHANGE_READY_STATE{int(account), isReady});
}

void Hall::OnClosed(Session& gone) {
    strangers.erase(&gone);
    if (std::erase_if(seats, [&](auto& taken) { return taken.second == &gone; }))
        server.Transact([&] { SetReady(gone.account, false); });
}
}  // namespace Service::Cups

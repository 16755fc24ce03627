#include "service/championship/Hall.h"

namespace Service::Cups {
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
    if (std::erase_if(seats, [&](auto& taken) { return taken.second == &gone; }))
        server.Transact([&] { SetReady(gone.account, false); });
}
}  // namespace Service::Cups

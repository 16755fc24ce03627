#include "service/social/Presence.h"

#include "runtime/base/Random.h"
#include "service/championship/Cup.h"
#include "service/duel/Rooms.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"

namespace Service {
namespace {
// Nobody is gone the moment his match has ended.
int64_t LeavesAt(int64_t neighbour, int64_t met) {
    constexpr int aMinute = 60, least = 3, most = 15;
    return met + Random(uint64_t(met) << 32 | uint64_t(neighbour), "neighbours' leisure").Int(least, most) * aMinute;
}
}  // namespace

bool Presence::IsHere(int64_t account) const {
    const int64_t now = Day::UnixNow();  // a second may end in between
    return Neighbours::isOne(account) ? LastSeen(account) >= now : server.Find(account) != nullptr;
}

int64_t Presence::LastSeen(int64_t account) const {
    const int64_t now = Day::UnixNow();
    // One of a clock that was wrong then doesn't count.
    const auto visit =
        server.store.Value<int64_t>("SELECT at FROM lastVisit WHERE account = ? AND at <= ?", account, now);
    if (!Neighbours::isOne(account)) return server.Find(account) ? now : visit.value_or(now);
    if (IsMet(account)) return now;
    const int64_t usual = Neighbours::LastSeen(int(account), now);
    return visit ? std::max(usual, std::min(now, LeavesAt(account, *visit))) : usual;
}

void Presence::NoteVisit(int64_t account) const {
    server.store.Run("INSERT OR REPLACE INTO lastVisit (account, at) VALUES (?, ?)", account, Day::UnixNow());
}

bool Presence::IsMet(int64_t neighbour) const {
    return server.The<Duel::Rooms>().With(neighbour) || Cups::Cup::IdOf(server.store, neighbour);
}

std::set<int64_t> Presence::Company() const {
    std::set<int64_t> met;
    server.The<Duel::Rooms>().Find([&](Duel::Room& room) {
        for (auto& seat : room.seats)
            if (Neighbours::isOne(seat.account) && room.Holds(seat)) met.insert(seat.account);
        return false;
    });
    for (auto [account] : server.store.Rows<int64_t>("SELECT account FROM cupMember WHERE account > ? AND NOT isGone",
                                                     Neighbours::firstAccount))
        met.insert(account);
    return met;
}

void Presence::EverySecond() {
    auto met = Company();
    if (met == company) return;
    std::vector<int64_t> cameOrLeft;
    std::ranges::set_symmetric_difference(met, company, std::back_inserter(cameOrLeft));
    if (server.Transact([&] { std::ranges::for_each(cameOrLeft, [this](int64_t who) { NoteVisit(who); }); }))
        company = std::move(met);
}

void Presence::OnClosed(Session& gone) {
    if (gone.isGame) server.Transact([&] { NoteVisit(gone.account); });
}
}  // namespace Service

#include "service/championship/Guests.h"

#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "runtime/base/Random.h"
#include "service/championship/Describe.h"
#include "service/championship/Hall.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"

namespace Service::Cups::Guests {
namespace {
constexpr int secondsBetween = 10;  // two of them

bool MayPlay(int account, const Cup& cup) {
    const auto limit = cup.limit();
    return !limit || Team::OfNeighbour(*cup.teams(), account).Keeps(*limit);
}

std::optional<int> ChooseFree(Store& store, Random& luck, const Cup& cup) {
    std::vector<int> free;
    for (auto& who : NeighbourTBL::GetDatas())
        if (!store.Value<int>("SELECT 1 FROM cupMember WHERE account = ? AND NOT isGone", who.accountID))
            free.push_back(who.accountID);
    while (!free.empty()) {
        const auto who = free.begin() + luck.Int(0, int(free.size()));
        if (MayPlay(*who, cup)) return *who;
        free.erase(who);
    }
    return {};
}

// In a room of their own they keep a place for a person.
int PlacesFor(const Cup& cup) { return cup.size()->entryMax - int(cup.members.size()) - !cup.people(); }

void Open(Session& player, int64_t now) {
    Random& luck = Random::Stream("cups");
    Cup cup;
    const auto host = ChooseFree(player.store(), luck, cup);
    if (!host) return;
    const auto defaults = ChampionshipDefaultOptionTBL::GetData(+::Championship::ChampMode::Custom);
    cup.host = *host;
    cup.name = NeighbourTBL::GetData(*host)->name + " Cup";
    cup.inningTID = defaults->inningOptionTID, cup.entryTID = luck.Int(1, defaults->entryOptionTID + 1);
    cup.costTID = defaults->costOptionTID, cup.playerTypeTID = defaults->playerOptionTID;
    cup.deadline =
        now + ChampionshipDefineTBL::GetData(ChampionshipDefineData::ChampionshipRecruitTime) * secondsOfAMinute;
    cup.Create(player.store());
    cup.Join(player.store(), *host, now, {});
}
}  // namespace

bool Add(Server& server, Cup& cup, int64_t when) {
    Random luck(uint64_t(cup.id), "guests " + std::to_string(cup.members.size()));
    const auto guest = PlacesFor(cup) > 0 ? ChooseFree(server.store, luck, cup) : std::nullopt;
    if (!guest) return false;
    cup.Join(server.store, *guest, when, {});
    server.As(cup.host,
              [&](Session& host) { server.The<Hall>().Tell(cup, Net::E_CHAMP_JOIN{Told(host, cup.members.back())}); });
    return true;
}

bool Enter(Store& store, Cup& cup, int64_t when) {
    Random luck(uint64_t(cup.id), "entrants " + std::to_string(cup.members.size()));
    const auto guest = ChooseFree(store, luck, cup);
    if (guest) cup.Join(store, *guest, when, {});
    return guest.has_value();
}

void Arrive(Server& server, Cup& cup, int64_t until) {
    if (cup.pin || cup.officialID || cup.fee()->guestCost || cup.members.empty()) return;
    const int64_t opened = cup.members.front().joined;
    const int64_t expected = (until - opened) / secondsBetween + Neighbours::isOne(cup.host);
    for (int64_t here = std::ssize(cup.members) - cup.people(); here < expected; ++here)
        if (!Add(server, cup, opened + (here + 1) * secondsBetween)) return;
}

void KeepRoomsOpen(Session& player) {
    constexpr int rooms = 3, leastSeconds = 100;
    Neighbours::MoveIn(player);
    const int64_t now = Day::UnixNow();
    const int open = *player.store().Value<int>(
        "SELECT count(*) FROM cup WHERE state = ? AND official = 0 AND host > ? AND deadline > ?", +ChampState::Wait,
        Neighbours::firstAccount, now + leastSeconds);
    for (int missing = rooms - open; missing > 0; --missing) Open(player, now);
}
}  // namespace Service::Cups::Guests

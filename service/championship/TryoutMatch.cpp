#include "service/championship/TryoutMatch.h"

#include "protocol/packets/TournamentPackets.h"
#include "runtime/base/Random.h"
#include "service/championship/Official.h"
#include "service/duel/Company.h"
#include "service/duel/QuickMatching.h"
#include "service/neighbours/Meetings.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"

namespace Service::Cups {
using Duel::Side;

namespace {
template <class Test>
Duel::Room* FindTryout(Server& server, Test test) {
    return server.The<Duel::Rooms>().Find([&](Duel::Room& room) {
        auto* mode = dynamic_cast<TryoutMatch*>(room.mode.get());
        return mode && !room.isDecided && test(room);
    });
}
bool Has(const Duel::Room& room, int64_t account) {
    return std::ranges::any_of(room.seats, [=](auto& seat) { return seat.account == account; });
}
}  // namespace

TryoutMatch::TryoutMatch(Server& server, const Cup& cup, Party top, Party bottom)
    : MatchRoom(server, cup.inningTID, std::move(top), std::move(bottom)), cupID(cup.id) {}

void TryoutMatch::Open(Server& server, const Cup& cup, int64_t one, int64_t other) {
    auto enter = [&](int64_t account) {
        return Party{account, cup.TeamOf(server.store, account), Neighbours::isOne(account)};
    };
    Party top = enter(one), bottom = enter(other);
    server.The<Duel::Rooms>().Open(
        gameType, other, one,
        std::unique_ptr<TryoutMatch>(new TryoutMatch(server, cup, std::move(top), std::move(bottom))));
}

// It counts from here on: one to which somebody doesn't come is none.
void TryoutMatch::Begin(Duel::Room& room) {
    auto cup = Cup::Find(server.store, cupID);
    if (cup && cup->state == ChampState::Tryout) {
        for (auto& party : parties) cup->Require(party.account).isPlaying = true;
        cup->Save(server.store);
    }
    MatchRoom::Begin(room);
}

Duel::Room* TryoutMatch::Of(Server& server, const Cup& cup, int64_t account) {
    return FindTryout(server, [&](auto& room) { return cup.MemberOf(account) && Has(room, account); });
}

// Whoever is still in one a while after the end of the tryouts holds up the others.
bool TryoutMatch::ArePlayed(Server& server, const Cup& cup) {
    if (Day::UnixNow() >= Official::TryoutEnd(cup) + cup.length()->shutdownTime * secondsOfAMinute) return false;
    return FindTryout(server, [&](auto& room) {
               return !room.isEmpty() && cup.MemberOf(room.seats[Duel::home].account) &&
                      cup.MemberOf(room.seats[Duel::away].account);
           }) != nullptr;
}

void TryoutMatch::GiveUp(Server& server, Cup& cup, Member& member) {
    if (!member.isPlaying || Neighbours::isOne(member.account)) return;
    member.isPlaying = false;
    ++member.losses;
    Duel::Room* room = Of(server, cup, member.account);  // none after the service's end
    auto rival = std::ranges::find_if(cup.members, [&](const Member& other) {
        return other.isPlaying && Neighbours::isOne(other.account) && Of(server, cup, other.account) == room;
    });
    if (rival != cup.members.end()) {
        rival->isPlaying = false;
        ++rival->wins;
    }
    if (room) server.The<Duel::Rooms>().Close(*room);
}

bool TryoutMatch::GiveUpCutOff(Server& server, Cup& cup) {
    bool isAny = false;
    for (auto& member : cup.members) {
        if (!member.isPlaying || Neighbours::isOne(member.account) || Of(server, cup, member.account)) continue;
        GiveUp(server, cup, member);
        isAny = true;
    }
    return isAny;
}

void TryoutMatch::Book(const Outcome& outcome) {
    auto cup = Cup::Find(server.store, cupID);
    if (!cup) return;
    for (Side side : {Duel::away, Duel::home}) {
        const bool hasWon = IsTopWinner(outcome) == (side == Duel::away);
        Neighbours::Meetings::Note(server.store, parties[side].account, Neighbours::Mode::Cup, {hasWon, 0, !hasWon},
                                   Day::UnixNow());
        Member* member = cup->MemberOf(parties[side].account);
        if (!member || !member->isPlaying) continue;
        member->isPlaying = false;
        ++(hasWon ? member->wins : member->losses);
        parties[side].pay.rewards.push_back({Net::MATCH_REWARD::pointsForTryout, hasWon ? Official::pointsOfAWin : 0});
    }
    cup->Save(server.store);
}

void TryoutMatch::OnResultSeen(Session& player, Side side) {
    const auto cup = Cup::Find(server.store, cupID);
    const Member* member = cup ? cup->MemberOf(player.account) : nullptr;
    const int points = member ? Official::StandingOf(*member).points() : 0;
    player.Send(Net::E_NETWORKMATCH_MATCH_END_CHAMP_PRELIMINARY{parties[side].pay.rewards, parties[side].pay.accountExp,
                                                                points});
}

void TryoutQueue::Join(Session& player, const Cup& cup) {
    const double patience = cup.people() > 1 ? 5 : 1;
    Leave(player.account);
    ForgetBusy();
    auto other = std::ranges::find(searches, cup.id, &Search::cupID);
    if (other == searches.end()) return searches.push_back({player.account, cup.id, server.seconds() + patience});
    const int64_t rival = other->account;
    searches.erase(other);
    TryoutMatch::Open(server, cup, rival, player.account);
}

void TryoutQueue::Leave(int64_t account) {
    std::erase_if(searches, [=](auto& search) { return search.account == account; });
}

// Who has found another match meanwhile, as by a friend's invitation.
void TryoutQueue::ForgetBusy() {
    std::erase_if(searches, [&](auto& search) { return !server.The<Duel::QuickMatching>().IsFree(search.account); });
}

void TryoutQueue::EverySecond() {
    ForgetBusy();
    while (auto search = Duel::Company::TakeLonely(searches, server.seconds()))
        server.Transact([&] { MeetNeighbour(*search); });
}

void TryoutQueue::MeetNeighbour(const Search& search) {
    auto cup = Cup::Find(server.store, search.cupID);
    if (!cup || cup->state != ChampState::Tryout) return;
    auto rivals = cup->members;
    std::erase_if(rivals, [](const Member& member) { return !Neighbours::isOne(member.account); });
    if (rivals.empty()) return;
    Random::Stream("cups").Shuffle(rivals);
    auto played = [](const Member& member) {
        return member.isPlaying * Official::mostTryouts + member.wins + member.losses;
    };
    TryoutMatch::Open(server, *cup, std::ranges::min(rivals, {}, played).account, search.account);
}

void TryoutQueue::OnClosed(Session& gone) {
    if (gone.isGame) Leave(gone.account);
}
}  // namespace Service::Cups

#include "service/championship/Invites.h"

#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "protocol/packets/Outcome.h"
#include "service/championship/Describe.h"
#include "service/championship/Guests.h"
#include "service/championship/Hall.h"
#include "service/duel/QuickMatching.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/social/Friends.h"
#include "service/social/InvitingNeighbours.h"

namespace Service::Cups {
using enum ChampionshipDefineData;

void Invites::Ask(Session& member, const Cup& cup, int64_t guest) {
    const double now = server.seconds();
    if (!cup.isOpen(Day::UnixNow())) throw Refusal{E_CHAMP_INVITE_NOT_WAIT_STATE};
    if (cup.isFull()) throw Refusal{E_CHAMP_INVITE_IS_FULL_MEMBER};
    if (!Friends::isHere(server, guest) || !Friends::AreFriends(member, guest))
        throw Refusal{E_CHAMP_INVITE_IS_NOT_LOGIN};
    if (Cup::Of(server.store, guest)) throw Refusal{E_CHAMP_INVITE_ALREADY_JOIN};
    if (!server.The<Duel::QuickMatching>().IsFree(guest)) throw Refusal{E_CHAMP_INVITE_IS_GAME_PLAYING};
    if (auto earlier = asked.find(guest); earlier != asked.end()) {
        const bool isHis = earlier->second.by == member.account;
        if (now < (isHis ? earlier->second.mayBeAskedAgain : earlier->second.expires))
            throw Refusal{E_CHAMP_INVITE_IS_INVITING};
    }
    asked[guest] = {member.account, now + ChampionshipDefineTBL::GetData(ChampionshipInviteAcceptTime),
                    now + ChampionshipDefineTBL::GetData(ChampionshipInviteDelayTime)};
    guests.emplace(cup.id, guest);
    if (Session* game = server.Find(guest))
        game->Send(Net::E_CHAMP_INVITE{Friends::Describe(member, int(member.account)), Told(member, cup, true)});
    else
        thinking[guest] = {cup.id, now + InvitingNeighbours::SecondsToThink()};
}

void Invites::EverySecond() {
    const double now = server.seconds();
    auto decided = std::ranges::find_if(thinking, [=](auto& each) { return now > each.second.until; });
    if (decided == thinking.end()) return;
    const auto [neighbour, thought] = *decided;
    thinking.erase(decided);
    server.Transact([&] { Answer(neighbour, thought.room); });
}

// Who says no just doesn't come.
void Invites::Answer(int64_t neighbour, int room) {
    Settle(neighbour);
    auto cup = InvitingNeighbours::SaysYes() ? Cup::Find(server.store, room) : std::nullopt;
    if (cup) Guests::Accept(server, *cup, int(neighbour), Day::UnixNow());
}

void Invites::Settle(int64_t guest) {
    if (auto invitation = asked.find(guest); invitation != asked.end()) invitation->second.expires = server.seconds();
}

bool Invites::MayKnowPin(const Cup& cup, int64_t account) const {
    return cup.MemberOf(account) || guests.contains({cup.id, account});
}

void Invites::CheckPin(const Cup& cup, int64_t account, int pin) {
    constexpr int mostWrong = 5;
    constexpr double pause = 60;
    if (!cup.pin) return;
    Tries& his = tries[account];
    if (server.seconds() - his.since > pause) his = {0, server.seconds()};
    if (his.wrong >= mostWrong) throw Refusal{E_CHAMP_INVALID_PASSWORD};
    if (cup.pin == pin) return;
    ++his.wrong;
    his.since = server.seconds();
    throw Refusal{E_CHAMP_INVALID_PASSWORD};
}

void Invites::OnClosed(Session& gone) {
    auto invitation = asked.find(gone.account);
    if (!gone.isGame || invitation == asked.end()) return;
    const int64_t by = invitation->second.by;
    const bool isOpen = server.seconds() < invitation->second.expires;
    asked.erase(invitation);
    if (auto* seat = isOpen ? server.The<Hall>().Of(by) : nullptr)
        seat->Send(Net::Outcome<Net::E_CHAMP_INVITE_FAIL>{uint16_t(+E_CHAMP_INVITE_IS_NOT_LOGIN), {int(gone.account)}});
}
}  // namespace Service::Cups

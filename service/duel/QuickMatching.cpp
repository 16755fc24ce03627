#include "service/duel/QuickMatching.h"

#include "facts/quickmatch/QuickMatchTeamTBL.h"
#include "protocol/packets/QuickMatchPackets.h"
#include "service/championship/Cup.h"
#include "service/duel/Company.h"
#include "service/matches/QuickMatches.h"
#include "service/neighbours/Lives.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/social/Invitations.h"

namespace Service::Duel {
namespace {
const Handler search([](Session& player, const Net::R_QUICKMATCH_RANDOM_Q_JOIN& asked,
                        Net::A_QUICKMATCH_RANDOM_Q_JOIN&) {
    auto& matching = player.server.The<QuickMatching>();
    if (!QuickMatchTeamTBL::GetData(asked.quickTeamTID)) return E_MATCHROOM_INVALID_TEAM;
    if (!PlayTypeSettingTBL::GetData(asked.playTypeSettingTID)) return E_QUICKMATCH_INVALID_PLAYTYPE;
    if (!matching.IsFree(player.account)) return matching.WhyBusy(player.account);
    Invitations::End(player);
    matching.Join(player, asked.playTypeSettingTID, asked.quickTeamTID);
    return S_SUCCESS;
});

const Handler endSearch([](Session& player, const Net::R_QUICKMATCH_RANDOM_Q_CANCEL&,
                           Net::A_QUICKMATCH_RANDOM_Q_CANCEL&) {
    player.server.The<QuickMatching>().Leave(player);
    return S_SUCCESS;
});
}  // namespace

void QuickMatching::Join(Session& player, int playTypeTID, int quickTeamTID) {
    auto other = std::ranges::find(searches, playTypeTID, &Search::playTypeTID);
    if (other == searches.end())
        return searches.push_back({&player, playTypeTID, quickTeamTID, server.seconds() + Company::SecondsAlone()});
    const int64_t host = other->player->account;
    searches.erase(other);
    Meet(QuickRoom::AgainstAnybody, playTypeTID, host, player.account);
}

void QuickMatching::Leave(Session& player) {
    if (std::erase_if(searches, [&](auto& search) { return search.player == &player; })) return;
    auto& rooms = server.The<Rooms>();
    Room* room = rooms.With(player.account);
    const bool isQuickMatch = room && dynamic_cast<QuickRoom*>(room->mode.get());
    if (isQuickMatch && !room->match) rooms.Close(*room, player.account);
}

bool QuickMatching::IsSearching(int64_t account) const {
    return std::ranges::any_of(searches, [&](auto& search) { return search.player->account == account; });
}

bool QuickMatching::IsFree(int64_t account) const {
    const bool hasCup = Neighbours::isOne(account) && Cups::Cup::IdOf(server.store, account);
    return !hasCup && !IsSearching(account) && !server.The<Rooms>().With(account);
}

// A match that he has left may wait for him.
Net::ReturnCode QuickMatching::WhyBusy(int64_t account) const {
    const Room* room = server.The<Rooms>().With(account);
    return room && room->match ? E_VERSUS_EXISTS_MATCH : E_QUICKMATCH_ALREADY_JOIN_Q;
}

void QuickMatching::Meet(QuickRoom::Kind kind, int playTypeTID, int64_t host, int64_t guest) {
    auto rule = PlayTypeSettingTBL::GetData(playTypeTID);
    server.The<Rooms>().Open(kind, host, guest, std::make_unique<QuickRoom>(server, kind, host, rule));
}

void QuickMatching::Welcome(Session& player) {
    QuickMatches::DropOpen(player);  // from which his game has broken off
    TellNews(player);
    WithLeftMatch(player, &QuickRoom::OfferWayBack);
}

bool QuickMatching::LeadBack(Session& player) {
    return WithLeftMatch(player, &QuickRoom::LeadBack) || TellNews(player);
}

bool QuickMatching::WithLeftMatch(Session& player, void (QuickRoom::*act)(Session&, const Room&) const) {
    Room* room = server.The<Rooms>().With(player.account);
    auto* mode = room ? dynamic_cast<QuickRoom*>(room->mode.get()) : nullptr;
    const bool isOn = mode && room->match && !room->isDecided;
    if (!isOn || room->seats[room->SideOf(player.account)].hasGivenUp) return false;
    (mode->*act)(player, *room);
    return true;
}

void QuickMatching::NotePlayed(int64_t one, int64_t other) {
    lastOpponents[one] = other;
    lastOpponents[other] = one;
}

bool QuickMatching::HavePlayed(int64_t one, int64_t other) const {
    auto isLast = [&](int64_t his, int64_t opponent) {
        auto found = lastOpponents.find(his);
        return found != lastOpponents.end() && found->second == opponent;
    };
    return isLast(one, other) && isLast(other, one);
}

void QuickMatching::EverySecond() {
    if (auto search = Company::TakeLonely(searches, server.seconds())) server.Transact([&] { MeetNeighbour(*search); });
}

// One whose club is about as strong as the team that he brings.
void QuickMatching::MeetNeighbour(const Search& search) {
    const int strength = QuickTeam::OverallOf(*search.player, search.quickTeamTID);
    const int neighbour = Company::FindFor(
        *search.player, [&](int other) { return std::abs(Neighbours::StrengthOf(other, Day::UnixNow()) - strength); });
    if (!neighbour) return Join(*search.player, search.playTypeTID, search.quickTeamTID);
    Meet(QuickRoom::AgainstAnybody, search.playTypeTID, search.player->account, neighbour);
}

void QuickMatching::OnClosed(Session& gone) {
    std::erase_if(searches, [&](auto& search) { return search.player == &gone; });
}
}  // namespace Service::Duel

/*
 * Brings together players who look for a match on the action ladder. A join request is checked,
 * then Join either opens a room with a waiting player who shares a kind or puts the search at the
 * end of `searches`. EverySecond takes out one who has waited too long and MeetNeighbour finds him
 * a neighbour instead. Each search holds a bare Session pointer, so OnClosed has to drop it when
 * that session ends.
 */
#include "service/ladder/ActionQueue.h"

#include "facts/ladder/MyClubVersusKindInningTBL.h"
#include "protocol/packets/LadderMatchPackets.h"
#include "runtime/base/Random.h"
#include "service/duel/Company.h"
#include "service/ladder/ActionRoom.h"
#include "service/ladder/Entrant.h"
#include "service/ladder/OpenMatches.h"
#include "service/ladder/Rankings.h"
#include "service/server/Always.h"

namespace Service::Ladder {
namespace {
// Each kind must be a row of the table, belong to the action ladder and be switched on. An empty
// list is refused as well, since MeetNeighbour later draws one of the kinds.
void CheckKinds(const std::vector<uint8_t>& kinds) {
    for (int kind : kinds)
        if (auto row = MyClubVersusKindInningTBL::GetData(kind); !row || row->type != +ActionRoom::ladder || !row->isOn)
            throw Refusal{E_PLAYTYPE_IS_INVALID};
    if (kinds.empty()) throw Refusal{E_PLAYTYPE_IS_INVALID};
}

const Handler joinQueue([](Session& player, const Net::R_VERSUS_ACTION_Q_JOIN& asked, Net::A_VERSUS_ACTION_Q_JOIN&) {
    CheckKinds(asked.kindInningTIDs);
    const Season season = Now(player);
    if (!Find(player, player.account, ActionRoom::ladder, season.number))
        return E_VERSUS_IS_UNABLE;  // it isn't placed yet
    // Both are asked: a room is there before ActionRoom::Begin saves the open match, and the saved
    // match can outlast the room.
    if (OpenMatches::Find(player, ActionRoom::ladder) || player.server.The<Duel::Rooms>().With(player.account))
        return E_VERSUS_EXISTS_MATCH;
    if (!Entrant::Of(player, player.account, ActionRoom::ladder, season).isComplete())
        return E_MYCLUB_NOT_EXISTS_LINEUP;
    player.server.The<ActionQueue>().Join(player, asked.kindInningTIDs);
    return S_SUCCESS;
});

const Handler extendSearch([](Session& player, const Net::R_VERSUS_ACTION_Q_EXTEND&, Net::A_VERSUS_ACTION_Q_EXTEND&) {
    // Nothing in the search changes, its waiting time included; the answer only tells whether this
    // very session still has one.
    return player.server.The<ActionQueue>().IsIn(player) ? S_SUCCESS : E_VERSUS_IS_UNABLE;
});

// A search on the highlight ladder is nothing but asking again.
const Handler extendHighlight = Always<Net::R_VERSUS_HIGHLIGHT_Q_EXTEND, Net::A_VERSUS_HIGHLIGHT_Q_EXTEND>();

// Once he was brought together with somebody it is too late.
const Handler cancelSearch([](Session& player, const Net::R_VERSUS_Q_CANCEL& asked, Net::A_VERSUS_Q_CANCEL& answer) {
    answer.ladderType = asked.ladderType;
    // Leave is tried first, and if it removed a search the cancel has worked. Only when there was
    // none does a room mean that he is too late; with neither, cancelling still succeeds. Other
    // ladders have no search here to remove.
    if (TypeOf(asked.ladderType) == ActionRoom::ladder && !player.server.The<ActionQueue>().Leave(player) &&
        player.server.The<Duel::Rooms>().With(player.account))
        return E_VERSUS_EXISTS_MATCH;
    return S_SUCCESS;
});

// He is told anew where his match goes on.
const Handler findRoom([](Session& player, const Net::R_VERSUS_ACTION_MATCH_CONTINUE&,
                          Net::A_VERSUS_ACTION_MATCH_CONTINUE& answer) {
    Duel::Room* room = player.server.The<Duel::Rooms>().With(player.account);
    if (!room || !OpenMatches::Find(player, ActionRoom::ladder)) return E_VERSUS_IS_MATCH_END;
    const auto [host, port] = player.server.AddressFor(player, SERVER_TYPE::ASERVER);
    answer = {room->seats[room->SideOf(player.account)].secret, {host}, port};
    return S_SUCCESS;
});
}  // namespace

void ActionQueue::Join(Session& player, std::vector<uint8_t> kinds) {
    // This also keeps him from being paired with his own earlier search in the loop below.
    Leave(player);  // he looks for something else now
    // His kinds are tried in the order given, and for each the earliest search wins. If A waits
    // with {5} and B joined later with {2}, one who asks for {2, 5} meets B.
    for (uint8_t kind : kinds) {
        auto other =
            std::ranges::find_if(searches, [=](auto& search) { return std::ranges::count(search.kinds, kind); });
        if (other == searches.end()) continue;
        // The account must be read before the erase, which makes `other` invalid.
        const int64_t host = other->player->account;
        searches.erase(other);
        ActionRoom::Open(player, host, MyClubVersusKindInningTBL::GetData(kind)->inning);
        return;
    }
    searches.push_back({&player, std::move(kinds), server.seconds() + Duel::Company::SecondsAlone()});
}

void ActionQueue::EverySecond() {
    // At most one search is served in each call.
    if (auto search = Duel::Company::TakeLonely(searches, server.seconds()))
        server.Transact([&] { MeetNeighbour(*search); });
}

// One of about his points.
void ActionQueue::MeetNeighbour(const Search& search) {
    Session& player = *search.player;
    const Season season = Now(player);
    auto pointsOf = [&](int64_t who) { return StandingOf(player, who, ActionRoom::ladder, season).points; };
    // Candidates are measured by how far their points are from his, and his own are looked up only
    // once. With 1200 of his own, neighbours at 1150 and 1300 are 50 and 100 away.
    const int neighbour = Duel::Company::FindFor(
        player, [&, own = pointsOf(player.account)](int other) { return std::abs(pointsOf(other) - own); });
    // He starts over with a new waiting time, and may still be paired at once if somebody fitting
    // is waiting by now.
    if (!neighbour) return Join(player, search.kinds);
    const uint8_t kind = search.kinds[size_t(Random::Stream("ladder").Int(0, int(search.kinds.size())))];
    ActionRoom::Open(player, neighbour, MyClubVersusKindInningTBL::GetData(kind)->inning);
}

// Also what he began on a connection that was lost: it may not be known to be dead yet.
bool ActionQueue::Leave(const Session& player) {
    return std::erase_if(searches, [&](auto& search) { return search.player->account == player.account; }) > 0;
}

bool ActionQueue::IsIn(const Session& player) const {
    // Unlike Leave, this compares sessions, so a search begun on another connection of the same
    // account doesn't count.
    return std::ranges::count(searches, &player, &Search::player) > 0;
}

void ActionQueue::OnClosed(Session& gone) {
    // Compared by session and not by account, so that a search he has already begun on a newer
    // connection stays.
    std::erase_if(searches, [&](auto& search) { return search.player == &gone; });
}
}  // namespace Service::Ladder

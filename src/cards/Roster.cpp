/*
 * Moves a team's cards between three lists and keeps each card's rosterNO in step with the list it
 * is in. Lookups go through ListOf(), which gives null for Max, so that an unknown UID ends in an
 * empty result. Moves and swaps check everything that can refuse them before a card leaves its
 * list. None of them looks at maxCounts: a caller that must respect the limits asks IsValid()
 * first.
 */
#include "cards/Roster.h"

#include "cards/utility/StatUtility.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"

using Manage::Player::Utility::IsBatter;
using Manage::Player::Utility::IsPitcher;
using Manage::Player::Utility::IsPlayer;

namespace {
constexpr RosterType lists[] = {RosterType::Inven, RosterType::Lineup, RosterType::Storage};
// Places count from 0, so 0 to 8 are the nine starters.
constexpr int lastInOrder = 8;  // batters after this place sit on the bench

// Returns false so that a caller can log and fail in one statement.
bool Refuse(const PlayerBase& card, std::string_view reason) {
    Log::Warning(Format("card {0} stays where it is: {1}", card.cardUID, reason));
    return false;
}

// Only src decides which pair of fields is traded. SwapPlayer() makes sure that both are of one
// kind whenever the lineup is involved.
void SwapPlaces(PlayerBase& src, PlayerBase& dst) {
    if (src.isPitcher()) {
        std::swap(src.pitcherIndex, dst.pitcherIndex);
        std::swap(src.pitcherPosition, dst.pitcherPosition);
    } else {
        std::swap(src.batterIndex, dst.batterIndex);
        std::swap(src.batterPosition, dst.batterPosition);
    }
}
}  // namespace

Shared<Roster> Roster::Clone() const {
    auto clone = MakeShared<Roster>();
    clone->maxCounts = maxCounts;
    // Cards are built anew from their design and added in the same order, so searches that take
    // the first match agree in both rosters.
    for (RosterType roster : lists)
        for (auto& card : ListOf(roster)->cards())
            clone->ListOf(roster)->BuildCard(card->cardUID, card->cardTID(), +roster, card->slotIndex(),
                                             card->position());
    return clone;
}

void Roster::Cleanup() {
    for (auto& list : mCardLists) list.Cleanup();
}

// With a maximum of 25, 24 cards leave room and 25 don't. The maxima of inventory and storage
// start at 0, so neither has room until its maximum is set. Don't pass Max: the arrays are indexed
// without a check.
bool Roster::IsValid(RosterType roster) const { return maxCounts[size_t(roster)] > 0 && GetRemainCount(roster) > 0; }

int Roster::invenTradeableCount() const {
    return int(std::ranges::count_if(mCardLists[0].cards(), [](auto& card) { return card->cardTradeable; }));
}

PlayerBaseList* Roster::ListOf(RosterType roster) {
    // The value of the type is the index of its list. Other methods use 0, 1 and 2 directly for
    // Inven, Lineup and Storage, so the enum must keep that order.
    return size_t(roster) < mCardLists.size() ? &mCardLists[size_t(roster)] : nullptr;
}

Shared<PlayerBase> Roster::BuildToInven(int UID, int TID) {
    // An index of -1 and the position Max stand for no place.
    return mCardLists[0].BuildCard(UID, TID, +RosterType::Inven, -1, PlayerPosition::Max);
}

Shared<PlayerBase> Roster::BuildToLineup(int UID, int TID, int idx, PlayerPosition pos) {
    return mCardLists[1].BuildCard(UID, TID, +RosterType::Lineup, idx, pos);
}

Shared<PlayerBase> Roster::BuildToStorage(int UID, int TID) {
    return mCardLists[2].BuildCard(UID, TID, +RosterType::Storage, -1, PlayerPosition::Max);
}

bool Roster::AddCard(Shared<PlayerBase> card, RosterType roster) {
    auto list = ListOf(roster);
    // The list also refuses an empty pointer, so card can be used below. A refused card keeps its
    // rosterNO and its team decks.
    if (!list || !list->AddCard(card)) return false;
    card->rosterNO = +roster;
    // Team decks count only in the lineup; a card that goes elsewhere loses them and their bonus.
    if (roster != RosterType::Lineup) card->RemoveTeamColors();
    return true;
}

Shared<PlayerBase> Roster::RemoveCard(int UID) { return RemoveCard(UID, GetIncludeRosterType(UID)); }

Shared<PlayerBase> Roster::RemoveCard(int UID, RosterType roster) {
    auto list = ListOf(roster);
    return list ? list->RemoveCard(UID) : Shared<PlayerBase>();
}

Shared<PlayerBase> Roster::FindCard(int UID) const { return FindCard(UID, GetIncludeRosterType(UID)); }

Shared<PlayerBase> Roster::FindCard(int UID, RosterType roster) const {
    auto list = ListOf(roster);
    return list ? list->FindCard(UID) : Shared<PlayerBase>();
}

Shared<PlayerBase> Roster::FindCardByTID(int TID) const {
    for (auto& list : mCardLists)
        if (auto card = list.FindCardByTID(TID)) return card;
    return {};
}

Shared<PlayerBase> Roster::FindCardByTID(int TID, RosterType roster) const {
    auto list = ListOf(roster);
    return list ? list->FindCardByTID(TID) : Shared<PlayerBase>();
}

Shared<PlayerBase> Roster::FindCardByLineupIndex(int lineupIndex, bool isPitcher) const {
    return mCardLists[1].FindCardByLineupIndex(lineupIndex, isPitcher);
}

// A UID is unique within a list, not across them. If two lists have it, the first in the order
// inventory, lineup, storage wins.
RosterType Roster::GetIncludeRosterType(int uID) const {
    auto found = std::ranges::find_if(lists, [&](RosterType roster) { return bool(ListOf(roster)->FindCard(uID)); });
    return found == std::end(lists) ? RosterType::Max : *found;
}

Shared<PlayerBase> Roster::MoveInvenToLineup(int UID, int index, PlayerPosition position) {
    return MoveToLineup(UID, RosterType::Inven, index, position);
}

Shared<PlayerBase> Roster::MoveStorageToLineup(int UID, int index, PlayerPosition position) {
    return MoveToLineup(UID, RosterType::Storage, index, position);
}

Shared<PlayerBase> Roster::MoveToLineup(int UID, RosterType fromRoster, int index, PlayerPosition position) {
    auto card = FindCard(UID, fromRoster);
    if (!card) return {};
    // Checked before the move, so that a refused card is still in its old list with its old place.
    if (mCardLists[1].IsLineup(index, position, card->isPitcher())) {
        Refuse(*card, "its place in the lineup is taken");
        return {};
    }
    if (!MovePlayer(UID, fromRoster, RosterType::Lineup)) return {};
    card->SetIndex(index);
    card->SetPosition(position);
    return card;
}

Shared<PlayerBase> Roster::MovePlayer(int uID, RosterType fromRoster, RosterType toRoster) {
    auto card = FindCard(uID, fromRoster);
    if (!card) return {};
    // Added first and removed after, so a refusal leaves the card where it was. A move within the
    // same list is refused too, since the card finds itself there.
    if (!AddCard(card, toRoster)) {
        Refuse(*card, "there is one of that number");
        return {};
    }
    // Names the list on purpose: the card is in both now, and a search by UID alone could take it
    // out of the new one.
    RemoveCard(uID, fromRoster);
    return card;
}

void Roster::MoveInvenAll() {
    // Loops over a copy, because MovePlayer() erases from the list itself. A card whose UID the
    // inventory already has stays behind.
    for (RosterType roster : {RosterType::Lineup, RosterType::Storage})
        for (auto& card : PlayerList(ListOf(roster)->cards())) MovePlayer(card->cardUID, roster, RosterType::Inven);
}

bool Roster::SwapPosition(int srcUID, int dstUID) {
    return SwapPosition(FindCard(srcUID, RosterType::Lineup), FindCard(dstUID, RosterType::Lineup));
}

bool Roster::SwapPositionByTID(int srcTID, int dstTID) {
    return SwapPosition(FindCardByTID(srcTID, RosterType::Lineup), FindCardByTID(dstTID, RosterType::Lineup));
}

// Only the field positions change hands; both keep their places in the batting order.
bool Roster::SwapPosition(const Shared<PlayerBase>& src, const Shared<PlayerBase>& dst) {
    if (!src || !dst) return false;
    std::swap(src->batterPosition, dst->batterPosition);
    return true;
}

bool Roster::SwapPlayer(int srcUID, RosterType srcRoster, int dstUID, RosterType dstRoster) {
    return SwapPlayer(FindCard(srcUID, srcRoster), srcRoster, FindCard(dstUID, dstRoster), dstRoster);
}

bool Roster::SwapPlayerByTID(int srcTID, RosterType srcRoster, int dstTID, RosterType dstRoster) {
    return SwapPlayer(FindCardByTID(srcTID, srcRoster), srcRoster, FindCardByTID(dstTID, dstRoster), dstRoster);
}

// Takes the pointers by value, which keeps both cards alive while they are in neither list.
bool Roster::SwapPlayer(Shared<PlayerBase> src, RosterType srcRoster, Shared<PlayerBase> dst, RosterType dstRoster) {
    if (!src || !dst) return false;
    if (src == dst) return true;
    bool isLineup = srcRoster == RosterType::Lineup || dstRoster == RosterType::Lineup;
    if (isLineup && src->isPitcher() != dst->isPitcher())
        return Refuse(*src, "a pitcher and a batter can't trade places");

    if (srcRoster == dstRoster) {
        SwapPlaces(*src, *dst);
        // Two starters need a second trade, since SwapPlaces() has moved their positions too.
        // Place 2 as SS and place 5 as CF become 5 as CF and 2 as SS, and SwapPosition() makes
        // that 5 as SS and 2 as CF. If one is at place 10, the larger index exceeds 8 and the
        // bench player takes over both place and position.
        bool isStarter = isLineup && !src->isPitcher() && std::max(src->batterIndex, dst->batterIndex) <= lastInOrder;
        return isStarter ? SwapPosition(src, dst) : true;  // back: they keep their positions
    }
    // Both directions are checked before anything changes, so that neither AddCard() below can
    // meet a UID already in use.
    if (FindCard(src->cardUID, dstRoster) || FindCard(dst->cardUID, srcRoster))
        return Refuse(*src, "there is one of that number");
    SwapPlaces(*src, *dst);
    RemoveCard(src->cardUID, srcRoster);
    RemoveCard(dst->cardUID, dstRoster);
    // Sets the new rosterNO of both, and strips the team decks from the card that leaves the
    // lineup.
    return AddCard(dst, srcRoster) && AddCard(src, dstRoster);
}

bool Roster::IsDuplicate(int playerTID) const {
    return IsDuplicate(RosterType::Lineup, playerTID) || IsDuplicate(RosterType::Storage, playerTID);
}

bool Roster::IsDuplicate(RosterType roster, int playerTID) const {
    auto list = ListOf(roster);
    return list && list->IsDuplicate(playerTID);
}

bool Roster::IsAvailableLineup() const {
    std::vector<int> persons;
    for (auto& card : mCardLists[1].cards()) persons.push_back(card->playerTID());
    // Sorting puts equal persons side by side: 7, 3, 7 becomes 3, 7, 7, and the pair makes the
    // lineup unavailable. An empty lineup passes.
    std::ranges::sort(persons);
    return std::ranges::adjacent_find(persons) == persons.end();
}

PlayerList Roster::GetPlayers(const PlayerFilter& isEqualCard) const {
    // No list is Max, so nothing is left out and all three are searched.
    return GetNonRosterPlayers(isEqualCard, RosterType::Max);
}

PlayerList Roster::GetPlayers(const PlayerFilter& isEqualCard, RosterType roster) const {
    PlayerList players;
    // Here Max gives an empty result, unlike in GetNonRosterPlayers(), where it gives the cards of
    // all lists.
    if (auto list = ListOf(roster)) list->GetPlayers(isEqualCard, players);
    return players;
}

PlayerList Roster::GetNonRosterPlayers(const PlayerFilter& isEqualCard, RosterType roster) const {
    PlayerList players;
    for (RosterType each : lists)
        if (each != roster) ListOf(each)->GetPlayers(isEqualCard, players);
    return players;
}

PlayerList Roster::GetPlayers() const { return GetPlayers(IsPlayer); }
PlayerList Roster::GetBatters() const { return GetPlayers(IsBatter); }
PlayerList Roster::GetPitchers() const { return GetPlayers(IsPitcher); }
PlayerList Roster::GetPlayers(RosterType roster) const { return GetPlayers(IsPlayer, roster); }
PlayerList Roster::GetBatters(RosterType roster) const { return GetPlayers(IsBatter, roster); }
PlayerList Roster::GetPitchers(RosterType roster) const { return GetPlayers(IsPitcher, roster); }
PlayerList Roster::GetNonRosterPlayers(RosterType roster) const { return GetNonRosterPlayers(IsPlayer, roster); }
PlayerList Roster::GetNonRosterBatters(RosterType roster) const { return GetNonRosterPlayers(IsBatter, roster); }
PlayerList Roster::GetNonRosterPitchers(RosterType roster) const { return GetNonRosterPlayers(IsPitcher, roster); }

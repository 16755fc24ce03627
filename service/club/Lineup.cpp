/*
 * Handles the requests that rearrange a club's cards: swaps within the lineup, exchanges with
 * inventory or farm, setting everything at once, moves to and from the farm, and buying places. A
 * handler finds cards through Cards, changes the place in its own copy and saves it; the checks on
 * places, persons and farm size read the lists back from the store, so they have to come after the
 * saves. Changes of the lineup end in Rearranged, which counts the mission and has
 * Club::LineupChanged look at decks and overall again. Farm moves and purchases do without it.
 */
#include <set>

#include "facts/club/LineupRules.h"
#include "facts/club/MyClubInventoryTBL.h"
#include "protocol/packets/LineupPackets.h"
#include "service/account/Wallet.h"
#include "service/club/Cards.h"
#include "service/club/Club.h"
#include "service/missions/Missions.h"
#include "service/server/Handler.h"

// Moves cards between lineup, farm and inventory. A move is made first and judged afterwards, by what it has left
// behind: a refusal takes it back.
namespace Service::Lineups {
namespace {
using Cards::Owned;
using enum RosterType;

// True when a deck has come off for it.
bool Rearranged(Session& player) {
    Missions::Count(player, MissionType::ChangeLineup);
    return Club::LineupChanged(player);
}

// Pitchers and batters count their slots separately, so the slot alone doesn't make a starter. A
// batter in the inventory has slot -1 and would pass too: ask this only about cards of the lineup.
bool IsStarter(const Owned& card) { return !card.isPitcher() && card.place.slot < LineupRules::starters; }

bool HasProperPlace(const Owned& card) {
    auto [list, slot, position] = card.place;
    // A pitcher's position follows from his slot, while a starting batter may have any starting
    // position.
    if (card.isPitcher()) return slot < LineupRules::pitchers && position == LineupRules::RoleOf(slot);
    if (IsStarter(card)) return LineupRules::IsStartingPosition(position);
    return slot < LineupRules::batters && position == PlayerPosition::Max;
}

void CheckPlaces(Session& player) {
    auto lineup = Cards::In(player, Lineup);
    std::set<std::pair<bool, int>> slots;
    std::set<PlayerPosition> field;
    for (auto& card : lineup) {
        if (!HasProperPlace(card)) throw Refusal{E_PLAYER_IS_INVALID_POSITION};
        // Slots are compared together with the kind of player: a batter and a pitcher in slot 3
        // give {false, 3} and {true, 3}, which don't clash, while two batters there do.
        if (!slots.emplace(card.isPitcher(), card.place.slot).second) throw Refusal{E_MYCLUB_INVALID_LINEUP_SWAP};
        if (IsStarter(card) && !field.insert(card.place.position).second) throw Refusal{E_PLAYER_IS_INVALID_POSITION};
    }
    // As the slots are in range and none is taken twice, the full number means that no slot is
    // empty.
    if (lineup.size() != LineupRules::batters + LineupRules::pitchers) throw Refusal{E_MYCLUB_INVALID_LINEUP_SWAP};
}

// Nobody is in lineup and farm with two cards.
void CheckPersons(Session& player) {
    // Persons are told apart by playerTID, not by the card, so two different cards of one player
    // clash. One set serves both lists.
    std::set<int> persons;
    for (RosterType list : {Lineup, Storage})
        for (auto& card : Cards::In(player, list))
            if (!persons.insert(card.design()->playerTID).second) throw Refusal{E_MYCLUB_DUPLICATED_PLAYER_PID};
}

void CheckFarmSize(Session& player) {
    // The newcomers are already counted: with farmMax 10, ten cards pass and eleven are refused.
    if (std::ssize(Cards::In(player, Storage)) > Club::Require(player).farmMax) throw Refusal{E_MYCLUB_OVERFLOW_FARM};
}

void CheckIsIn(const Owned& card, RosterType list) {
    if (card.place.list == list) return;
    if (list == Lineup) throw Refusal{E_MYCLUB_NOT_EXISTS_LINEUP};
    if (list == Storage) throw Refusal{E_MYCLUB_NOT_FOUND_CARD_FROM_FARM};
    throw Refusal{card.place.list == Lineup ? E_MYCLUB_EXISTS_LINEUP : E_MYCLUB_EXISTS_FARM};
}

// The second is one of the lineup.
std::pair<Owned, Owned> FindPair(Session& player, int firstUID, RosterType listOfFirst, int secondUID) {
    // Both are looked up in one call, since that refuses a card named twice: no card is swapped
    // with itself.
    auto cards = Cards::Find(player, {firstUID, secondUID});
    CheckIsIn(cards[0], listOfFirst);
    CheckIsIn(cards[1], Lineup);
    return {cards[0], cards[1]};
}

void Move(Session& player, Owned card, Cards::Place to) {
    // The place is replaced as a whole: given just a list, slot goes back to -1 and position to
    // Max.
    card.place = to;
    Cards::Save(player, card);
}

Net::LINEUP_PLACE PlaceOf(const Owned& card) {
    return {card.uid, uint8_t(card.place.slot), uint8_t(card.place.position)};
}

// As Roster::SwapPlayer does it: two of the starting nine keep their positions.
void TradePlaces(Owned& first, Owned& second) {
    if (first.isPitcher() != second.isPitcher()) throw Refusal{E_MYCLUB_INVALID_LINEUP_SWAP};
    // When starters in slots 2 and 5 trade, each keeps his position. Otherwise the whole place
    // goes over: a bench batter gets slot and position of the starter, who gets Max, and a card
    // from inventory or farm leaves its list to the other.
    if (first.place.list == second.place.list && IsStarter(first) && IsStarter(second))
        std::swap(first.place.slot, second.place.slot);
    else
        std::swap(first.place, second.place);
}

Net::ReturnCode SaveSwap(Session& player, const Owned& first, const Owned& second, Net::LINEUP_SWAPPED& answer) {
    Cards::Save(player, first);
    Cards::Save(player, second);
    answer = {PlaceOf(first), PlaceOf(second), Rearranged(player)};
    return S_SUCCESS;
}

const Handler swapSlots([](Session& player, const Net::R_MYCLUB_LINEUP_SWAP& asked, Net::A_MYCLUB_LINEUP_SWAP& answer) {
    auto [first, second] = FindPair(player, asked.firstUID, Lineup, asked.secondUID);
    TradePlaces(first, second);
    return SaveSwap(player, first, second, answer);
});

const Handler swapPositions([](Session& player, const Net::R_MYCLUB_POSITION_SWAP& asked,
                               Net::A_MYCLUB_POSITION_SWAP& answer) {
    auto [first, second] = FindPair(player, asked.firstUID, Lineup, asked.secondUID);
    if (first.isPitcher() || second.isPitcher()) return E_MYCLUB_NOT_CHANGE_PITCHER;
    if (!IsStarter(first) || !IsStarter(second)) return E_MYCLUB_NOT_CHANGE_SUBBATTER;
    std::swap(first.place.position, second.place.position);
    return SaveSwap(player, first, second, answer);
});

template <class Request, class Answer>
Handler BringInFrom(RosterType list) {
    return Handler([list](Session& player, const Request& asked, Answer& answer) {
        auto [coming, leaving] = FindPair(player, asked.incomingUID, list, asked.lineupUID);
        TradePlaces(coming, leaving);
        Cards::Save(player, coming);
        Cards::Save(player, leaving);
        // One card comes for one that goes, in the same place, so sizes and places still hold.
        // Only a person may now be there twice.
        CheckPersons(player);
        answer.incoming = PlaceOf(coming);
        answer.outgoingUID = leaving.uid;
        answer.isUnequip = Rearranged(player);
        return S_SUCCESS;
    });
}
const Handler bringIn[] = {
    BringInFrom<Net::R_MYCLUB_LINEUP_REGIST_FROM_INVEN, Net::A_MYCLUB_LINEUP_REGIST_FROM_INVEN>(Inven),
    BringInFrom<Net::R_MYCLUB_LINEUP_REGIST_FROM_FARM, Net::A_MYCLUB_LINEUP_REGIST_FROM_FARM>(Storage)};

// Who is left out goes to the inventory, even beyond its size: no card is dropped.
const Handler setAll([](Session& player, const Net::R_MYCLUB_LINEUP_AUTOSETTING& asked,
                        Net::A_MYCLUB_LINEUP_AUTOSETTING& answer) {
    auto named = asked.farm;
    for (auto& place : asked.lineup) named.push_back(place.cardUID);
    // The result isn't needed: one call with all names refuses foreign cards and those named
    // twice, even across lineup and farm.
    Cards::Find(player, named);

    // Both lists are emptied first, so that cards which the request leaves out don't stay in them.
    for (RosterType list : {Lineup, Storage})
        for (auto& card : Cards::In(player, list)) Move(player, card, {Inven});
    for (auto& [uid, slot, position] : asked.lineup)
        Move(player, Cards::Find(player, uid), {Lineup, slot, PlayerPosition(int(position))});
    for (int uid : asked.farm) Move(player, Cards::Find(player, uid), {Storage});
    CheckPlaces(player);
    CheckPersons(player);
    CheckFarmSize(player);
    answer = {asked.lineup, asked.farm, Rearranged(player)};
    return S_SUCCESS;
});

void MoveAll(Session& player, const std::vector<Owned>& cards, RosterType from, RosterType to) {
    for (auto& card : cards) {
        // A refusal may come when earlier cards are already saved; it has to take those back as
        // well.
        CheckIsIn(card, from);
        Move(player, card, {to});
    }
}

const Handler sendToFarm([](Session& player, const Net::R_MYCLUB_FARM_REGIST& asked,
                            Net::A_MYCLUB_FARM_REGIST& answer) {
    // The cards come from the inventory, so the lineup stays and Rearranged isn't needed, but a
    // person may now be in lineup and farm.
    MoveAll(player, Cards::Find(player, asked.cardUIDs), Inven, Storage);
    CheckFarmSize(player);
    CheckPersons(player);
    answer.cardUIDs = asked.cardUIDs;
    return S_SUCCESS;
});

const Handler callFromFarm([](Session& player, const Net::R_MYCLUB_FARM_REGIST_CANCEL& asked,
                              Net::A_MYCLUB_FARM_REGIST_CANCEL& answer) {
    auto cards = Cards::Find(player, asked.cardUIDs);
    // Unlike the farm's size, the room is asked before the move, when the cards don't yet fill it.
    if (std::ssize(cards) > Cards::Room(player)) return E_MYCLUB_CARDSIZE_IS_OVERFLOW;
    MoveAll(player, cards, Storage, Inven);
    answer.cardUIDs = asked.cardUIDs;
    return S_SUCCESS;
});

// The request names the size that the player sees, so that a second tap doesn't buy a second time.
Net::LIST_EXTENDED BuyPlaces(Session& player, int row, int size, int sizeSeen, Net::ReturnCode atMost) {
    auto offer = MyClubInventoryTBL::GetData(row);
    if (sizeSeen != size) throw Refusal{E_MYCLUB_NOT_SAME_SIZE};
    if (!offer->IsAbleExtension(size)) throw Refusal{atMost};
    auto spent = Wallet::Pay(player, offer->moneyType, offer->moneyValue);
    // The new size is only told here; the caller has to write it to the club. With size 30 and
    // extensionCount 5 it is 35.
    return {int16_t(size + offer->extensionCount), spent, Wallet::All(player)};
}

const Handler extendFarm([](Session& player, const Net::R_MYCLUB_FARM_EXTEND& asked,
                            Net::A_MYCLUB_FARM_EXTEND& answer) {
    int size = Club::Require(player).farmMax;
    answer = {BuyPlaces(player, MyClubInventoryData::storage, size, asked.size, E_MYCLUB_IS_MAX_FARMSIZE)};
    player.store().Run("UPDATE club SET farmMax = ? WHERE account = ?", answer.size, player.account);
    return S_SUCCESS;
});

const Handler extendInventory([](Session& player, const Net::R_MYCLUB_INVENTORY_EXTEND& asked,
                                 Net::A_MYCLUB_INVENTORY_EXTEND& answer) {
    int size = Club::Require(player).invenMax;
    answer = {BuyPlaces(player, MyClubInventoryData::inventory, size, asked.size, E_MYCLUB_IS_MAX_CARDSIZE)};
    player.store().Run("UPDATE club SET cardMax = ? WHERE account = ?", answer.size, player.account);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Lineups

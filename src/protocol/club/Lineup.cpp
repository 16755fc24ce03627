/*
 * Changes the club's lineup, farm and inventory in step with the server. A change is first asked
 * for, and the game's own roster moves only once the answer is OK. Lineup changes go through
 * ReadChange, which repeats the change, notes in the result where the game and the server
 * disagree, and then hands the new lineup to the team decks. Farm moves and larger lists have
 * simpler readers of their own. All of them work on the one roster held by myClubMgr, which must
 * exist before an answer is read.
 */
#include "protocol/club/Lineup.h"

#include "account/UserInfo.h"
#include "facts/club/BuffManager.h"
#include "facts/club/ClientNotifications.h"
#include "facts/club/LineupOptimizer.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/SharedBlocks.h"
#include "protocol/packets/LineupPackets.h"

namespace Net::GProtocol {
namespace {
Roster& ClubRoster() { return *DataCenter::Inst::myClubMgr->roster; }

// What the team adds depends on who stands where, so it is taken off for the move and given anew afterwards.
template <class Move>
auto Rearrange(Move move) {
    auto& club = *DataCenter::Inst::myClubMgr;
    club.ResetBuffs();
    // The outcome is held until the buffs are back, so a move that fails gets them back as well.
    const auto outcome = move(*club.roster);
    club.ReSettingBuffs();
    // Raised after the buffs are set again, so that listeners find the cards with their final
    // values.
    MyClubManager::cardsChanged.Raise();
    using enum Notification::Type;
    DataCenter::Utility::CheckClientNotifications({C_MyClubExpMax_Lineup, C_MyClubTrainingMax_Inven});
    return outcome;
}

// The decks are named before they come off.
LostDecks GiveLineupToDecks(bool isUnequip) {
    TeamDeckManager& decks = BuffManager::Decks();
    // Read after the move, so the decks are measured against the new lineup and not the old one.
    const PlayerList lineup = ClubRoster().GetMainRosterPlayers();
    const std::string names = decks.NamesOfLost(lineup);
    decks.SetTargetPlayers(lineup);
    return {isUnequip, names};
}

// `repeat` makes the same change in the game's roster.
template <class Body, class Repeat>
Result ReadChange(PacketRead& packet, LostDecks& lost, Repeat repeat) {
    Body answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    // The repeat runs only when the server has agreed; a refusal leaves the roster as it was.
    const LineupMismatch mismatch = repeat(answer);
    // A disagreement travels in the client part of the result. `lost` is filled only when there is
    // none, so callers should look at the result before using it.
    result.SetClientResult(uint16_t(mismatch));
    if (mismatch == LineupMismatch::None) lost = GiveLineupToDecks(answer.isUnequip);
    return result;
}

// Checks a swap against the places the server told, and stops at the first thing wrong: the swap
// itself, a missing card, the first card, then the second. `agrees` decides whether slots or
// positions are compared.
template <class Agrees>
LineupMismatch CompareSwap(bool isDone, const LINEUP_SWAPPED& told, Agrees agrees) {
    if (!isDone) return LineupMismatch::SwapFailed;
    auto first = ClubRoster().FindCard(told.first.cardUID, RosterType::Lineup);
    auto second = ClubRoster().FindCard(told.second.cardUID, RosterType::Lineup);
    if (!first || !second) return LineupMismatch::CardMissing;
    if (!agrees(*first, told.first)) return LineupMismatch::FirstElsewhere;
    return agrees(*second, told.second) ? LineupMismatch::None : LineupMismatch::SecondElsewhere;
}

bool HasSlot(const PlayerBase& card, const LINEUP_PLACE& told) { return card.slotIndex() == told.slotIndex; }
bool HasPosition(const PlayerBase& card, const LINEUP_PLACE& told) { return +card.position() == told.position; }

// Exchanges a lineup card for one from another list. If 11 goes out and 52 comes in from the
// inventory, then 52 must be in the lineup at the told slot and position, and 11 must be in the
// inventory.
LineupMismatch BringIn(Roster& roster, RosterType from, const LINEUP_REGISTERED& told) {
    if (!roster.SwapPlayer(told.outgoingUID, RosterType::Lineup, told.incoming.cardUID, from))
        return LineupMismatch::SwapFailed;
    auto incoming = roster.FindCard(told.incoming.cardUID, RosterType::Lineup);
    if (!incoming || !roster.FindCard(told.outgoingUID, from)) return LineupMismatch::CardMissing;
    bool agrees = HasSlot(*incoming, told.incoming) && HasPosition(*incoming, told.incoming);
    // Only the incoming card has a told place, so a wrong slot and a wrong position both count as
    // the first card being elsewhere.
    return agrees ? LineupMismatch::None : LineupMismatch::FirstElsewhere;
}

// Inventory and farm answers have the same body; `from` alone tells where the incoming card is
// taken and the outgoing one put.
Result ReadRegist(PacketRead& packet, RosterType from, LostDecks& lost) {
    return ReadChange<LINEUP_REGISTERED>(packet, lost, [from](auto& told) {
        return Rearrange([&](Roster& roster) { return BringIn(roster, from, told); });
    });
}

// `move` is the roster's method for one direction, so that going to the farm and coming back share
// this code.
Result ReadFarmMove(PacketRead& packet, Shared<PlayerBase> (Roster::*move)(int), LineupMoveInfo& moved) {
    FARM_MOVE answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    moved = Rearrange([&](Roster& roster) {
        // Counts the cards besides the one that is named: three cards give 2, a single card gives
        // 0.
        LineupMoveInfo all{.count = int(answer.cardUIDs.size()) - 1};
        // The move stands in the first part of the `if` and so runs for every card; the condition
        // only picks the first card that was really moved as the one to name.
        for (int cardUID : answer.cardUIDs)
            if (auto card = (roster.*move)(cardUID); !all.playerBase) all.playerBase = card;
        return all;
    });
    return result;
}

// The size comes from the answer and not from the request, and `resize` chooses which list it is
// for.
Result ReadExtension(PacketRead& packet, void (Roster::*resize)(int)) {
    LIST_EXTENDED answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    (ClubRoster().*resize)(answer.size);
    // No card has moved, so `changed` is raised here and not `cardsChanged`.
    MyClubManager::changed.Raise();
    OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    return result;
}
}  // namespace

Result OnSend_R_MYCLUB_LINEUP_SWAP(int firstUID, int secondUID) {
    return Request(R_MYCLUB_LINEUP_SWAP{{firstUID, secondUID}});
}

Result OnRecv_A_MYCLUB_LINEUP_SWAP(PacketRead& packet, LostDecks& lost) {
    return ReadChange<A_MYCLUB_LINEUP_SWAP>(packet, lost, [](auto& told) {
        return Rearrange([&](Roster& roster) {
            const bool isDone =
                roster.SwapPlayer(told.first.cardUID, RosterType::Lineup, told.second.cardUID, RosterType::Lineup);
            // Two lineup cards trade places, so their slots are what has to agree.
            return CompareSwap(isDone, told, HasSlot);
        });
    });
}

Result OnSend_R_MYCLUB_POSITION_SWAP(int firstUID, int secondUID) {
    return Request(R_MYCLUB_POSITION_SWAP{{firstUID, secondUID}});
}

Result OnRecv_A_MYCLUB_POSITION_SWAP(PacketRead& packet, LostDecks& lost) {
    return ReadChange<A_MYCLUB_POSITION_SWAP>(packet, lost, [](auto& told) {
        MyClubManager::cardsChanged.Raise();
        const bool isDone = ClubRoster().SwapPosition(told.first.cardUID, told.second.cardUID);
        // Compared by position here, where the swap above compares slots.
        return CompareSwap(isDone, told, HasPosition);
    });
}

Result OnSend_R_MYCLUB_LINEUP_REGIST_FROM_INVEN(int lineupUID, int invenUID) {
    // The fields are named because the body lists the incoming card first, while the parameters
    // begin with the lineup's card.
    return Request(R_MYCLUB_LINEUP_REGIST_FROM_INVEN{{.incomingUID = invenUID, .lineupUID = lineupUID}});
}

Result OnRecv_A_MYCLUB_LINEUP_REGIST_FROM_INVEN(PacketRead& packet, LostDecks& lost) {
    return ReadRegist(packet, RosterType::Inven, lost);
}

Result OnSend_R_MYCLUB_LINEUP_REGIST_FROM_FARM(int lineupUID, int farmUID) {
    return Request(R_MYCLUB_LINEUP_REGIST_FROM_FARM{{.incomingUID = farmUID, .lineupUID = lineupUID}});
}

Result OnRecv_A_MYCLUB_LINEUP_REGIST_FROM_FARM(PacketRead& packet, LostDecks& lost) {
    // The farm is the roster's Storage list.
    return ReadRegist(packet, RosterType::Storage, lost);
}

Result OnSend_R_MYCLUB_LINEUP_AUTOSETTING(const std::vector<OptimizerData>& lineup, const std::vector<int>& farm) {
    R_MYCLUB_LINEUP_AUTOSETTING request{.farm = farm};
    // Slot and position are sent as one byte each, so both must fit into 0 to 255.
    for (auto& entry : lineup)
        request.lineup.push_back({entry.cardUID(), uint8_t(entry.lineupIndex), uint8_t(entry.position)});
    return Request(request);
}

Result OnRecv_A_MYCLUB_LINEUP_AUTOSETTING(PacketRead& packet, LostDecks& lost) {
    return ReadChange<A_MYCLUB_LINEUP_AUTOSETTING>(packet, lost, [](auto& told) {
        return Rearrange([&](Roster& roster) {
            // All cards are gathered in the inventory first, because both loops below take them
            // from there. Without this, a card going from the lineup to the farm would not be
            // found where MoveInvenToStorage looks.
            roster.MoveInvenAll();
            for (auto& place : told.lineup)
                roster.MoveInvenToLineup(place.cardUID, place.slotIndex, PlayerPosition(int(place.position)));
            for (int cardUID : told.farm) roster.MoveInvenToStorage(cardUID);
            // The told places are taken over without a comparison, so this change never reports a
            // mismatch.
            return LineupMismatch::None;
        });
    });
}

Result OnSend_R_MYCLUB_FARM_REGIST(const std::vector<int>& cardUIDs) {
    return Request(R_MYCLUB_FARM_REGIST{{cardUIDs}});
}

Result OnRecv_A_MYCLUB_FARM_REGIST(PacketRead& packet, LineupMoveInfo& moved) {
    return ReadFarmMove(packet, &Roster::MoveInvenToStorage, moved);
}

Result OnSend_R_MYCLUB_FARM_REGIST_CANCEL(const std::vector<int>& cardUIDs) {
    return Request(R_MYCLUB_FARM_REGIST_CANCEL{{cardUIDs}});
}

Result OnRecv_A_MYCLUB_FARM_REGIST_CANCEL(PacketRead& packet, LineupMoveInfo& moved) {
    // The way back from the farm: the same reader with the opposite move.
    return ReadFarmMove(packet, &Roster::MoveStorageToInven, moved);
}

// Sends the size the list has now, as a 16-bit number; the new size comes with the answer.
Result OnSend_R_MYCLUB_FARM_EXTEND(int presentSize) { return Request(R_MYCLUB_FARM_EXTEND{{int16_t(presentSize)}}); }
Result OnRecv_A_MYCLUB_FARM_EXTEND(PacketRead& packet) { return ReadExtension(packet, &Roster::ResetStorageMaxCount); }

Result OnSend_R_MYCLUB_INVENTORY_EXTEND(int presentSize) {
    return Request(R_MYCLUB_INVENTORY_EXTEND{{int16_t(presentSize)}});
}

Result OnRecv_A_MYCLUB_INVENTORY_EXTEND(PacketRead& packet) {
    return ReadExtension(packet, &Roster::ResetInvenMaxCount);
}
}  // namespace Net::GProtocol

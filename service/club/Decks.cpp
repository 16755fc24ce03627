// The club's team decks. A match trusts the slots, so no deck stays on one that the lineup doesn't fulfil.
#include "cards/teamdeck/TeamDeckRules.h"
#include "cards/teamdeck/TeamDeckSlotTBL.h"
#include "protocol/packets/TeamDeckPackets.h"
#include "service/account/Experience.h"
#include "service/account/Wallet.h"
#include "service/club/Club.h"
#include "service/missions/Missions.h"
#include "service/server/Handler.h"

namespace Service::Decks {
namespace {
// A slot has a row only once something was bought or put there. Without one it counts as not
// bought and empty; deck 0 means empty too.
const Schema deckSlots("deckSlots",
                       {"CREATE TABLE deckSlot (account INTEGER, slot INTEGER, isBought INTEGER NOT NULL DEFAULT 0,"
                        " deck INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (account, slot)) WITHOUT ROWID"});

// A slot that waits for a level is told as open: the game knows the level, and needs no news when it is reached.
Net::A_TEAM_DECK Slot(Session& player, const TeamDeckSlotTBLData& row) {
    // Open without a purchase are slots of the default offer and those with a level but no cost.
    // With both levelUnlock and costUnlock set, and no default offer, this gives false until
    // isBought from the store opens the slot.
    Net::A_TEAM_DECK slot{row.slotNum, row.defaultOffer != 0 || (row.levelUnlock && !row.costUnlock)};
    for (auto [isBought, deckTID] : player.store().Rows<int, int>(
             "SELECT isBought, deck FROM deckSlot WHERE account = ? AND slot = ?", player.account, row.slotNum)) {
        slot.isOpen |= isBought != 0;
        slot.deckTID = deckTID;
    }
    return slot;
}

std::vector<Net::A_TEAM_DECK> Slots(Session& player) {
    std::vector<Net::A_TEAM_DECK> slots;
    for (auto& row : TeamDeckSlotTBL::GetDatas()) slots.push_back(Slot(player, row));
    return slots;
}

const TeamDeckSlotTBLData& SlotWithinReach(Session& player, int slotNumber) {
    Club::Require(player);
    auto row = TeamDeckSlotTBL::GetData(slotNumber);
    // Slot tells a slot that waits for a level as open, so the level is checked here, before
    // anything is equipped, removed or bought.
    if (!row || row->isContentsLock() || row->IsLevelLock(Experience::Level(player)))
        throw Refusal{E_MYCLUB_SCOUT_NOT_EXISTS_SLOT};
    return *row;
}

void Put(Session& player, int slotNumber, int deckTID) {
    // isBought isn't named, so a new row gets 0 and an existing one keeps its value: emptying a
    // bought slot with deck 0 doesn't lose the purchase.
    player.store().Run(
        "INSERT INTO deckSlot (account, slot, deck) VALUES (?, ?, ?)"
        " ON CONFLICT (account, slot) DO UPDATE SET deck = excluded.deck",
        player.account, slotNumber, deckTID);
}

bool HasGroupElsewhere(Session& player, int group, int slotNumber) {
    return std::ranges::any_of(Slots(player), [&](auto& other) {
        auto deck = TeamDeckListTBL::GetData(other.deckTID);
        // The slot itself is left out, so that a deck can replace one of its own group there.
        return other.slotNumber != slotNumber && deck && deck->group == group;
    });
}

const Club::Share ofTheClub([](Session& player, Net::MYCLUB_INFO& club) { club.teamDecks = Slots(player); });

const Club::LineupWatcher onLineupChange([](Session& player, const PlayerList& lineup) {
    Net::E_MYCLUB_TEAMDECK_FORCE_UNEQUIP lost;
    for (auto& slot : Slots(player)) {
        if (slot.deckTID == 0) continue;
        auto deck = TeamDeckListTBL::GetData(slot.deckTID);
        // The call does two things: it tells whether the lineup fulfils the deck, and if so adds
        // the bonus to the players, from whom the overall is taken afterwards. A deck that is gone
        // from the tables falls through and is taken off.
        if (deck && TeamDeck::GiveBonusIfSatisfied(*deck, slot.slotNumber, lineup)) continue;
        Put(player, slot.slotNumber, 0);
        lost.slotNumbers.push_back(slot.slotNumber);
    }
    if (!lost.slotNumbers.empty()) player.Send(lost);
    return !lost.slotNumbers.empty();
});

const Handler deckInfo([](Session& player, const Net::R_MYCLUB_TEAMDECK_INFO&, Net::A_MYCLUB_TEAMDECK_INFO& answer) {
    Club::Require(player);
    answer.slots = Slots(player);
    return S_SUCCESS;
});

const Handler equipDeck([](Session& player, const Net::R_MYCLUB_TEAMDECK_EQUIP& asked,
                           Net::A_MYCLUB_TEAMDECK_EQUIP& answer) {
    auto& row = SlotWithinReach(player, asked.slotNumber);
    if (!Slot(player, row).isOpen) return E_MYCLUB_SCOUT_NOT_EXISTS_SLOT;
    auto deck = TeamDeckListTBL::GetData(asked.teamDeckTID);
    // Club::Lineup has no bonus of coach or decks in it, so the deck is judged by the cards alone.
    if (!deck || !TeamDeck::Evaluate(*deck, TeamDeck::MembersOf(Club::Lineup(player))).isSatisfied)
        return E_MYCLUB_NOT_SAME_SIZE;
    if (HasGroupElsewhere(player, deck->group, row.slotNum)) return E_TEAMDECK_ALREADY_EXISTS_SAME_GROUP;
    Put(player, row.slotNum, deck->TID);
    Missions::Count(player, MissionType::EquipDeck);
    // This runs onLineupChange, which goes over the slots with the new deck in place. The slot is
    // read from the store afterwards, so the answer tells what has stayed.
    Club::LineupChanged(player);
    answer.slot = Slot(player, row);
    return S_SUCCESS;
});

const Handler unequipDeck([](Session& player, const Net::R_MYCLUB_TEAMDECK_UNEQUIP& asked,
                             Net::A_MYCLUB_TEAMDECK_UNEQUIP& answer) {
    auto& row = SlotWithinReach(player, asked.slotNumber);
    Put(player, row.slotNum, 0);
    Club::LineupChanged(player);
    answer.slot = Slot(player, row);
    return S_SUCCESS;
});

const Handler buyDeckSlot([](Session& player, const Net::R_MYCLUB_TEAMDECK_SLOT_EXTEND& asked,
                             Net::A_MYCLUB_TEAMDECK_SLOT_EXTEND& answer) {
    auto& row = SlotWithinReach(player, asked.slotNumber);
    if (Slot(player, row).isOpen) return E_MYCLUB_SCOUT_EXISTS_SLOT;
    answer.spent = Wallet::Pay(player, MoneyType(row.costType), row.costValue);
    // An unequip may have left a row for a closed slot, on which a plain INSERT would fail.
    // REPLACE writes the row anew with deck 0, which loses nothing, as equipDeck refuses a closed
    // slot.
    player.store().Run("INSERT OR REPLACE INTO deckSlot (account, slot, isBought) VALUES (?, ?, 1)", player.account,
                       row.slotNum);
    answer.slot = Slot(player, row);
    answer.wallet = Wallet::All(player);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Decks

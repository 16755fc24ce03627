#pragma once
#include "cards/items/ItemTBL.h"
#include "cards/rules/RuleTables.h"
#include "protocol/packets/InventoryPackets.h"
#include "service/server/Session.h"

// What packs hold, and how often.
namespace Service::Packs {
// For whoever thinks of buying one: the very numbers that are drawn by. Empty for items that leave nothing to chance.
std::string Odds(const ItemData& pack);
std::string Contents(const ItemData& bundle);  // likewise, of one that leaves nothing to chance

// One of the things that are in it.
Net::ITEM_COUNT Draw(int packTID);
// The designs of so many cards that fit all that was chosen; refused when there is none. A kind that the choice leaves
// no card of gives its chance to the others. Every fourth card is a copy of one of the lineup, if that has one of the
// drawn kind: it takes copies to enhance a card.
std::vector<int> DrawCards(const RuleKindData& rule, const std::vector<Net::CARD_FILTER>& chosen, int count,
                           const std::vector<int>& lineup = {});
}  // namespace Service::Packs

#pragma once
#include "cards/items/ItemTBL.h"
#include "cards/rules/RuleTables.h"
#include "protocol/packets/InventoryPackets.h"
#include "service/Session.h"

// What packs hold, and how often.
namespace Service::Packs {
// For whoever thinks of buying one: the very numbers that are drawn by. Empty for items that leave nothing to chance.
std::string Odds(const ItemData& pack);

// One of the things that are in it.
Net::ITEM_COUNT Draw(int packTID);
// The design of a card that fits all that was chosen; refused when there is none.
int DrawCard(const RuleKindData& rule, const std::vector<Net::CARD_FILTER>& chosen);
}  // namespace Service::Packs

#pragma once
#include "protocol/shop/Inventory.h"
#include "runtime/base/Enum.h"

namespace Shop {
// Where the packs are that the club had no room for.
ENUM(RemainType, None, Shop, Inven)

namespace Utility {
// Shows what was in them.
void OpenCardPack(const Net::CardPackOpen& opened);
void OpenPackage(const Net::ItemUseResult& used);

// Tells of a new offer, and leads to it. Nobody is tempted while the shop is closed.
bool IsOpen();
void OpenOffer();
}  // namespace Utility
}  // namespace Shop

#pragma once
#include "cards/items/ItemUnit.h"

// Tells the player all that he got. Equal items are summed up, and what a message box can't hold follows in the next.
void ShowItems(int msgNo, const ItemUnits& items);
void ShowItems(const std::string& msg, const ItemUnits& items);

#pragma once
#include "cards/items/ItemUnit.h"

struct MessageBoxData;

// Tells the player all that he got, or lost. Equal items are summed up; what a message box can't hold follows in the
// next.
void ShowItems(int msgNo, const ItemUnits& items);
void ShowItems(const std::string& msg, const ItemUnits& items);
void ShowItems(MessageBoxData box);  // the last one asks what this one asks

#pragma once

namespace Shop::Utility {
// Opens the shop where that place of the game leads (ShopIntro). While it is closed, the player reads why.
void Enter(int introType);
}  // namespace Shop::Utility

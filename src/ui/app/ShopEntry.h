#pragma once

namespace Shop::Utility {
// Opens the shop where that place of the game leads (ShopIntro). While it is closed, the player reads why.
void Enter(int introType);
// On the way into a place that has a number: is there an offer that lasts only a while?
void CheckTimeLimit(int sceneNo);
}  // namespace Shop::Utility

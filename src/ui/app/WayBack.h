#pragma once
#include "ui/UI.h"

// A popup that led the player to another one, and returns when he closes that. Forgotten when he goes elsewhere.
namespace WayBack {
void Remember(UI popup, UI ledTo);
void Forget();
void Take(UI closed);  // what lay on top of the other one changes nothing
}  // namespace WayBack

#pragma once
#include <functional>
#include <string>

#include "runtime/object/Action.h"

// Closing the window may cost the player something, or his friends. Then he is asked first, once.
namespace ClosingBox {
inline std::function<bool()> hasGuests = [] {
    return false;
};  // friends play in this game, and it ends with the window

bool MayClose();  // false while he is asked
bool isOpen();
void Ask(const std::string& cost, Action<> onClose);
void AskToComeBack();  // to a match that goes on without him
}  // namespace ClosingBox

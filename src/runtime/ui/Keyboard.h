#pragma once
#include <string_view>

// What keys do that no selected control has taken. Whatever lies under a popup is out of their reach, as it is out of a
// finger's.
namespace Keyboard {
// Tab goes from control to control, Enter presses the main button, Page Up and Down, Home and End move a list.
void Press(std::string_view key, bool shift);
}  // namespace Keyboard

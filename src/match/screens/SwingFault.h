#pragma once
#include <string>

namespace Match {
// Why the user's swing missed or went foul, in a word. Empty when he let the pitch pass.
std::string SwingFault();
}  // namespace Match

#pragma once
#include <string>

namespace Match {
// How a man has just been put out: "Caught by the shortstop", "Out at first", "Double play". Empty where nobody was.
std::string OutWords();
}  // namespace Match

#pragma once
#include <string>

namespace Match {
// How a man has just been put out: "Caught by the shortstop", "Out at first", "Double play". Empty where nobody was.
std::string OutWords();

// What made an out of a ball that the user had met in time: how it flew, or where the fielder stood.
std::string OutReason();
}  // namespace Match

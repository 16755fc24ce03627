#pragma once
#include <string>

namespace Match {
// How a man has just been put out: "Caught by the shortstop", "Out at first", "Double play". Empty where nobody was.
std::string OutWords();

// The batter has his hit, and somebody wanted one base too many: that is no fault of the swing.
bool IsOutAfterAHit();

// Who has just let the ball get away, at the cost of an out. Empty where nobody did.
std::string ErrorWords();

// What made an out of a ball that the user had met in time: how it flew, or where the fielder stood.
std::string OutReason();
}  // namespace Match

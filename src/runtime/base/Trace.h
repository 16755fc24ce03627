#pragma once
#include <string>
#include <vector>

// Where an error came from. Every throw notes its way there, which costs little; names are looked up only when asked
// for.
namespace Trace {
struct Place {
    std::string method;  // "PlayerList::Sort"
    std::string source;  // "src/cards/PlayerList.cpp:41"
};

// Of this thread's last throw, the innermost first.
std::vector<Place> LastThrow();
// The same, one place a line.
std::string OfLastThrow();
}  // namespace Trace

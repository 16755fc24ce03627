#pragma once
#include <optional>

#include "net/ConnectAddress.h"

struct Options;

// The game service of this run: the one that --service names, a friend's, or else one of the game's own.
namespace GameService {
enum class Started { Yes, No, NewerSave };

// Starts it unless it runs. Why it couldn't is logged.
Started Start();
// Prepares the game to play at the friend's whose file --join names. It gets a folder of its own for him, with a new
// account, and nothing at home changes. Throws for what is no such file.
void Join(Options& options);
// Where it is, if the command line says so.
std::optional<ConnectAddress> Given();
}  // namespace GameService

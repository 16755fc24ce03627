#pragma once
#include <optional>

#include "net/ConnectAddress.h"

// The game service of this run: the one that --service names, else one of the game's own.
namespace GameService {
enum class Started { Yes, No, NewerSave };

// Starts it unless it runs. Why it couldn't is logged.
Started Start();
// Where it is, if the command line says so.
std::optional<ConnectAddress> Given();
}  // namespace GameService

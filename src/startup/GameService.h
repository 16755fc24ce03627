#pragma once
#include <optional>
#include <vector>

#include "net/ConnectAddress.h"
#include "net/wire/ServiceState.h"
#include "runtime/base/Dates.h"

struct Options;
struct TPUser;

// The game service of this run: the one that --service names, a friend's, or else one of the game's own.
namespace GameService {
struct Started {
    ServiceState state = ServiceState::Ready;
    int64_t number = 0;  // what belongs to some states
};

// Starts it unless it runs. Why it couldn't is logged.
Started Start(SaveChoice choice = {});

// A club of this machine that nobody can sign in to any more, because the platform's record of its player was lost.
struct LostClub {
    int64_t account = 0;
    std::string name;
    DateTime lastVisit;  // UTC
};
// Those that a player could take up who has no club yet. The last that was played comes first.
std::vector<LostClub> LostClubs(const TPUser& player);
void TakeUp(const LostClub& club, const TPUser& player);
// Prepares the game to play at the friend's whose file --join names. It gets a folder of its own for him, with a new
// account, and nothing at home changes. Throws for what is no such file.
void Join(Options& options);
// Where it is, if the command line says so.
std::optional<ConnectAddress> Given();
}  // namespace GameService

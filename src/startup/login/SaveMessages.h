#pragma once
#include "runtime/object/Action.h"
#include "startup/GameService.h"

// What the player hears when something is wrong with his save, and what he can do about it.
namespace SaveMessages {
// Why the service can't start, or whom it can't let in. `onReady` once it plays.
void Tell(const GameService::Started& service, Action<> onReady);
// Asks a player who would begin anew whether one of the clubs that nobody can sign in to is his.
void OfferLostClubs(Action<> onDone);
}  // namespace SaveMessages

#pragma once
#include "service/championship/Cup.h"
#include "service/server/Server.h"

// Invented people take part like everybody else, so that nobody has to play alone. They pay their fees, and know the
// PINs of each other's rooms, but a player's only when he invites them.
namespace Service::Cups::Guests {
void Arrive(Server& server, Cup& cup, int64_t until);            // one after the other while the room recruits
bool Add(Server& server, Cup& cup, int64_t when);                // one; false when nobody is free or has a place
void Accept(Server& server, Cup& cup, int guest, int64_t when);  // he was invited, and comes if he can
bool Enter(Store& store, Cup& cup, int64_t when);                // one, into an official championship
void KeepRoomsOpen(Session& player);                             // rooms of their own, for whoever looks for one
bool MayPlayAlone(Store& store);  // without a person: a few of their rooms are always played
void CallOff(Store& store);       // those rooms, when something greater begins
}  // namespace Service::Cups::Guests

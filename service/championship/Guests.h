#pragma once
#include "service/championship/Cup.h"
#include "service/server/Server.h"

// Invented people take part like everybody else, so that nobody has to play alone. They never pay a fee and know no
// PIN, so gold only changes hands among people.
namespace Service::Cups::Guests {
void Arrive(Server& server, Cup& cup, int64_t until);  // one after the other while the room recruits
bool Add(Server& server, Cup& cup, int64_t when);      // one; false when nobody is free or has a place
bool Enter(Store& store, Cup& cup, int64_t when);      // one, into an official championship
void KeepRoomsOpen(Session& player);                   // some of their own, for whoever looks for one
}  // namespace Service::Cups::Guests

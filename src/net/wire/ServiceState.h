#pragma once
#include "runtime/base/Enum.h"

// How the game service tells the game that starts it whether it could. Some of them have a number with them.
ENUM(ServiceState, Ready,
     Alone,     // ready, but another program uses this port, so friends can't join
     Unfound,   // ready, but the address where friends would join can't be looked up
     Newer,     // the save is a newer game's
     Damaged,   // the last good copy of the save is from then, in seconds since 1970; 0 without one
     Replaced,  // another file took the save's place while it was open; what it held was kept then
     InUse,     // another service uses the folder
     NoAccess,  // it can't write there
     NoRoom,    // the disk is full
     Failed,    // its log tells why
     Unproven)  // the game's own word: a friend's, by the name of another friend whom it knows

// What the player answers to Damaged and Replaced.
enum class SaveChoice { None, GoBack, GoOn };

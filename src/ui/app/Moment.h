#pragma once

// Who may speak now. Each popup says in its line what it is; whoever wants to be heard asks here, and names no box.
namespace Moment {
bool isForNews();        // it slides in over any screen, and waits only for what would hide it
bool isForGreeting();    // what opens by itself comes one at a time, and never into something else
bool isForInvitation();  // a friend's, to a match. The login, a match and the ways into one refuse it
bool isForAutoPlay();    // whatever the player is told ends a run, and so does a box that he has turned to
bool isForSleep();       // nothing is played. A match is watched as well as played, and so is a run of games
}  // namespace Moment

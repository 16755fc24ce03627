#pragma once
#include "ui/UI.h"

// Who may speak now. Each popup says in Moment.cpp what it is; whoever wants to be heard asks here, and names no box.
namespace Moment {
enum class Popup {
    Page,      // the player looks at something: all that isn't listed
    Question,  // he is asked, and nothing goes on without his answer
    Show       // something is shown to him, which he has to see before he goes on
};
Popup KindOf(UI slot);

bool isForNews();        // it slides in over any screen, and waits only for what would hide it
bool isForGreeting();    // what opens by itself comes one at a time, and never into something else
bool isForInvitation();  // a friend's, to a match. The login, a match and the ways into one refuse it
bool isForAutoPlay();    // whatever the player is told or asked ends a run: he couldn't answer through its screen
bool isForSleep();       // nothing is played. A match is watched as well as played, and so is a run of games
}  // namespace Moment

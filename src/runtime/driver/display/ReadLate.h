#pragma once
#include <SDL_events.h>

// A frame may take long, and what was pressed meanwhile is read after it. SDL takes that for the time of the press; the
// display knows better, and says so in an event of its own that comes before SDL's.
namespace ReadLate {
void Listen();
double Seconds(const SDL_Event& display);  // since it happened; 0 where the display can't tell
}  // namespace ReadLate

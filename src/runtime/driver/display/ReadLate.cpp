#include "runtime/driver/display/ReadLate.h"

#include <SDL_syswm.h>

#include <chrono>

namespace {
// X11 counts the milliseconds of the steady clock, in 32 bits.
uint32_t MillisecondsNow() {
    using namespace std::chrono;
    return uint32_t(duration_cast<milliseconds>(steady_clock::now().time_since_epoch()).count());
}

Time TimeOf(const XEvent& event) {
    switch (event.type) {
        case KeyPress:
        case KeyRelease: return event.xkey.time;
        case ButtonPress:
        case ButtonRelease: return event.xbutton.time;
        default: return CurrentTime;
    }
}
}  // namespace

void ReadLate::Listen() { SDL_EventState(SDL_SYSWMEVENT, SDL_ENABLE); }

double ReadLate::Seconds(const SDL_Event& display) {
    constexpr uint32_t longest = 1000;  // beyond it, the display is another machine's, with a clock of its own
    const SDL_SysWMmsg* message = display.syswm.msg;
    if (!message || message->subsystem != SDL_SYSWM_X11) return 0;
    const Time time = TimeOf(message->msg.x11.event);
    const uint32_t late = MillisecondsNow() - uint32_t(time);
    return time == CurrentTime || late > longest ? 0 : late / 1000.0;
}

/*
 * Empties SDL's queue and passes each event on as a touch, a key or a signal of the stage. The
 * display's own message comes before the SDL event it belongs to, so the time it leaves in
 * Seen::touchedAt holds while that event is handled. The two flags are only raised here, not
 * cleared.
 */
#include "runtime/driver/WindowEvents.h"

#include <SDL.h>

#include "runtime/base/Clock.h"
#include "runtime/draw/Window.h"
#include "runtime/driver/display/ReadLate.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Seen.h"
#include "runtime/ui/Touches.h"

namespace {
// The window counts in points and from the top, the interface in pixels and from the bottom.
Vec2 ToScreen(const Window& window, int x, int y) {
    // At two pixels per point and a screen 1440 pixels high, y = 10 becomes 20 from the top and
    // 1420 from the bottom.
    const Vec2 pixels = Vec2(float(x), float(y)) * window.pixelsPerPoint();
    return {pixels.x, float(Screen::size().y) - pixels.y};
}

void PressKey(const SDL_KeyboardEvent& event) {
    const SDL_Keysym& key = event.keysym;
    const bool isEnter = key.sym == SDLK_RETURN || key.sym == SDLK_KP_ENTER;
    // Who leans on one of these means it once.
    if (event.repeat && (isEnter || key.sym == SDLK_SPACE || key.sym == SDLK_ESCAPE || key.sym == SDLK_F11)) return;
    // Space is the second finger first; when PressSecond turns it down, it goes on as an ordinary
    // key.
    if (key.sym == SDLK_SPACE && Touches::PressSecond()) return;
    // Both Enter keys go by one name, as SDL has another for the one on the keypad. With Alt they
    // count as F11.
    const char* name = isEnter ? key.mod & KMOD_ALT ? "F11" : "Return" : SDL_GetKeyName(key.sym);
    Touches::Key(name, key.mod & KMOD_CTRL, key.mod & KMOD_SHIFT);
}

void PressButton(int button) {
    if (button == SDL_BUTTON_LEFT) Touches::Press();
    // The right button is the second finger too, and a long touch where that isn't taken.
    if (button == SDL_BUTTON_RIGHT && !Touches::PressSecond()) Touches::LongTouch();
    if (button == SDL_BUTTON_X1) Touches::Key("Escape");  // the one that leads back
}
}  // namespace

void WindowEvents::HearWindow(int event, const Window& window) {
    switch (event) {
        case SDL_WINDOWEVENT_SIZE_CHANGED: Screen::Resize(window.size()); break;
        case SDL_WINDOWEVENT_EXPOSED: isPictureLost = true; break;
        case SDL_WINDOWEVENT_FOCUS_LOST: Stage::onPaused()(true); break;
        case SDL_WINDOWEVENT_FOCUS_GAINED: Stage::onPaused()(false); break;
        case SDL_WINDOWEVENT_MINIMIZED: Stage::onMinimized()(); break;
        case SDL_WINDOWEVENT_CLOSE: Stage::Close(); break;
    }
}

void WindowEvents::Read(const Window& window) {
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        switch (event.type) {
            // Now, less the time the event has waited: read 0.2 s late, it counts as touched 0.2 s
            // ago.
            case SDL_SYSWMEVENT: Seen::touchedAt = Clock::RealTime() - ReadLate::Seconds(event); break;
            case SDL_QUIT: Stage::Quit(); break;
            case SDL_MOUSEMOTION: Touches::Move(ToScreen(window, event.motion.x, event.motion.y)); break;
            case SDL_MOUSEBUTTONDOWN:
                isTouched = true;
                // The place goes first, so that the press lands where the button went down even if
                // no motion was reported before.
                Touches::Move(ToScreen(window, event.button.x, event.button.y));
                PressButton(event.button.button);
                break;
            case SDL_MOUSEBUTTONUP:
                isTouched = true;
                Touches::Move(ToScreen(window, event.button.x, event.button.y));
                if (event.button.button == SDL_BUTTON_LEFT) Touches::Release();
                if (event.button.button == SDL_BUTTON_RIGHT) Touches::ReleaseSecond();
                break;
            case SDL_MOUSEWHEEL: Touches::Wheel({event.wheel.preciseX, event.wheel.preciseY}); break;
            case SDL_TEXTINPUT: Touches::Text(event.text.text); break;
            case SDL_KEYUP:
                // KeyUp can't tell whether the press was taken as a second finger, so the release
                // is passed on either way.
                if (event.key.keysym.sym == SDLK_SPACE) Touches::ReleaseSecond();
                break;
            case SDL_KEYDOWN:
                isTouched = true;
                PressKey(event.key);
                break;
            case SDL_WINDOWEVENT: HearWindow(event.window.event, window); break;
        }
    }
    // Otherwise a touch that comes from elsewhere later would be given the time of the last event
    // read here.
    Seen::touchedAt.reset();
}

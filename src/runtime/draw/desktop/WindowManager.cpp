#include "runtime/draw/desktop/WindowManager.h"

#include <SDL.h>
#include <SDL_syswm.h>

bool WindowManager::manages(SDL_Window* window) {
    SDL_SysWMinfo system;
    SDL_VERSION(&system.version);
    if (!SDL_GetWindowWMInfo(window, &system) || system.subsystem != SDL_SYSWM_X11) return true;
    auto* display = system.info.x11.display;
    const Atom mark = XInternAtom(display, "_NET_SUPPORTING_WM_CHECK", false);
    Atom type = 0;
    int format = 0;
    unsigned long count = 0, left = 0;
    unsigned char* manager = nullptr;
    XGetWindowProperty(display, DefaultRootWindow(display), mark, 0, 1, false, AnyPropertyType, &type, &format, &count,
                       &left, &manager);
    if (manager) XFree(manager);
    return count > 0;
}

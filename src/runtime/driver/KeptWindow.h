#pragma once
#include "runtime/draw/Window.h"

// The window opens as the player left it the last time.
class KeptWindow {
public:
    static Window::Place Last();
    void Follow(const Window& window);  // each frame; where it has come to rest is kept

private:
    Window::Place seen;
    int framesAtRest = 0;
};

#pragma once

struct SDL_Window;

namespace WindowManager {
// A bare X server, as on many remote screens, has nobody who would give a window the whole screen.
bool manages(SDL_Window* window);
}  // namespace WindowManager

#pragma once
#include <string>

#include "runtime/base/Math.h"

struct SDL_Window;

// The game's window and the graphics card behind it. A hidden one needs no display: its frames can still be
// drawn and saved. Made and used on the main thread.
class Window {
public:
    struct Options {
        std::string title = "Rexball 3";
        IntPair size{1280, 720};
        bool fullScreen = false;
        bool hidden = false;
        bool waitsForScreen = true;  // one frame for each picture the screen shows
    };

    explicit Window(const Options& options);  // throws an Error when the machine can't draw
    ~Window();
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    IntPair size() const;  // in pixels, never 0
    void SetSize(IntPair size);
    bool FullScreen() const;
    void SetFullScreen(bool full);
    void WaitForScreen(bool wait);
    void Show();  // puts what was drawn on the screen

    static bool hasGraphicsCard();  // or else the processor draws

    SDL_Window* handle() const { return window; }

private:
    SDL_Window* window = nullptr;
};

#pragma once
#include <optional>
#include <string>

#include "runtime/base/Math.h"

struct Picture;
struct SDL_Window;

// The game's window and the graphics card behind it. A hidden one needs no display: its frames can still be
// drawn and saved. Made and used on the main thread.
class Window {
public:
    // Where it stands on the desktop, which counts in points.
    struct Place {
        IntPair size{1280, 720};
        std::optional<IntPair> position;  // without one, in the middle
        bool maximized = false, fullScreen = false;

        bool operator==(const Place&) const = default;
    };
    struct Options {
        std::string title = "Rexball 3";
        Place place;
        bool hidden = false;
        bool waitsForScreen = true;  // one frame for each picture the screen shows
    };

    explicit Window(const Options& options);  // throws an Error when the machine can't draw
    ~Window();
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    IntPair size() const;         // in pixels, never 0
    Vec2 pixelsPerPoint() const;  // more than 1 where the desktop draws everything larger
    Place place() const;
    bool FullScreen() const;
    void SetFullScreen(bool full);
    bool isMinimized() const;
    void Raise();  // above the others, also when it was minimised
    void SetIcon(const Picture& picture);
    void WaitForScreen(bool wait);
    void Show();  // puts what was drawn on the screen

    static bool hasGraphicsCard();  // or else the processor draws

    SDL_Window* handle() const { return window; }

private:
    void FillScreen(bool full);

    SDL_Window* window = nullptr;
    std::optional<Place> beforeFilling;  // while it fills the screen by itself
};

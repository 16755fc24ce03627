#pragma once

class Window;

// What the desktop tells the game: touches, keys, and what becomes of its window.
class WindowEvents {
public:
    void Read(const Window& window);  // all that have come since the last frame

    bool isTouched = false;      // since the last picture
    bool isPictureLost = false;  // another window has covered it

private:
    void HearWindow(int event, const Window& window);
};

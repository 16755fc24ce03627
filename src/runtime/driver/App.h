#pragma once
#include <string>

#include "runtime/base/Math.h"
#include "runtime/driver/Options.h"

class Window;

// The program around the stage: the window, and one frame after another.
class App {
public:
    // Runs from the first scene to the end and gives the exit status.
    static int Run(const Options& options, const std::string& firstScene);

    static const Options& options();
    static Window* window();  // none when headless
    static void SavePicture(const std::string& path);
    static void SlowDown(double seconds);  // each picture comes onto the screen so much later, as on a weak machine

private:
    static void Present();
};

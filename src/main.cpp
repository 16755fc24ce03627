#include "runtime/driver/App.h"

int main(int count, char** words) {
    int status = 0;
    auto options = Options::Read(count, words, status);
    return options ? App::Run(*options, options->scene) : status;
}

// The graphics driver is unloaded before the leak check could tell its memory from ours.
extern "C" const char* __asan_default_options() { return "detect_leaks=0"; }

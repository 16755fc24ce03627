#include <cstdio>

#include "runtime/driver/App.h"
#include "startup/GameService.h"

int main(int count, char** words) {
    int status = 0;
    auto options = Options::Read(count, words, status);
    if (!options) return status;
    try {
        if (!options->join.empty()) GameService::Join(*options);
        return App::Run(*options, options->scene);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "Rexball 3 can't go on: %s\n", error.what());
        return 1;
    }
}

// The graphics driver is unloaded before the leak check could tell its memory from ours.
extern "C" const char* __asan_default_options() { return "detect_leaks=0"; }

#pragma once
#include <optional>
#include <string>

// What the command line asks for.
struct Options {
    bool headless = false;
    std::string driveFile;   // commands to play through; empty: a person plays
    std::string dataFolder;  // empty: the folders of the desktop
    std::string service;     // host:port; empty: the game starts its own
    std::string listen;      // by this address friends may reach its own service
    std::string join;        // the file of a friend's service
    std::optional<uint64_t> seed;
    std::optional<double> date;       // at the start, in seconds since 1970; a walk has one of its own
    std::optional<float> speed;       // of game time; without a window it is only kept from running faster
    std::string scene = "LogoScene";  // where it starts

    // None when the game shall not start: help was asked for, or a word makes no sense. `status` is the exit status.
    static std::optional<Options> Read(int count, char** words, int& status);
};

#pragma once
#include <functional>
#include <string>

// What the rooms below src/platform need of it. It fills this in; without it nobody is signed in, and nothing is noted.
struct PlatformLink {
    static inline std::function<std::string()> playerID = [] { return std::string(); };  // of who is signed in
    static inline std::function<void(const std::string& line)> log = [](auto&) {};
};

#pragma once
#include <functional>
#include <string>

// What the connection needs of a screen that knows more than it does. Filled in when the game starts.
struct NetScreens {
    // Tells that a server is gone, above everything else, with an OK that starts the game again.
    static inline std::function<void(const std::string& text)> lost = [](auto&) {};
};

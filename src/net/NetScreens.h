#pragma once
#include <functional>
#include <string>

// What the connection needs of screens. They fill it in; without them nothing is shown.
struct NetScreens {
    static inline std::function<void(bool shown)> waiting = [](bool) {};  // each true is balanced by a false
    static inline std::function<void()> stopWaiting = [] {};              // whatever it waited for
    static inline std::function<void(const std::string& text)> refused = [](auto&) {};  // an answer says no
    // Tells that a server is gone, above everything else, with an OK that starts the game again.
    static inline std::function<void(const std::string& text)> lost = [](auto&) {};
};

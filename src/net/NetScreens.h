#pragma once
#include <functional>
#include <string>

// What the connection asks of the screens and the texts. They fill it in when the game starts; until then nothing is
// shown.
struct NetScreens {
    std::function<void(bool shown)> waiting = [](bool) {};  // each true is balanced by a false
    std::function<void()> endWaiting = [] {};               // whatever was open
    // A message above everything else, after which the game can't go on as before.
    std::function<void(const std::string& text, std::function<void()> onOk)> message = [](auto&, auto) {};
    std::function<void()> restartGame = [] {};
    std::function<std::string(int stringId)> text = [](int) { return std::string(); };

    static NetScreens& Inst() {
        static NetScreens screens;
        return screens;
    }
};

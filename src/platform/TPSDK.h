#pragma once
#include <string>

// What the game asks of the platform it runs on.
class TPSDK {
public:
    static void PushLog(const std::string& text);
    static void ShowBanner(const std::string& name);  // "end" asks whether to leave the game
    static void ExitApp();
};

#pragma once
#include "facts/ladder/LadderType.h"

namespace MyClub {
// When a ladder's lobby asks for an opponent. A search goes on in periods: on the action ladder each of the first
// widens it; on the highlight ladder it joins in one of them, and goes on until somebody is found.
class LadderSearch {
public:
    enum class Ask { Nothing, Join, JoinAgain, Extend };

    LadderSearch() = default;
    explicit LadderSearch(LadderType type);

    void Start() { isOn = true; }
    void Stop();  // the next one begins anew
    Ask Advance(float seconds);
    bool isRunning() const { return isOn; }

    int count = 0;  // the periods that have gone by

private:
    LadderType type = LadderType::Action;
    bool isOn = false;
    float timeLeft = 0;
    int firstJoin = 1;
};
}  // namespace MyClub

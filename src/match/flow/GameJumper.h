#pragma once
#include "match/data/GameStateType.h"

namespace Match {
class GameManager;

// A click cuts short what is only shown, once it has been seen for a moment.
class GameJumper {
public:
    explicit GameJumper(GameManager& gameMgr) : gameMgr(gameMgr) {}

    void SetSkipDelayTime();  // a state begins
    void Update();
    void OnSkip();

    bool isSkip = false;  // he has clicked in this state; in a duel he now waits for the other

private:
    // Max where a click leads nowhere.
    GameStateType SkipSingle(GameStateType state) const;
    GameStateType SkipVersus(GameStateType state) const;

    GameManager& gameMgr;
    float delayTime = 0;  // that is left
};
}  // namespace Match

#pragma once

// How far the player is in the tutorial.
class MatchTutorialManager {
public:
    void Initialize() { isEnter = true; }

    bool isEnter = false;  // its match is prepared, and the first pitch is still to come
};

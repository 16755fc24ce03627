#pragma once

// The season that the player's club plays.
class SeasonManager {
public:
    void Initialize() { *this = {}; }

    void SetGameCount(int played, int added) {
        gameCount = played;
        addGameCount = added;
    }

    int gameCount = 0;     // played today of those that pay a reward
    int addGameCount = 0;  // how many more he may play
};

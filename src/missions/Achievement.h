#pragma once
#include <map>

// How far the player is on the long ways.
struct Achievement {
    struct Progress {
        int rewardStep = 0;  // steps that were paid
        int clearCount = 0;
    };

    std::map<int, Progress> groups;  // those that the service told of
};

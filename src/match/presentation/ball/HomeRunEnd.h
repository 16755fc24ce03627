#pragma once
#include "engine/core/EngineTypes.h"

// How a home run ends for those who watch it. The game lets it fall on, through those who sit there.
struct HomeRunEnd {
    static const HomeRunEnd& Now();  // of the ball that is hit. All who show it ask, and it is worked out once

    float time = 0;        // when it comes down, in seconds of its flight
    Vec3 place{0};         // where
    Vec3 velocity{0};      // with which it jumps off, unless it is out of sight: behind the wall or the last row
    Vec3 last{0};          // where that ends: in somebody's hands, or behind the edge of centre field's lawn
    Vec3 watched{0};       // who sits there, or over whose heads it leaves the park
    bool isAtScreen = false;  // nobody sits in centre field: there the big screen is watched, which celebrates it
};

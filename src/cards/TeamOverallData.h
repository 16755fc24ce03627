/*
 * Holds three team ratings, which start at zero and are zeroed together.
 */
#pragma once

struct TeamOverallData {
    int pitcherOVR = 0, batterOVR = 0, overall = 0;

    void Clear() { *this = {}; }
};

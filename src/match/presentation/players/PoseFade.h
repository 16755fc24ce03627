#pragma once
#include "runtime/body/Pose.h"

// The way from what was shown before to the motion that follows: it fades, while that already moves.
struct PoseFade {
    void Begin(const Pose& from, float seconds);
    void Last(float seconds) { left = time = seconds; }
    void Add(float seconds, Pose& shown);  // what is left of it by then

    Pose rest;           // all of it
    bool isNew = false;  // `rest` is still the whole pose from which it leads
    float time = 0, left = 0;
};

/*
 * Adds a stored pose to the shown one with a weight that eases to nothing; once the time is up,
 * nothing is added.
 */
#include "match/presentation/players/PoseFade.h"

void PoseFade::Begin(const Pose& from, float seconds) {
    rest = from;
    isNew = true;
    Last(seconds);
}

void PoseFade::Add(float seconds, Pose& shown) {
    left -= seconds;
    if (left > 0) shown.Add(rest, glm::smoothstep(0.0f, time, left));
}

#pragma once
#include <optional>

#include "match/presentation/ball/BallOnField.h"

// The catcher throws a pitch back, and the pitcher keeps it in his glove until the game gives it to him. The game puts
// it away instead, or gives it to him at once.
class WayBack {
public:
    // The hand is the drawn one that has just got it, if one has.
    bool Begins(const BallOnField& ball, Vec3 seen, const std::optional<Vec3>& hand) const;
    void Begin(Vec3 seen, Vec3 glove);
    bool GoOn(const BallOnField& ball, const std::optional<Vec3>& hand, Vec3 glove, float seconds);
    bool isOver() const { return flown >= whole; }

    bool isOn = false;
    Vec3 place{0}, velocity{0};
    float unseenFor = 100;  // seconds, while there is no ball

private:
    Vec3 from{0};
    float flown = 0, whole = 0;  // seconds
};

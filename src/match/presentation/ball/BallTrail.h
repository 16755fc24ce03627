#pragma once
#include <array>

#include "runtime/base/Color.h"
#include "runtime/base/Math.h"

class BallLook;
struct RenderScene;

// What a ball leaves behind it in the air. A pitch is known by its colour, from the hand on; any other ball has a dark
// edge, for pale skies and full stands.
class BallTrail {
public:
    void Begin(bool isPitch);
    void Leave(Vec3 place);  // in each step
    void Recall();           // of a batted ball that is shown ahead of the game's
    void AddTo(RenderScene& scene, const BallLook& look, Vec3 from, float radius, bool isBatted) const;

    int key = 0;  // of the flight, as the game counts them
    bool isOn = false;
    Color edge{0, 0, 0, 0};

private:
    std::array<Vec3, 14> places;  // the newest first
    size_t length = 0;
    Color color;
};

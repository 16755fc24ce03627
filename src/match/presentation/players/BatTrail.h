#pragma once
#include <array>

#include "runtime/base/Math.h"
#include "runtime/object/Shared.h"

class Mesh;
class SceneObject;
struct RenderScene;

// What the eye keeps of a bat that is swung too fast to be seen.
class BatTrail {
public:
    void Follow(const SceneObject& bat, float seconds);
    void Forget() { count = 0; }
    void AddTo(RenderScene& scene);

private:
    struct Place {
        Vec3 low, high;  // on the barrel
        float age = 0;
        float strength = 0;  // 0 where the bat was slow enough to be seen
    };
    Vec3 At(int i, Vec3 Place::*end) const;  // beyond either end it goes on as it turned there
    Vec3 Between(int i, float share, Vec3 Place::*end) const;

    std::array<Place, 24> places;  // the newest first
    int count = 0;
    Shared<Mesh> ribbon;
};

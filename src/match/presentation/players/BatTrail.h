#pragma once
#include <deque>

#include "runtime/base/Math.h"
#include "runtime/object/Shared.h"

class Mesh;
class SceneObject;
struct RenderScene;

// What the eye keeps of a bat that is swung too fast to be seen.
class BatTrail {
public:
    void Follow(const SceneObject& bat, float seconds);
    void Forget() { places.clear(); }
    void AddTo(RenderScene& scene);

private:
    struct Place {
        Vec3 low, high;  // on the barrel
        float age = 0;
    };
    std::deque<Place> places;  // the newest first
    Shared<Mesh> ribbon;
};

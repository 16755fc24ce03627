#pragma once
#include <vector>

#include "runtime/base/Color.h"
#include "runtime/base/Math.h"
#include "runtime/object/Shared.h"

class Material;
class Mesh;
struct RenderScene;

// Dust rises from the clay where somebody slides or dives, and where the ball comes down.
class FieldDust {
public:
    FieldDust();

    // Grass and wet clay give none. A way is metres a second along the ground, a size metres.
    void Rise(Vec3 at, Vec3 way, float size, int count);
    void Advance(float seconds);
    void AddTo(RenderScene& scene) const;

    static bool IsClay(Vec2 at);

    Color clay = Color::Hex(0xC07F52);

private:
    struct Puff {
        Vec3 at{0}, way{0};
        float size = 0, age = 0, lasts = 1, thickness = 1;
        size_t card = 0;
    };

    std::vector<Shared<Mesh>> cards;
    Shared<Material> material;
    std::vector<Puff> puffs;
    uint32_t risen = 0;
};

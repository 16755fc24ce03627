#pragma once
#include "runtime/base/Color.h"
#include "runtime/base/Math.h"
#include "runtime/object/Shared.h"

class Material;
class Mesh;
struct RenderScene;

// What the picture of a ball is made of.
class BallLook {
public:
    BallLook();

    void Spin(float seconds);  // as the pitch does that is thrown
    void AddBall(RenderScene& scene, Vec3 middle, float radius, bool hasSeams) const;
    void AddEdge(RenderScene& scene, Vec3 middle, float radius, Color color) const;  // behind it, for who looks at it
    void AddShadow(RenderScene& scene, Vec3 below, float radius) const;
    void AddRing(RenderScene& scene, Vec3 below, float size) const;
    void AddLanding(RenderScene& scene, Vec3 place, float size) const;
    void AddStreak(RenderScene& scene, Vec3 from, Vec3 to, float thickness, Color color) const;

private:
    Shared<Mesh> sphere, segment, disc, ring, broadRing;
    Shared<Material> unlit, seams;
    Quat turned{1, 0, 0, 0};
};

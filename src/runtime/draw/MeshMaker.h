#pragma once
#include <span>

#include "runtime/base/Color.h"
#include "runtime/draw/Mesh.h"
#include "runtime/object/Shared.h"

// Builds a mesh out of simple bodies, each at the present place and in the present colour:
//     MeshMaker maker;
//     maker.color = Color::Hex(0xF8F1E2);
//     maker.Box({0, 0.05f, 0}, {0.38f, 0.1f, 0.38f});
//     Shared<Mesh> base = maker.Done();
class MeshMaker {
public:
    Mat4 place{1};
    Color color;

    // Corners run with the clock, seen from the front; those of a quad start at the lower left.
    void Triangle(Vec3 a, Vec3 b, Vec3 c);
    void Quad(Vec3 a, Vec3 b, Vec3 c, Vec3 d);
    void Box(Vec3 center, Vec3 size);
    void Plane(Vec3 center, Vec2 size);  // lies flat, in x and z
    void Cylinder(Vec3 from, Vec3 to, float radiusFrom, float radiusTo, int sides = 12);
    void Sphere(Vec3 center, float radius, int sides = 16);
    // Turns an outline of (distance from the y axis, height) points around it, from below upwards.
    void Lathe(std::span<const Vec2> outline, int sides = 24);
    // Raises a flat outline in x and z, which runs against the clock seen from above, from y 0 to a height.
    void Extrude(std::span<const Vec2> outline, float height);

    Shared<Mesh> Done();  // and starts anew

private:
    uint32_t Add(Vec3 position, Vec3 normal, Vec2 uv = Vec2(0));
    void Face(uint32_t a, uint32_t b, uint32_t c);

    Shared<Mesh> mesh = MakeShared<Mesh>();
};

#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "runtime/base/Math.h"

struct MeshVertex {
    Vec3 position{0}, normal{0, 1, 0};
    Vec2 uv{0};
    uint32_t color = ~0u;              // bytes r, g, b, a
    std::array<uint8_t, 4> bones{};    // of a skinned mesh: which bones move it,
    std::array<uint8_t, 4> weights{};  // and how much each, 255 in all; all 0: a rigid mesh
};

// A body of triangles, in metres: x to the right, y up, z ahead. Its front is where corners run with the clock.
class Mesh {
public:
    static constexpr size_t mostBones = 64;

    Mesh() = default;
    Mesh(const Mesh&) = delete;
    Mesh& operator=(const Mesh&) = delete;
    ~Mesh();

    void Changed();  // after a change: measures it and lets the renderer take it again

    std::vector<MeshVertex> vertices;
    std::vector<uint32_t> indices;
    std::shared_ptr<Mesh> coarse;  // drawn in its place when it is small in the picture, and for its shadow

    Vec3 center{0};  // a ball around it all
    float radius = 0;

    // The renderer's own notes.
    mutable uint32_t array = 0, buffers[2] = {};
    mutable bool changed = true;
};

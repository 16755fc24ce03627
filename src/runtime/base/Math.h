#pragma once
#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>

using Vec2 = glm::vec2;
using Vec3 = glm::vec3;
using Vec4 = glm::vec4;
using Mat4 = glm::mat4;
using Quat = glm::quat;
using IntPair = glm::ivec2;

// Straight from one turn to another, the short way.
inline Quat Nlerp(Quat a, Quat b, float t) { return glm::normalize(a * (1 - t) + (glm::dot(a, b) < 0 ? -b : b) * t); }

// An upright box: the interface counts y upwards, so min is its lower left corner.
struct Box {
    Vec2 min{0}, max{0};

    Vec2 size() const { return max - min; }
    Vec2 center() const { return (min + max) * 0.5f; }
    bool contains(Vec2 p) const { return p.x >= min.x && p.x < max.x && p.y >= min.y && p.y < max.y; }
    bool empty() const { return max.x <= min.x || max.y <= min.y; }
    Box inside(const Box& other) const { return {glm::max(min, other.min), glm::min(max, other.max)}; }
    Box grown(float by) const { return {min - by, max + by}; }
    bool operator==(const Box&) const = default;
};

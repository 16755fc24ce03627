#include "runtime/draw/MeshMaker.h"

#include <glm/gtc/constants.hpp>

namespace {
float Cross(Vec2 a, Vec2 b) { return a.x * b.y - a.y * b.x; }

bool Holds(Vec2 a, Vec2 b, Vec2 c, Vec2 p) {
    return Cross(b - a, p - a) > 0 && Cross(c - b, p - b) > 0 && Cross(a - c, p - c) > 0;
}

// Cuts one ear after the other off an outline that runs against the clock.
std::vector<std::array<uint32_t, 3>> Triangles(std::span<const Vec2> outline) {
    std::vector<uint32_t> left(outline.size());
    for (uint32_t i = 0; i < left.size(); ++i) left[i] = i;
    std::vector<std::array<uint32_t, 3>> triangles;
    auto isEar = [&](size_t i) {
        uint32_t before = left[(i + left.size() - 1) % left.size()], at = left[i], after = left[(i + 1) % left.size()];
        Vec2 a = outline[before], b = outline[at], c = outline[after];
        if (Cross(b - a, c - b) <= 0) return false;
        return std::none_of(left.begin(), left.end(), [&](uint32_t p) { return Holds(a, b, c, outline[p]); });
    };
    while (left.size() > 2) {
        size_t ear = 0;
        while (ear + 1 < left.size() && !isEar(ear)) ++ear;  // an outline that crosses itself still ends
        triangles.push_back({left[(ear + left.size() - 1) % left.size()], left[ear], left[(ear + 1) % left.size()]});
        left.erase(left.begin() + ptrdiff_t(ear));
    }
    return triangles;
}
}  // namespace

uint32_t MeshMaker::Add(Vec3 position, Vec3 normal, Vec2 uv) {
    MeshVertex vertex;
    vertex.position = Vec3(place * Vec4(position, 1));
    vertex.normal = glm::normalize(glm::transpose(glm::inverse(glm::mat3(place))) * normal);
    vertex.uv = uv;
    vertex.color = color.Packed();
    mesh->vertices.push_back(vertex);
    return uint32_t(mesh->vertices.size() - 1);
}

void MeshMaker::Face(uint32_t a, uint32_t b, uint32_t c) {
    for (uint32_t corner : {a, b, c}) mesh->indices.push_back(corner);
}

void MeshMaker::Triangle(Vec3 a, Vec3 b, Vec3 c) {
    Vec3 normal = glm::cross(b - a, c - a);
    Face(Add(a, normal), Add(b, normal), Add(c, normal));
}

void MeshMaker::Quad(Vec3 a, Vec3 b, Vec3 c, Vec3 d) {
    Vec3 normal = glm::cross(c - a, d - b);
    uint32_t first = Add(a, normal, {0, 1});
    Add(b, normal, {0, 0}), Add(c, normal, {1, 0}), Add(d, normal, {1, 1});
    Face(first, first + 1, first + 2);
    Face(first, first + 2, first + 3);
}

void MeshMaker::Box(Vec3 center, Vec3 size) {
    Vec3 h = size * 0.5f;
    auto corner = [&](float x, float y, float z) { return center + Vec3(x, y, z) * h; };
    Quad(corner(-1, -1, -1), corner(-1, 1, -1), corner(1, 1, -1), corner(1, -1, -1));
    Quad(corner(1, -1, 1), corner(1, 1, 1), corner(-1, 1, 1), corner(-1, -1, 1));
    Quad(corner(1, -1, -1), corner(1, 1, -1), corner(1, 1, 1), corner(1, -1, 1));
    Quad(corner(-1, -1, 1), corner(-1, 1, 1), corner(-1, 1, -1), corner(-1, -1, -1));
    Quad(corner(-1, 1, -1), corner(-1, 1, 1), corner(1, 1, 1), corner(1, 1, -1));
    Quad(corner(-1, -1, 1), corner(-1, -1, -1), corner(1, -1, -1), corner(1, -1, 1));
}

void MeshMaker::Plane(Vec3 center, Vec2 size) {
    Vec3 x{size.x / 2, 0, 0}, z{0, 0, size.y / 2};
    Quad(center - x - z, center - x + z, center + x + z, center + x - z);
}

void MeshMaker::Cylinder(Vec3 from, Vec3 to, float radiusFrom, float radiusTo, int sides) {
    Mat4 outer = place;
    Vec3 way = to - from;
    float length = glm::length(way);
    Vec3 up = way / length, side = std::abs(up.y) < 0.99f ? Vec3(0, 1, 0) : Vec3(1, 0, 0);
    Vec3 x = glm::normalize(glm::cross(side, up)), z = glm::cross(x, up);
    place = outer * Mat4(Vec4(x, 0), Vec4(up, 0), Vec4(z, 0), Vec4(from, 1));
    const Vec2 outline[] = {{0, 0},     {radiusFrom, 0}, {radiusFrom, 0}, {radiusTo, length}, {radiusTo, length},
                            {0, length}};
    for (int i = 0; i < 6; i += 2) Lathe({&outline[i], 2}, sides);  // apart, so that its edges stay sharp
    place = outer;
}

void MeshMaker::Sphere(Vec3 center, float radius, int sides) {
    Mat4 outer = place;
    place = outer * Mat4(Vec4(1, 0, 0, 0), Vec4(0, 1, 0, 0), Vec4(0, 0, 1, 0), Vec4(center, 1));
    std::vector<Vec2> outline;
    int rings = std::max(sides / 2, 2);
    for (int i = 0; i <= rings; ++i) {
        float angle = glm::pi<float>() * float(i) / float(rings);
        outline.emplace_back(radius * std::sin(angle), -radius * std::cos(angle));
    }
    Lathe(outline, sides);
    place = outer;
}

void MeshMaker::Lathe(std::span<const Vec2> outline, int sides) {
    auto outwards = [&](size_t from, size_t to) {  // of one piece of the outline
        Vec2 way = outline[to] - outline[from];
        return glm::length(way) > 0 ? glm::normalize(Vec2(way.y, -way.x)) : Vec2(0);
    };
    auto ring = [&](Vec2 point, Vec2 normal, float v) {
        uint32_t first = uint32_t(mesh->vertices.size());
        for (int i = 0; i <= sides; ++i) {
            float turn = float(i) / float(sides), angle = turn * 2 * glm::pi<float>();
            Vec3 way{std::cos(angle), 0, std::sin(angle)};
            Vec3 up{0, 1, 0};
            Add(way * point.x + up * point.y, way * normal.x + up * normal.y, {turn, 1 - v});
        }
        return first;
    };
    for (size_t i = 0; i + 1 < outline.size(); ++i) {
        Vec2 low = outwards(i, i + 1), high = low;
        if (i > 0) low += outwards(i - 1, i);
        if (i + 2 < outline.size()) high += outwards(i + 1, i + 2);
        float pieces = float(outline.size() - 1);
        uint32_t below = ring(outline[i], low, float(i) / pieces);
        uint32_t above = ring(outline[i + 1], high, float(i + 1) / pieces);
        for (uint32_t side = 0; side < uint32_t(sides); ++side) {
            if (outline[i].x > 0) Face(below + side, above + side + 1, below + side + 1);
            if (outline[i + 1].x > 0) Face(below + side, above + side, above + side + 1);
        }
    }
}

void MeshMaker::Extrude(std::span<const Vec2> outline, float height) {
    auto at = [&](size_t i, float y) { return Vec3(outline[i].x, y, outline[i].y); };
    for (auto [a, b, c] : Triangles(outline)) {
        Triangle(at(a, height), at(c, height), at(b, height));
        Triangle(at(a, 0), at(b, 0), at(c, 0));
    }
    for (size_t i = 0; i < outline.size(); ++i) {
        size_t next = (i + 1) % outline.size();
        Quad(at(i, 0), at(i, height), at(next, height), at(next, 0));
    }
}

Shared<Mesh> MeshMaker::Done() {
    mesh->Changed();
    return std::exchange(mesh, MakeShared<Mesh>());
}

#pragma once
#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/draw/Mesh.h"

// The bones of a body at rest, where none is turned: Assets::Load<Skeleton>("Player/Model/…").
struct Skeleton {
    struct Bone {
        std::string name;
        int parent = -1;  // it stands earlier in the list
        int twin = 0;     // the same bone on the other side
        Vec3 place{0};    // from its parent
    };
    std::vector<Bone> bones;

    // A line a bone: parent, twin, x, y, z, name. Throws an Error when it can't be read.
    explicit Skeleton(std::string_view text);
};

// How each bone is turned from its parent. Most stay in their place; `moved` has a bit for each that doesn't.
struct Pose {
    size_t count = 0;
    uint64_t moved = 0;
    std::array<Quat, Mesh::mostBones> turns;
    std::array<Vec3, Mesh::mostBones> places;

    bool isMoved(size_t bone) const { return moved >> bone & 1; }
    void MixIn(const Pose& other, float share);
    void Subtract(const Pose& from);         // leaves the way from there to here
    void Add(const Pose& way, float share);  // goes that far along such a way
    float WidestTurn() const;                // in degrees
    void Mirror(const Skeleton& skeleton);   // left for right
};

#include "runtime/body/Pose.h"

#include <sstream>

#include "runtime/base/Error.h"

Skeleton::Skeleton(std::string_view text) {
    std::istringstream lines{std::string(text)};
    for (Bone bone; lines >> bone.parent >> bone.twin >> bone.place.x >> bone.place.y >> bone.place.z >> std::ws;) {
        std::getline(lines, bone.name);
        if (bone.parent >= int(bones.size()) || (bone.parent < 0) != bones.empty())
            throw Error(bone.name + " stands before its parent");
        bones.push_back(bone);
    }
    auto lacksTwin = [&](const Bone& bone) { return size_t(bone.twin) >= bones.size(); };
    if (!lines.eof() || bones.empty() || bones.size() > Mesh::mostBones || std::ranges::any_of(bones, lacksTwin))
        throw Error("it is no skeleton");
}

void Pose::MixIn(const Pose& other, float share) {
    if (count != other.count || moved != other.moved) return;
    for (size_t i = 0; i < count; ++i) {
        turns[i] = Nlerp(turns[i], other.turns[i], share);
        if (isMoved(i)) places[i] = glm::mix(places[i], other.places[i], share);
    }
}

void Pose::Mirror(const Skeleton& skeleton) {
    for (size_t i = 0; i < std::min(count, skeleton.bones.size()); ++i) {
        size_t twin = size_t(skeleton.bones[i].twin);
        if (twin > i) std::swap(turns[i], turns[twin]), std::swap(places[i], places[twin]);
        turns[i].y *= -1, turns[i].z *= -1;
        places[i].x *= -1;
    }
}

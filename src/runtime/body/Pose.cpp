/*
 * Reads skeletons from text and does the arithmetic on whole poses. Two poses work together only
 * with the same bone count and the same moved bones: otherwise MixIn and Add change nothing, and
 * Subtract leaves an empty pose, which Add then ignores.
 */
#include "runtime/body/Pose.h"

#include <sstream>

#include "runtime/base/Error.h"

Skeleton::Skeleton(std::string_view text) {
    std::istringstream lines{std::string(text)};
    for (Bone bone; lines >> bone.parent >> bone.twin >> bone.place.x >> bone.place.y >> bone.place.z >> std::ws;) {
        std::getline(lines, bone.name);
        // Only the first bone goes without a parent, and the others name an earlier one, so a pass
        // from front to back meets parents before children.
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

void Pose::Subtract(const Pose& from) {
    if (count != from.count || moved != from.moved) return void(*this = {});
    for (size_t i = 0; i < count; ++i) {
        // The way stands on the left, as in Add: way * from gives this turn again.
        turns[i] = turns[i] * glm::conjugate(from.turns[i]);
        if (isMoved(i)) places[i] -= from.places[i];
    }
}

void Pose::Add(const Pose& way, float share) {
    if (count != way.count || moved != way.moved) return;
    for (size_t i = 0; i < count; ++i) {
        turns[i] = Nlerp({1, 0, 0, 0}, way.turns[i], share) * turns[i];
        if (isMoved(i)) places[i] += share * way.places[i];
    }
}

float Pose::WidestTurn() const {
    float least = 1;  // the cosine of half of it
    for (size_t i = 0; i < count; ++i) least = std::min(least, std::abs(turns[i].w));
    return glm::degrees(2 * std::acos(least));
}

void Pose::Mirror(const Skeleton& skeleton) {
    for (size_t i = 0; i < std::min(count, skeleton.bones.size()); ++i) {
        size_t twin = size_t(skeleton.bones[i].twin);
        // Swapped once, at the lower index of a pair; the twin's signs are flipped when the loop
        // gets to it.
        if (twin > i) std::swap(turns[i], turns[twin]), std::swap(places[i], places[twin]);
        turns[i].y *= -1;
        turns[i].z *= -1;
        places[i].x *= -1;
    }
}

/*
 * Sorts the bones of a skeleton into legs, two arms and a trunk, and uses these groups to change
 * one part of a pose while the rest goes on. The groups are found once, by name and parent. The
 * turns of a pose are relative to the parent bone, so moving the pelvis carries the body along,
 * while the bat has to be moved with it by hand.
 */
#include "match/presentation/players/PoseBones.h"

#include "engine/core/EngineTypes.h"
#include "engine/core/Geometry.h"

namespace {
constexpr std::string_view limbRoots[] = {"Bip001 L Clavicle", "Bip001 R Clavicle", "Bip001 Spine"};

size_t BoneNamed(const Skeleton& skeleton, std::string_view name) {
    auto found = std::ranges::find(skeleton.bones, name, &Skeleton::Bone::name);
    if (found == skeleton.bones.end()) throw Error("the players' skeleton lacks " + std::string(name));
    return size_t(found - skeleton.bones.begin());
}
}  // namespace

PoseBones::PoseBones(const Skeleton& skeleton)
    : skeleton(skeleton),
      pelvis(BoneNamed(skeleton, "Bip001 Pelvis")),
      spine(BoneNamed(skeleton, "Bip001 Spine")),
      bat(BoneNamed(skeleton, "Bat")) {
    // One pass is enough only if each parent comes before its children in the list, as a bone
    // joins a group through a parent that is already in it.
    for (size_t bone = 0; bone < skeleton.bones.size(); ++bone) {
        auto parent = size_t(skeleton.bones[bone].parent);
        if (bone != spine && (parent == pelvis || std::ranges::count(legs, parent))) legs.push_back(bone);
        const std::string& name = skeleton.bones[bone].name;
        auto isIn = [&](const std::vector<size_t>& limb) { return std::ranges::count(limb, parent) > 0; };
        // The arms are tried before the trunk, since a clavicle below the spine would otherwise
        // count as trunk. The break keeps a bone in one limb.
        for (size_t i : {0, 1, 2})
            if (name == limbRoots[i] || isIn(upperLimbs[i])) {
                upperLimbs[i].push_back(bone);
                break;
            }
    }
}

void PoseBones::Turn(Pose& pose, float degrees) const {
    if (degrees == 0) return;
    const Quat turn = Engine::Yaw(degrees);
    for (size_t bone : {pelvis, bat}) {
        // Turn and place both go round the origin of the pose, so the bat keeps its position
        // relative to the hips.
        pose.turns[bone] = turn * pose.turns[bone];
        pose.places[bone] = turn * pose.places[bone];
    }
}

void PoseBones::Shift(Pose& pose, Vec3 way) const {
    for (size_t bone : {pelvis, bat}) pose.places[bone] += way;
}

void PoseBones::PutOnLegs(Pose& pose, const Pose& moving, float weight) const {
    Pose carried = pose;
    for (size_t bone : legs) carried.turns[bone] = moving.turns[bone];
    carried.turns[pelvis] = moving.turns[pelvis];
    // Takes the new turn of the hips out again, so that the trunk faces as before. Where the legs'
    // motion turns the hips 30 degrees further about an upright axis, the spine turns back by 30.
    carried.turns[spine] = glm::conjugate(moving.turns[pelvis]) * pose.turns[pelvis] * pose.turns[spine];
    Shift(carried, moving.places[pelvis] - pose.places[pelvis]);
    pose.MixIn(carried, weight);
}

void PoseBones::KeepGestures(Pose& pose, const Pose& gesture, const Pose& first, float weight) const {
    constexpr float still = 0.1f, moved = 0.5f;  // of a turn's sine
    for (const std::vector<size_t>& limb : upperLimbs) {
        float farthest = 0;
        for (size_t bone : limb) {
            // The vector part of this quaternion is as long as the sine of half the angle. A limb
            // thus starts to count at about 11 degrees and counts in full from 60.
            const Quat way = gesture.turns[bone] * glm::conjugate(first.turns[bone]);
            farthest = std::max(farthest, glm::length(Vec3(way.x, way.y, way.z)));
        }
        // The bone that has turned farthest decides for its whole limb, so that an arm is not torn
        // between two motions. A sine of 0.3 gives half the weight.
        const float share = glm::smoothstep(still, moved, farthest) * weight;
        if (share > 0)
            for (size_t bone : limb) pose.turns[bone] = Nlerp(pose.turns[bone], gesture.turns[bone], share);
    }
}

#include "match/presentation/players/Footing.h"

#include "engine/core/EngineTypes.h"
#include "engine/core/Geometry.h"
#include "engine/field/FieldShape.h"
#include "runtime/body/Limb.h"

namespace {
constexpr float onGround = 0.035f;  // the ball of a foot that stands is no higher
constexpr float swingTime = 0.05f;  // in the air it comes back to its pose
}  // namespace

Footing::Footing(const SceneObject& rig) {
    for (size_t i = 0; i < legs.size(); ++i) {
        auto bone = [&](const char* name) {
            return rig.FindBelow((i == 0 ? "Bip001 L " : "Bip001 R ") + std::string(name));
        };
        legs[i] = {bone("Thigh"), bone("Calf"), bone("Foot"), bone("Toe0"), bone("HipHalf"), bone("KneeHalf")};
    }
}

void Footing::Leg::Reach(Vec3 way) const {
    Limb::Reach(*foot, way);
    constexpr Quat unturned{1, 0, 0, 0};
    hipHalf->SetRotation(Nlerp(unturned, thigh->Rotation(), 0.5f));
    kneeHalf->SetRotation(Nlerp(unturned, calf->Rotation(), 0.5f));
}

void Footing::Follow(Sole& sole, Vec3 toe, bool otherSteps, float speed, float seconds) const {
    constexpr float stepTime = 0.2f, stepHeight = 0.07f;
    // Who runs takes his next step soon anyway.
    const float wantsToStep = 0.12f + 0.04f * speed, mustStep = 0.3f + 0.04f * speed;
    if (sole.step > 0) {
        sole.step += seconds / stepTime;
        float share = glm::smoothstep(0.0f, 1.0f, sole.step);
        sole.off = sole.stepFrom * (1 - share) + Vec3(0, stepHeight * 4 * share * (1 - share), 0);
        if (sole.step < 1) return;
        sole = {};
    }
    if (toe.y - FieldShape::HeightAt(toe.x, toe.z) > onGround) {
        sole.isDown = false;
        sole.off *= std::exp(-seconds / swingTime);
        return;
    }
    if (!sole.isDown) {
        sole.isDown = true;
        sole.spot = toe + Engine::Flat(sole.off);
    }
    sole.off = Engine::Flat(sole.spot - toe);
    float behind = glm::length(sole.off);
    if (behind > mustStep || (behind > wantsToStep && !otherSteps)) {
        sole.step = 0.001f;
        sole.stepFrom = sole.off;
    }
}

void Footing::Hold(float speed, float seconds) {
    constexpr float unnoticed = 0.004f;
    for (size_t i = 0; i < legs.size(); ++i) {
        Follow(soles[i], legs[i].toe->WorldPosition(), soles[1 - i].step > 0, speed, seconds);
        if (glm::length(soles[i].off) > unnoticed) legs[i].Reach(soles[i].off);
    }
}

void Footing::Free(float seconds) {
    for (size_t i = 0; i < legs.size(); ++i) {
        Vec3 off = soles[i].off * std::exp(-seconds / swingTime);
        soles[i] = {.off = off};
        legs[i].Reach(off);
    }
}

float Footing::Clearance() const {
    float least = std::numeric_limits<float>::max();
    for (const Leg& leg : legs) {
        const Vec3 toe = leg.toe->WorldPosition();
        least = std::min(least, toe.y - FieldShape::HeightAt(toe.x, toe.z));
    }
    return std::max(least - onGround, 0.0f);
}

void Footing::StayOnGround(SceneObject& rig, bool isWalkingBack, float seconds) {
    constexpr float sinkTime = 0.08f, unnoticed = 0.002f;
    sunk = Engine::Lerp(sunk, isWalkingBack ? Clearance() : 0, seconds / sinkTime);
    if (sunk >= unnoticed) rig.SetPosition(rig.Position() - Vec3(0, sunk, 0));
}

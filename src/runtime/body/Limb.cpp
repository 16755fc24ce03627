#include "runtime/body/Limb.h"

namespace {
Quat TurnBetween(Vec3 from, Vec3 to) { return Quat(glm::normalize(from), glm::normalize(to)); }
}  // namespace

void Limb::Turn(SceneObject& bone, Quat inWorld) {
    bone.SetWorldRotation(glm::normalize(inWorld * bone.WorldRotation()));
}

Quat Limb::Reach(SceneObject& end, Vec3 way) {
    SceneObject &lower = *end.parent(), &upper = *lower.parent();
    Vec3 start = upper.WorldPosition(), joint = lower.WorldPosition() - start, tip = end.WorldPosition() - start;
    float first = glm::length(joint), second = glm::distance(joint, tip), wanted = glm::length(tip + way);
    constexpr float tiny = 1e-4f;
    if (wanted < tiny) return {1, 0, 0, 0};
    Vec3 along = (tip + way) / wanted, carried = TurnBetween(tip, along) * joint;
    Vec3 out = carried - along * glm::dot(carried, along);
    if (glm::length(out) < tiny) return {1, 0, 0, 0};

    float reach = glm::clamp(wanted, 0.3f * (first + second), 0.999f * (first + second));
    float ahead = (reach * reach + first * first - second * second) / (2 * reach);
    Vec3 newJoint = along * ahead + glm::normalize(out) * std::sqrt(std::max(first * first - ahead * ahead, 0.0f));
    Quat endTurn = end.WorldRotation(), upperTurn = TurnBetween(joint, newJoint);
    Turn(upper, upperTurn);
    Turn(lower, TurnBetween(upperTurn * (tip - joint), along * reach - newJoint));
    end.SetWorldRotation(endTurn);
    return upperTurn;
}

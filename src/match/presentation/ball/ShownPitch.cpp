#include "match/presentation/ball/ShownPitch.h"

#include "engine/ball/BallManager.h"
#include "engine/ball/SwingMoment.h"
#include "engine/core/Instance.h"
#include "engine/tables/DefaultCommonTBL.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/Instance.h"
#include "match/presentation/ball/PitchSpinTBL.h"

namespace {
Row<PitchSpinData> LookOfPitch() {
    if (!Match::Instance::isValid()) return {};
    return PitchSpinTBL::GetData(Match::Instance::gameInfo().pitchInfo().pitchTID);
}

float ArmSide() { return Match::Instance::defenseTeam().pitcher()->isLeftHand ? -1 : 1; }
}  // namespace

Vec3 ShownPitch::Bent(Vec3 place) {
    const auto look = LookOfPitch();
    if (!look) return place;
    constexpr float ofAnyArm = 0.6f;
    const float arm = std::lerp(ofAnyArm, 1.0f, Match::Instance::gameInfo().pitchInfo().ballMovement);
    const float hand = Engine::Instance::BALL_MANAGER().splineBall.FindPosition(0).z;
    const float met = DefaultCommonTBL::GetData(DefaultCommonData::Distance_Pull_Hit);
    const float wave = std::sin(glm::pi<float>() * std::clamp((hand - place.z) / (hand - met), 0.0f, 1.0f));
    return place + arm * wave * wave * Vec3(ArmSide() * look->right, look->up, 0);
}

float ShownPitch::Growth(float depth) { return std::exp2(std::max(1 - Engine::WayToSwing(depth), 0.0f)); }

std::optional<ShownPitch::Spin> ShownPitch::SpinNow() {
    const auto look = LookOfPitch();
    if (!look) return std::nullopt;
    return Spin{glm::normalize(look->axis * Vec3(1, ArmSide(), ArmSide())), look->turns};
}

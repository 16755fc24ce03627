#include "match/presentation/players/BaseCoaches.h"

#include "engine/actors/Animator.h"
#include "engine/core/Geometry.h"
#include "engine/core/Instance.h"
#include "engine/field/Utility.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/umpires/Judge.h"
#include "engine/umpires/JudgeManager.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/players/FieldCast.h"
#include "runtime/device/Device.h"
#include "runtime/world/Camera.h"

namespace {
constexpr Engine::AniState waits = "JUDGEMENT.Process.JD_basic", watches = "JUDGEMENT.Process.ready",
                           wavesIn = "ATTACKER.BATTER.BATTER_EVENT.wave_in",
                           stops = "ATTACKER.BATTER.BATTER_EVENT.stop_sign";

// Whoever is on his way to that base, and near enough to look for a sign.
const Engine::RunnerAI* RunnerOnHisWayTo(Engine::MBaseType base, float within) {
    for (Engine::E_PLAYER_POSITION role : Engine::offenseRoles) {
        const Engine::RunnerAI* runner = Engine::Instance::OFFENSE_MANAGER().GetRunner(role);
        if (!runner || runner->currState() != Engine::RunnerState::Run || runner->targetBase != base) continue;
        if (Engine::FlatDistance(runner->GetFootStepPos(), Engine::Utility::GetBasePos(base)) < within) return runner;
    }
    return nullptr;
}

// A cut clears the field of the umpires, too.
bool IsFieldClear() {
    const Engine::Judge* umpire = Engine::Instance::JUDGE_MANAGER().GetJudge(Engine::ePP_JUDGE_1B);
    return !umpire || !umpire->playerObject || !umpire->playerObject->isShown();
}

// He would hide what the picture is about.
bool StandsBeforeLens(const SceneObject& body) {
    constexpr float near = 10;
    const auto camera = Camera::Main();
    return camera && Engine::FlatDistance(camera->pose().at, body.Position()) < near;
}
}  // namespace

void BaseCoaches::Bring(FieldCast& cast, std::array<Coach, 2>& pair, int uniformTID) const {
    constexpr Vec3 boxes[]{{20.5f, 0, 14.3f}, {-20.5f, 0, 14.3f}};
    for (size_t i = 0; i < pair.size(); ++i) {
        const auto role = i == 0 ? Engine::ePP_COACH_1B : Engine::ePP_COACH_3B;
        SceneObject& body = Engine::CreateBody(NameOf(role), &cast.object());
        body.SetPosition(boxes[i]);
        pair[i] = {&body, body.Get<Engine::Animator>(), {}};
        pair[i].animator->SetController(Engine::AnimatorController::ATTACKER);
        cast.Add(body)->model.SettingCoach(&cast.object(), role, uniformTID);
    }
}

void BaseCoaches::Direct(Coach& coach, bool isAtThird) const {
    using enum Engine::MBaseType;
    constexpr float fromThird = 27, beforeThird = 14;
    const Vec3 place = coach.body->Position();
    const Engine::RunnerAI* scorer = isAtThird ? RunnerOnHisWayTo(BaseH, fromThird) : nullptr;
    const Engine::RunnerAI* arrival = isAtThird && !scorer ? RunnerOnHisWayTo(Base3, beforeThird) : nullptr;
    const auto his = isAtThird ? Engine::ePP_RUNNER_3B : Engine::ePP_RUNNER_1B;
    const bool hasRunner = Engine::Instance::OFFENSE_MANAGER().GetRunner(his) != nullptr;
    const Engine::AniState state = scorer ? wavesIn : arrival ? stops : hasRunner ? watches : waits;
    const Vec3 watched = arrival ? arrival->GetFootStepPos() : scorer ? scorer->GetFootStepPos() : Vec3(0);
    coach.body->SetRotation(Engine::Yaw(Engine::Heading(watched - place)));
    if (coach.state != state) {
        coach.state = state;
        coach.animator->Play(state);
    }
    coach.animator->Step();
}

// A computer without a graphics card has enough to draw.
void BaseCoaches::Step(FieldCast& cast) {
    if (!Match::Instance::isValid()) return;
    const Match::Team& atBat = Match::Instance::attackTeam();
    const bool isHome = atBat.fieldType() == FieldType::Home;
    const bool isShown = Device::QualityLevel() > 0 && !IsFieldClear();
    if (isShown && !sides[isHome][0].body) Bring(cast, sides[isHome], atBat.teamInfo->uniformTID());
    for (size_t side = 0; side < sides.size(); ++side)
        for (size_t i = 0; i < sides[side].size(); ++i) {
            Coach& coach = sides[side][i];
            if (!coach.body) continue;
            coach.body->SetActive(isShown && side == size_t(isHome) && !StandsBeforeLens(*coach.body));
            if (coach.body->Active()) Direct(coach, i == 1);
        }
}

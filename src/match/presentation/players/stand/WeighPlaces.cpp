/*
 * Settles once per game step where each man is to be seen. The lens wishes come first because
 * ShownStance::Step builds them into the place; the lane, bag and ball wishes follow, as they need
 * the new places and what Foresee adds about the near future. The dodges are handed to the strides
 * last.
 */
#include "engine/actors/Actor.h"
#include "engine/actors/Animator.h"
#include "engine/actors/AnimatorTables.h"
#include "engine/core/Instance.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/offense/runner/RunnerMotion.h"
#include "engine/offense/running/RunnerMove.h"
#include "match/presentation/players/FieldCast.h"
#include "match/presentation/players/stand/Reasons.h"

namespace {
std::optional<float> UntilRelease(const Engine::Actor& pitcher) {
    const Engine::Animator* animator = pitcher.animator();
    if (!animator || !animator->state()) return {};
    const std::string& state = animator->state()->path;
    if (!state.starts_with("DEFENDER.PITCHER.P_THROW.") || state.ends_with("_end")) return {};
    // Clip time left, in real seconds: 1.5 s of clip at speed 1.5 are over in 1 s.
    return (animator->length() - animator->time()) / animator->speed;
}

// The game has a runner slide when he is nearly there, and a batter load once the ball is thrown. Both are seen to
// begin earlier. Whoever stands where a runner will be can leave him his way.
void Foresee(const FieldCast& cast) {
    using namespace Engine;
    const AnimatorStateData* load = AnimatorStateTBL::Find("ATTACKER.BATTER.NORMAL.ready");
    const Actor* pitcher = Instance::GetActor(ePP_P);
    for (E_PLAYER_POSITION role : offenseRoles) {
        const Actor* actor = Instance::GetActor(role);
        DrawnBody* body = actor && actor->model ? cast.Find(actor->model->gameObject.get()) : nullptr;
        if (!body || !actor->animator()) continue;
        const auto* motion = actor->aiRunner ? actor->aiRunner->runnerMotion.get() : nullptr;
        const auto [runEnd, due] =
            motion ? motion->NextRunEnd(Instance::OFFENSE_MANAGER().curTime) : RunnerMotion::RunEnd();
        // Written anew each step, so a run end that no longer holds doesn't linger.
        body->doing.next = {runEnd, due};
        // Replaces the straight course guessed from his velocity, which doesn't know where his
        // path bends. Once the move has ended, the guess stays.
        if (const auto* move = actor->aiRunner ? actor->aiRunner->move.get() : nullptr; move && !move->MoveEnd())
            std::ranges::transform(ShownStance::foresight, body->standing.course.begin(),
                                   [&](float seconds) { return move->PlaceIn(seconds); });
        // Comes after the run end and overrides it: a waiting batter loads at the moment of
        // release.
        if (actor->animator()->stateId() == "ATTACKER.BATTER.NORMAL.wait" && pitcher)
            if (const auto release = UntilRelease(*pitcher)) body->doing.next = {load, *release};
    }
}
}  // namespace

void WeighPlaces(const FieldCast& cast) {
    LeadRoundPlate(cast);
    WishForLens(cast);
    // Each man takes his step before anyone is weighed against another, so that the reasons below
    // don't mix old places with new ones.
    for (const auto& man : cast.men()) man->Step();
    Foresee(cast);
    WishForLanes(cast);
    WishForBags(cast);
    WishForBall(cast);
    for (const auto& man : cast.men())
        if (const auto dodge = man->standing.wishes.ball) man->standing.stride.Dodge(dodge->way, dodge->due);
}

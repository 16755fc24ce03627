#include "engine/actors/Actor.h"
#include "engine/ball/BallManager.h"
#include "engine/core/Geometry.h"
#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "match/presentation/players/FieldCast.h"
#include "match/presentation/players/stand/Reasons.h"
#include "runtime/base/Clock.h"

namespace {
constexpr float seenFor = 0.5f, overHead = 2.2f;  // seconds, metres

const SceneObject* BodyOf(const Engine::ActorObject* model) { return model ? model->gameObject.get() : nullptr; }

const SceneObject* BodyOf(const Engine::DPlayer* fielder) { return fielder ? BodyOf(fielder->model()) : nullptr; }

const SceneObject* BodyOfBatter() {
    const Engine::Actor* batter = Engine::Instance::GetActor(Engine::ePP_BATTER);
    return batter ? BodyOf(batter->model.get()) : nullptr;
}

// He who runs for it comes too late, and not too far.
void LetHitPass(ShownStance& standing, const BallSight& ball) {
    constexpr float room = 0.95f, runsFor = 0.1f;
    const Vec3 velocity = standing.velocity();
    const Vec3 toMe = Engine::Flat(standing.place() - ball.place), nearing = Engine::Flat(ball.velocity) - velocity;
    const float due = glm::dot(toMe, nearing) / std::max(glm::dot(nearing, nearing), 1.0f);
    if (due < Clock::step || due > seenFor || ball.place.y + ball.velocity.y * due > overHead) return;
    const Vec3 beside = toMe - nearing * due, across = Engine::Unit(Vec3(ball.velocity.z, 0, -ball.velocity.x));
    const float distance = glm::dot(beside, across);
    if (std::abs(distance) > room) return;
    const float side = distance + glm::dot(standing.stride.ahead() - velocity * runsFor, across);
    standing.wishes.ball = {across * ((side < 0 ? -room : room) - distance), due};
}

// It leaves the hand in so many seconds.
void LetThrowPass(ShownStance& standing, const BallSight& ball, float later) {
    constexpr float room = 0.5f;
    const Vec3 way = Engine::Flat(ball.velocity), gone = standing.stride.gone() + standing.velocity() * later;
    const Vec3 toMe = Engine::Flat(standing.stand() + gone - ball.place);
    const float due = glm::dot(toMe, way) / std::max(glm::dot(way, way), 1.0f);
    if (due <= 0 || due > seenFor || ball.place.y + ball.velocity.y * due > overHead) return;
    const Vec3 across = Engine::Unit(Vec3(way.z, 0, -way.x));
    const float distance = glm::dot(toMe, across);
    if (std::abs(distance) > room) return;
    standing.wishes.ball = {standing.stride.ahead() + across * ((distance < 0 ? -room : room) - distance), due + later};
}

bool SeesBall(const DrawnBody& man) { return man.standing.isThere() && !man.standing.hasJumped(); }

// Nobody stops a hit but its fielder, whoever the game has in its way. A batter overtakes his bunts.
void LetHitBy(const FieldCast& cast, const BallSight& ball) {
    const SceneObject* fielder = BodyOf(Engine::Instance::DEFENSE_MANAGER().HIT_CATCH_MANAGER().CatchPlayer());
    const SceneObject* batter = BodyOfBatter();
    for (const auto& man : cast.men())
        if (man->body() != fielder && man->body() != batter && SeesBall(*man)) LetHitPass(man->standing, ball);
}

// Whoever stands in the way of a throw sees it coming as soon as the arm goes back. At its base they see to themselves.
void LetThrowBy(const FieldCast& cast, const BallSight& ball) {
    constexpr float armGoesBack = 0.35f, atBase = 3;  // seconds, metres
    const Engine::DThrowInfo& plan = Engine::Plans::Throw().Info;
    const SceneObject *thrower = BodyOf(plan.Player), *receiver = BodyOf(plan.TargetPlayer);
    const SceneObject* batter = BodyOfBatter();
    const float later = plan.BallStartTime - Engine::Instance::DEFENSE_MANAGER().CurTime;
    if (!thrower || !receiver || later > armGoesBack || (later < 0 && !ball.isFree)) return;
    BallSight flight = ball;
    if (!ball.isFree) {
        flight.place = cast.ball().place();
        flight.velocity = (plan.TargetPos - flight.place) / std::max(plan.RealReachTime, Clock::step);
    }
    for (const auto& man : cast.men()) {
        const bool isRunner = man->doing.isOf(Engine::AnimatorController::ATTACKER) && man->body() != batter;
        if (!man->body() || man->body() == thrower || isRunner || !SeesBall(*man) || !man->bones.isUpright()) continue;
        if (Engine::FlatDistance(man->body()->Position(), receiver->Position()) > atBase)
            LetThrowPass(man->standing, flight, std::max(later, 0.0f));
    }
}
}  // namespace

void WishForBall(const FieldCast& cast) {
    using enum Engine::BallType;
    const Engine::BallType type = Engine::Instance::BALL_MANAGER().ballType;
    const BallSight ball = cast.ball().Sight(1);
    if (type == HitBall && ball.isFree) LetHitBy(cast, ball);
    if ((type == ThrowBall && ball.isFree) || (type == CatchBall && Engine::Plans::Throw().isRunning()))
        LetThrowBy(cast, ball);
}

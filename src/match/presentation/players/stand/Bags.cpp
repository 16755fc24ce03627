#include "engine/core/Geometry.h"
#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "match/presentation/players/FieldCast.h"
#include "match/presentation/players/stand/Reasons.h"
#include "runtime/base/Clock.h"

// Nobody throws to him, so second base belongs to who slides in and gets up there: he stands on its far side.
bool LeavesSecondTo(DrawnBody& fielder, const DrawnBody& runner) {
    constexpr float room = 1, covers = 2.2f, slides = 4;
    const Vec3 bag = Engine::Utility::GetBasePos(Engine::MBaseType::Base2);
    ShownStance& standing = fielder.standing;
    bool& leavesSecond = standing.bag.leavesSecond;
    if (fielder.doing.task != Doing::Task::None || Engine::FlatDistance(standing.place(), bag) > covers) {
        leavesSecond = false;
        return false;
    }
    if (Engine::FlatDistance(runner.standing.place(), bag) > slides) return false;
    leavesSecond |= runner.bones.pelvis && !runner.bones.isUpright();
    if (leavesSecond) standing.wishes.bag.x += bag.x - room - standing.stand().x;
    return leavesSecond;
}

// The game has him stop a little short of it, and whoever slides in would push him off. Who runs up takes it in stride.
static void KeepToBag(DrawnBody& man) {
    constexpr float atEase = 0.4f, inStride = 0.1f, runs = 2, farthest = 1.8f, begins = 0.9f, isThere = 0.3f;
    ShownStance& standing = man.standing;
    std::optional<BagStory::Throw>& awaited = standing.bag.awaited;
    if (!awaited) return;
    const float due = std::max(awaited->due, 0.0f);
    awaited->due -= Clock::step;
    const Vec3 velocity = standing.velocity(), course = Engine::Unit(velocity);
    const Vec3 toBag = Engine::Flat(awaited->bag - standing.stand());
    const float speed = glm::length(velocity), ahead = glm::clamp(glm::dot(toBag, course), 0.0f, speed * due);
    const Vec3 beside = course * ahead - toBag;
    const float distance = glm::length(beside), reach = speed > runs ? inStride : atEase;
    if (distance > reach && distance < farthest)
        standing.wishes.bag -= Engine::Unit(beside) * (distance - reach) * (1 - glm::smoothstep(isThere, begins, due));
    if (due == 0 && man.doing.task != Doing::Task::Catch) awaited.reset();
}

// Who takes a throw for an out has a foot on the base.
void WishForBags(const FieldCast& cast) {
    const auto& plan = Engine::Plans::Receive();
    const Engine::DThrowCatchInfo& info = plan.Info;
    if (plan.isRunning() && info.IsOnBaseCatch && !info.IsTagNeed && !info.IsThrowWide)
        if (DrawnBody* body = cast.Find(info.Player->model()->gameObject.get()))
            body->standing.bag.awaited = {Engine::Utility::GetBasePos(info.TargetBase),
                                          info.ActionTime - Engine::Instance::DEFENSE_MANAGER().CurTime};
    for (const auto& man : cast.men()) KeepToBag(*man);
}

#include "match/presentation/players/Doing.h"

#include "engine/actors/Animator.h"
#include "match/presentation/PlayerAnimation.h"
#include "runtime/object/SceneObject.h"

Doing::Doing(const SceneObject& body) : animator(body.Get<Engine::Animator>()) {}

Doing::Task Doing::TaskIn(std::string_view state) {
    auto isIn = [&](std::string_view states) { return state.find(states) != std::string_view::npos; };
    if (isIn("CATCH.")) return Task::Catch;
    if (isIn("SWING.hit") || isIn("BUNT.swing")) return Task::Swing;
    return isIn("TAG.") ? Task::Tag : Task::None;
}

bool Doing::isAnew() const { return entry != animator->entryCount(); }

void Doing::Begin() {
    constexpr std::string_view withBall[]{"DEFENDER.DEFENSE.HIT_CATCH.", "DEFENDER.DEFENSE.CATCH_END.",
                                          "DEFENDER.DEFENSE.THROW."};
    const std::string& state = animator->state()->path;
    entry = animator->entryCount();
    task = TaskIn(state);
    isFielding = std::ranges::any_of(withBall, [&](std::string_view each) { return state.starts_with(each); });
}

bool Doing::isTagging() const { return animator && animator->state() && TaskIn(animator->state()->path) == Task::Tag; }

bool Doing::isThrowing() const { return animator->stateId() == "DEFENDER.DEFENSE.THROW.throw"; }

std::string_view Doing::style() const {
    if (!animation) return {};
    const bool isInCut = animator->state()->path.ends_with("Directing_Motion");
    return isInCut ? animation->directingMotion : animation->replaceMotion();
}

bool Doing::isOf(Engine::AnimatorController kind) const { return animator && animator->controller() == kind; }

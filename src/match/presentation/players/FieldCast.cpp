#include "match/presentation/players/FieldCast.h"

#include "engine/core/Instance.h"
#include "engine/umpires/Judge.h"
#include "engine/umpires/JudgeManager.h"
#include "runtime/base/Clock.h"
#include "runtime/body/Rig.h"
#include "runtime/object/Reflect.h"

COMPONENT(FieldCast)

void FieldCast::OnCreated() {
    current = this;
    ball_.emplace();
}

Shared<DrawnBody> FieldCast::Add(SceneObject& body) { return bodies.emplace_back(MakeShared<DrawnBody>(body)); }

const DrawnBody* FieldCast::Find(const SceneObject* body) const {
    auto found = std::ranges::find(bodies, body, [](auto& each) { return each->body(); });
    return found == bodies.end() ? nullptr : found->get();
}

void FieldCast::AddUmpires() {
    using namespace Engine;
    for (E_PLAYER_POSITION role : {ePP_JUDGE_H, ePP_JUDGE_1B, ePP_JUDGE_2B, ePP_JUDGE_3B}) {
        const Judge* umpire = Instance::JUDGE_MANAGER().GetJudge(role);
        if (umpire && umpire->playerObject && !Find(umpire->playerObject.get()))
            Add(*umpire->playerObject)->model.SettingUmpire(&object(), role);
    }
}

void FieldCast::Step() {
    AddUmpires();
    for (auto& body : bodies) body->Step();
    for (size_t i = 0; i < bodies.size(); ++i)
        for (size_t other = 0; other < i; ++other) bodies[i]->MakeRoomFor(*bodies[other]);
    ball_->Step();
    stepTime = Clock::GameTime();
    ++steps;
}

const SceneObject* FieldCast::DrawnHolder() const {
    auto marker = ball_->holder();
    for (const SceneObject* above = marker.get(); above; above = above->parent())
        if (const DrawnBody* body = Find(above)) return body->HolderFor(*marker);
    return nullptr;
}

// Its time is the match's own: it stands still in a pause.
void FieldCast::OnLateFrame() {
    std::erase_if(bodies, [](auto& each) { return !each->body(); });
    float share = glm::clamp(float(Clock::GameTime() - stepTime) / Clock::step, 0.0f, 1.0f);
    double time = (double(steps) + share) * Clock::step;
    float seconds = std::max(float(time - std::exchange(drawnTime, time)), 0.0f);
    BallSight sight = ball_->Sight(share);
    for (auto& body : bodies) body->Draw(share, seconds, sight);
    ball_->Draw(share, seconds, DrawnHolder());
}

void FieldCast::AddTo(RenderScene& scene) {
    ball_->AddTo(scene);
    for (auto& body : bodies)
        if (auto rig = body->model.rig; rig && rig->isShown()) body->marks.AddTo(scene, rig->object().Position());
}

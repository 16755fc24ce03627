#include "match/presentation/players/FieldCast.h"

#include "engine/actors/Actor.h"
#include "engine/core/Geometry.h"
#include "engine/core/Instance.h"
#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "engine/umpires/Judge.h"
#include "engine/umpires/JudgeManager.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/presentation/players/stand/Reasons.h"
#include "match/stadium/StadiumManager.h"
#include "runtime/base/Clock.h"
#include "runtime/body/Rig.h"
#include "runtime/draw/MeshMaker.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/Camera.h"

COMPONENT(FieldCast)

void FieldCast::OnCreated() {
    current = this;
    ball_.emplace();
    dust.emplace();
    MeshMaker maker;
    maker.Lathe(std::array{Vec2(1, 0), Vec2(0, 0)}, 14);
    spot = maker.Done();
    for (MeshVertex& vertex : spot->vertices)
        vertex.color = Color(1, 1, 1, glm::length(vertex.position) > 0.5f ? 0 : 1).Packed();
}

Shared<DrawnBody> FieldCast::Add(SceneObject& body) { return bodies.emplace_back(MakeShared<DrawnBody>(body)); }

DrawnBody* FieldCast::Find(const SceneObject* body) const {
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
    coaches.Step(*this);
    ball_->Step();
    WeighPlaces(*this);
    for (auto& body : bodies) body->FindSlider(bodies);
    if (float speed = ball_->bounce(); speed > 3) ShowBounce(ball_->Sight(1), speed);
    stepTime = Clock::GameTime();
    ++steps;
    tagCall.Step();
}

void FieldCast::ShowBounce(const BallSight& ball, float speed) {
    if (!FieldDust::IsClay({ball.place.x, ball.place.z})) return;
    constexpr float largest = 0.25f;  // metres: a pitch comes down right before the batter's camera
    constexpr float drawn = 0.02f;    // the share of its speed with which it takes the dust along
    dust->Rise(ball.place, Engine::Flat(ball.velocity) * drawn, std::min(0.1f + 0.01f * speed, largest), 8);
    Match::Instance::PlaySound(EffectSoundType::BallOnDirt);
}

const SceneObject* FieldCast::DrawnHolder(float share) const {
    auto marker = ball_->holder();
    for (const SceneObject* above = marker.get(); above; above = above->parent())
        if (const DrawnBody* body = Find(above)) return body->HolderFor(*marker);
    if (!Match::Instance::isValid()) return nullptr;  // the cast is drawn before the match is there
    const auto& plan = Engine::Plans::Receive();
    const SceneObject* glove = plan.isRunning() ? GloveOf(plan.Info.Player->DefenseRole()) : nullptr;
    return glove && ball_->HasThrowPassed(glove->WorldPosition(), share) ? glove : nullptr;
}

const SceneObject* FieldCast::GloveOf(Engine::E_PLAYER_POSITION role) const {
    const Engine::Actor* fielder = Engine::Instance::GetActor(role);
    const auto glove = fielder && fielder->model ? fielder->model->glove() : nullptr;
    const DrawnBody* body = glove ? Find(fielder->model->gameObject.get()) : nullptr;
    return body ? body->HolderFor(*glove) : nullptr;
}

// Its time is the match's own: it stands still in a pause.
void FieldCast::OnLateFrame() {
    std::erase_if(bodies, [](auto& each) { return !each->body(); });
    float share = glm::clamp(float(Clock::GameTime() - stepTime) / Clock::step, 0.0f, 1.0f);
    double time = (double(steps) + share) * Clock::step;
    float seconds = std::max(float(time - std::exchange(drawnTime, time)), 0.0f);
    BallSight sight = ball_->Sight(share);
    for (auto& body : bodies) body->Draw(share, seconds, sight);
    ClearLens();
    ClearLowerEdge();
    for (size_t i = 0; i < bodies.size(); ++i)
        for (size_t other = 0; other < i; ++other) bodies[i]->MeetHands(*bodies[other]);
    ball_->Draw(share, seconds, DrawnHolder(share), GloveOf(Engine::ePP_P));
    if (Match::Instance::isValid()) {
        Match::Instance::gameMgr->stadiumMgr->Watch(ball_->place());
        reserves.Draw(seconds);
    }
    RaiseDust(seconds);
}

// Right behind the plate the catcher would hide the pitch, whatever he puts on or loses there, and the lens would cut
// open who else comes too near: it leaves them out.
void FieldCast::ClearLens() {
    constexpr float girth = 0.4f;
    constexpr Vec3 chest{0, 1.2f, 0};
    if (Match::GameCamera::Inst().isActiveCatcherArm()) return;
    const Engine::Actor* catcher = Engine::Instance::GetActor(Engine::ePP_C);
    const DrawnBody* hidden = catcher && catcher->model ? Find(catcher->model->gameObject.get()) : nullptr;
    if (hidden && hidden->model.rig) hidden->model.rig->object().SetActive(false);
    const auto camera = Camera::Main();
    if (!camera) return;
    const Camera::Pose lens = camera->pose();
    for (auto& body : bodies)
        if (auto rig = body->model.rig; rig && rig->isShown()) {
            const Vec3 way = rig->object().WorldPosition() + chest - lens.at;
            const float ahead = glm::dot(lens.turn * Vec3(0, 0, 1), way);
            if (std::abs(ahead - camera->nearPlane) < girth) rig->object().SetActive(false);
        }
}

// Nor is a head of use at the lower edge of the picture, of a fielder who stands between us and the play. He comes back
// with a little more than he left with, or he would flicker as he breathes. Who runs is seen as long as he can be.
void FieldCast::ClearLowerEdge() {
    constexpr float more = 0.15f;
    const auto camera = Camera::Main();
    if (!camera || Match::GameCamera::Inst().actionType != CameraActionType::TraceHit) return;
    const Camera::Pose lens = camera->pose();
    const float edge = -std::tan(glm::radians(lens.fieldOfView) / 2);
    for (auto& body : bodies)
        if (auto rig = body->model.rig;
            rig && rig->isShown() && !body->doing.isOf(Engine::AnimatorController::ATTACKER)) {
            const Vec3 chest = glm::mix(body->bones.pelvis->WorldPosition(), body->bones.head->WorldPosition(), 0.5f);
            const Vec3 seen = glm::conjugate(lens.turn) * (chest - lens.at);
            body->isBelowPicture = seen.y - (body->isBelowPicture ? more : 0) < edge * seen.z;
            if (body->isBelowPicture) rig->object().SetActive(false);
        }
}

// Whoever moves fast with his hips near the ground slides or dives.
void FieldCast::RaiseDust(float seconds) {
    constexpr float every = 0.03f;
    dust->Advance(seconds);
    sinceDust += seconds;
    if (sinceDust < every) return;
    if (Match::Instance::isValid()) dust->clay = Match::Instance::gameMgr->stadiumMgr->Clay();
    for (auto& body : bodies)
        if (auto [at, way] = body->bones.Scrape(sinceDust); way != Vec3(0)) dust->Rise(at, way, 0.8f, 4);
    sinceDust = 0;
}

void FieldCast::AddTo(RenderScene& scene) {
    ball_->AddTo(scene);
    dust->AddTo(scene);
    NameRows names(covered);
    for (auto& body : bodies)
        if (auto rig = body->model.rig; rig && rig->isShown())
            names.AddMan(rig->object().Position(), body->bones.nameHeight());
    for (auto& body : bodies)
        if (auto rig = body->model.rig; rig && rig->isShown()) {
            body->AddContact(scene, *spot);
            body->batTrail.AddTo(scene);
            body->marks.AddTo(scene, rig->object().Position(), body->bones.nameHeight(), names);
        }
}

#include "match/presentation/players/FieldCast.h"

#include "engine/actors/Actor.h"
#include "engine/actors/Animator.h"
#include "engine/actors/AnimatorTables.h"
#include "engine/ball/BallManager.h"
#include "engine/core/Geometry.h"
#include "engine/core/Instance.h"
#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/offense/runner/RunnerMotion.h"
#include "engine/offense/running/RunnerMove.h"
#include "engine/umpires/Judge.h"
#include "engine/umpires/JudgeManager.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/stadium/StadiumManager.h"
#include "runtime/base/Clock.h"
#include "runtime/body/Rig.h"
#include "runtime/draw/MeshMaker.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/Camera.h"

COMPONENT(FieldCast)

namespace {
std::optional<float> UntilRelease(const Engine::Actor& pitcher) {
    const Engine::Animator* animator = pitcher.animator();
    if (!animator || !animator->state()) return {};
    const std::string& state = animator->state()->path;
    if (!state.starts_with("DEFENDER.PITCHER.P_THROW.") || state.ends_with("_end")) return {};
    return (animator->length() - animator->time()) / animator->speed;
}

const SceneObject* BodyOf(const Engine::ActorObject* model) { return model ? model->gameObject.get() : nullptr; }

const SceneObject* BodyOf(const Engine::DPlayer* fielder) { return fielder ? BodyOf(fielder->model()) : nullptr; }

const SceneObject* BodyOfBatter() {
    const Engine::Actor* batter = Engine::Instance::GetActor(Engine::ePP_BATTER);
    return batter ? BodyOf(batter->model.get()) : nullptr;
}
}  // namespace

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

// A pitcher who backs up the plate is sent straight across it: he goes round those who play there.
void FieldCast::LeadRoundPlate() {
    using enum Engine::FIELD_FORMATION_BEHAVIOUR;
    constexpr float width = 3.2f, turnsOff = 9, beside = 1.5f, past = -3.5f, isBehind = -7;
    const Engine::Actor* pitcher = Engine::Instance::GetActor(Engine::ePP_P);
    DrawnBody* body = pitcher && pitcher->model ? Find(pitcher->model->gameObject.get()) : nullptr;
    if (!body || !pitcher->dPlayer) return;
    const auto job = Engine::Instance::DEFENSE_MANAGER().FIELD_FORMATION_MANAGER().Doing(pitcher->dPlayer.get());
    const float z = pitcher->model->gameObject->Position().z;
    const bool backsUp = job == Base_BackUp_HB || job == Base_BackUp_HB_Ready || body->detour != Vec3(0);
    const float share = glm::smoothstep(isBehind, past, z) * (1 - glm::smoothstep(beside, turnsOff, z));
    body->detour = {backsUp ? -width * share : 0, 0, 0};
}

void FieldCast::SeeAt(const Engine::Judge& umpire, Vec3 place) const {
    DrawnBody* body = Find(umpire.playerObject.get());
    if (!body) return;
    const Vec3 detour = place - umpire.GetPos(), watched = umpire.watched() - umpire.GetPos();
    body->detour = detour;
    body->detourTurn = std::remainder(Engine::Heading(watched - detour) - Engine::Heading(watched), 360.0f);
}

// With men on base the second umpire works inside the diamond, where he would hide the play at his own base.
void FieldCast::ClearViewOfSecond() const {
    constexpr Vec3 inside{2, 0, 34.5f}, towardShort{-5.2f, 0, -3.5f};
    constexpr float isInside = 1.5f, isOutside = 6;
    const Engine::Judge* umpire = Engine::Instance::JUDGE_MANAGER().GetJudge(Engine::ePP_JUDGE_2B);
    if (!umpire) return;
    const float distance = Engine::FlatDistance(umpire->GetPos(), inside);
    SeeAt(*umpire, umpire->GetPos() + towardShort * (1 - glm::smoothstep(isInside, isOutside, distance)));
}

// Who comes home with a home run is seen from behind the plate: there its umpire watches from the infield.
void FieldCast::ClearWayHome() const {
    constexpr Vec3 infield{2.2f, 0, 3};
    const Engine::Judge* umpire = Engine::Instance::JUDGE_MANAGER().GetJudge(Engine::ePP_JUDGE_H);
    if (!umpire || !Match::Instance::isValid()) return;
    const Match::GameStateType state = Match::Instance::gameMgr->GetGameState();
    const bool isBallGone = state >= Match::GameStateType::TurnEnd && state <= Match::GameStateType::Score;
    const bool isHomeRun = Match::Instance::gameInfo().hitResult() == Match::HitResult::Homerun;
    SeeAt(*umpire, isHomeRun && isBallGone ? infield : umpire->GetPos());
}

// The game has a runner slide when he is nearly there, and a batter load once the ball is thrown. Both are seen to
// begin earlier. Whoever stands where a runner will be can leave him his way.
void FieldCast::Foresee() {
    using namespace Engine;
    const AnimatorStateData* load = AnimatorStateTBL::Find("ATTACKER.BATTER.NORMAL.ready");
    const Actor* pitcher = Instance::GetActor(ePP_P);
    for (E_PLAYER_POSITION role : offenseRoles) {
        const Actor* actor = Instance::GetActor(role);
        DrawnBody* body = actor && actor->model ? Find(actor->model->gameObject.get()) : nullptr;
        if (!body || !actor->animator()) continue;
        const auto* motion = actor->aiRunner ? actor->aiRunner->runnerMotion.get() : nullptr;
        const auto [runEnd, due] =
            motion ? motion->NextRunEnd(Instance::OFFENSE_MANAGER().curTime) : RunnerMotion::RunEnd();
        body->next = {runEnd, due};
        if (const auto* move = actor->aiRunner ? actor->aiRunner->move.get() : nullptr; move && !move->MoveEnd())
            std::ranges::transform(DrawnBody::foresight, body->course.begin(),
                                   [&](float seconds) { return move->PlaceIn(seconds); });
        if (actor->animator()->stateId() == "ATTACKER.BATTER.NORMAL.wait" && pitcher)
            if (const auto release = UntilRelease(*pitcher)) body->next = {load, *release};
    }
}

void FieldCast::KeepApart(DrawnBody& one, DrawnBody& other) {
    using enum Engine::AnimatorController;
    if (one.isOf(DEFENDER) && other.isOf(ATTACKER))
        one.LetPass(other, ball_->place());
    else if (one.isOf(ATTACKER) && other.isOf(DEFENDER))
        other.LetPass(one, ball_->place());
    else if (one.isOf(JUDGEMENT) && other.isOf(DEFENDER))
        one.LookPast(other);
    else if (one.isOf(DEFENDER) && other.isOf(JUDGEMENT))
        other.LookPast(one);
    else if (one.isOf(ATTACKER) && other.isOf(ATTACKER))
        one.PassBy(other, 0.5f);
    else if (one.GoesRound(other))
        one.PassBy(other, 1);
    else if (other.GoesRound(one))
        other.PassBy(one, 1);
    else
        one.MakeRoomFor(other);
}

// Who takes a throw for an out has a foot on the base.
void FieldCast::KeepToBags() {
    const auto& plan = Engine::Plans::Receive();
    const Engine::DThrowCatchInfo& info = plan.Info;
    if (plan.isRunning() && info.IsOnBaseCatch && !info.IsTagNeed && !info.IsThrowWide)
        if (DrawnBody* body = Find(info.Player->model()->gameObject.get()))
            body->AwaitThrowAt(Engine::Utility::GetBasePos(info.TargetBase),
                               info.ActionTime - Engine::Instance::DEFENSE_MANAGER().CurTime);
    for (auto& body : bodies) body->KeepToBag();
}

// Nobody stops a hit but its fielder, whoever the game has in its way. A batter overtakes his bunts.
void FieldCast::LetHitBy(const BallSight& ball) {
    const SceneObject* fielder = BodyOf(Engine::Instance::DEFENSE_MANAGER().HIT_CATCH_MANAGER().CatchPlayer());
    const SceneObject* batter = BodyOfBatter();
    for (auto& body : bodies)
        if (body->body() != fielder && body->body() != batter) body->LetHitBy(ball);
}

// Whoever stands in the way of a throw sees it coming as soon as the arm goes back. At its base they see to themselves.
void FieldCast::LetThrowBy(const BallSight& ball) {
    constexpr float armGoesBack = 0.35f, atBase = 3;  // seconds, metres
    const Engine::DThrowInfo& plan = Engine::Plans::Throw().Info;
    const SceneObject *thrower = BodyOf(plan.Player), *receiver = BodyOf(plan.TargetPlayer);
    const SceneObject* batter = BodyOfBatter();
    const float later = plan.BallStartTime - Engine::Instance::DEFENSE_MANAGER().CurTime;
    if (!thrower || !receiver || later > armGoesBack || (later < 0 && !ball.isFree)) return;
    BallSight flight = ball;
    if (!ball.isFree) {
        flight.place = ball_->place();
        flight.velocity = (plan.TargetPos - flight.place) / std::max(plan.RealReachTime, Clock::step);
    }
    for (auto& body : bodies) {
        const bool isRunner = body->isOf(Engine::AnimatorController::ATTACKER) && body->body() != batter;
        if (!body->body() || body->body() == thrower || isRunner) continue;
        if (Engine::FlatDistance(body->body()->Position(), receiver->Position()) > atBase)
            body->LetThrowBy(flight, std::max(later, 0.0f));
    }
}

void FieldCast::LetBallBy() {
    using enum Engine::BallType;
    const Engine::BallType type = Engine::Instance::BALL_MANAGER().ballType;
    const BallSight ball = ball_->Sight(1);
    if (type == HitBall && ball.isFree) LetHitBy(ball);
    if ((type == ThrowBall && ball.isFree) || (type == CatchBall && Engine::Plans::Throw().isRunning()))
        LetThrowBy(ball);
}

void FieldCast::Step() {
    AddUmpires();
    coaches.Step(*this);
    LeadRoundPlate();
    ClearViewOfSecond();
    ClearWayHome();
    for (auto& body : bodies) body->Step();
    Foresee();
    constexpr int rounds = 3;  // who has stepped aside may be in a third man's way
    for (int round = 0; round < rounds; ++round)
        for (size_t i = 0; i < bodies.size(); ++i)
            for (size_t other = 0; other < i; ++other) KeepApart(*bodies[i], *bodies[other]);
    KeepToBags();
    ball_->Step();
    LetBallBy();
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

// Whoever moves fast with his hips near the ground slides or dives.
void FieldCast::RaiseDust(float seconds) {
    constexpr float every = 0.03f;
    dust->Advance(seconds);
    sinceDust += seconds;
    if (sinceDust < every) return;
    if (Match::Instance::isValid()) dust->clay = Match::Instance::gameMgr->stadiumMgr->Clay();
    for (auto& body : bodies)
        if (auto [at, way] = body->Scrape(sinceDust); way != Vec3(0)) dust->Rise(at, way, 0.8f, 4);
    sinceDust = 0;
}

void FieldCast::AddTo(RenderScene& scene) {
    ball_->AddTo(scene);
    dust->AddTo(scene);
    NameRows names(covered);
    for (auto& body : bodies)
        if (auto rig = body->model.rig; rig && rig->isShown()) names.AddMan(rig->object().Position());
    for (auto& body : bodies)
        if (auto rig = body->model.rig; rig && rig->isShown()) {
            body->AddContact(scene, *spot);
            body->batTrail.AddTo(scene);
            body->marks.AddTo(scene, rig->object().Position(), names);
        }
}

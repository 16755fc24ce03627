#include "match/presentation/players/DrawnBody.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/actors/Animator.h"
#include "engine/core/Geometry.h"
#include "engine/field/FieldShape.h"
#include "match/presentation/ball/BallSight.h"
#include "runtime/base/Clock.h"
#include "runtime/body/Rig.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/RenderScene.h"

DrawnBody::DrawnBody(SceneObject& body) : doing(body), body_(&body), gaze(body) {}

DrawnBody::~DrawnBody() { DestroyObject(model.rig); }

void DrawnBody::Step() {
    if (body_ && body_->isShown()) {
        const Quat turn = doing.animator ? doing.animator->seenRotation() : body_->Rotation();
        standing.Step({body_->Position(), turn}, doing);
    } else {
        standing.Leave();
    }
    reach.slider.reset();
}

void DrawnBody::TakeMark() {
    standing.wishes.detour = Vec3(0);
    Step();
    standing.TakeMark();
    if (model.rig) model.rig->object().SetPosition(standing.place());
}

// Of several it is the nearest, and never the coach beside third. A throw home may be there long before its man.
void DrawnBody::FindSlider(std::span<const Shared<DrawnBody>> men) {
    constexpr float stands = 0.5f, atHand = 2.2f, farthest = 12;  // m/s, metres
    if (doing.task != Doing::Task::Tag || !standing.isThere()) return;
    const Vec3 place = standing.place();
    for (const auto& man : men) {
        const bool isRunner = man->standing.isThere() && man->doing.isOf(Engine::AnimatorController::ATTACKER);
        if (!isRunner || !man->bones.pelvis) continue;
        const Vec3 his = man->standing.place(), hips = man->bones.pelvis->WorldPosition();
        const Vec3 before = his - man->standing.velocity() * Clock::step;
        const bool isComing = glm::distance(before, place) - glm::distance(his, place) > stands * Clock::step;
        const float distance = glm::distance(hips, place);
        if (distance > (isComing ? farthest : atHand)) continue;
        if (reach.slider && glm::distance(reach.slider->hips, place) < distance) continue;
        reach.slider = {hips, man->bones.LimbNearest(bones.gloveArm().pocket->WorldPosition()), isComing};
    }
}

void DrawnBody::FindBones() {
    const float offset = 0.77f * float(model.rig->object().SiblingIndex());
    poser.emplace(model.rig->skeleton(), offset);
    footing.emplace(model.rig->object());
    face.sinceBlink = offset;
    bones.Find(model.biped);
}

void DrawnBody::FollowState(const BodyPoser::Moment& moment, const ShownStance::Place& place) {
    if (!doing.isAnew()) {
        poser->LeadUp(moment);
    } else if (standing.hasJumped() || !poser->FinishesFirst(moment)) {
        doing.Begin();
        poser->Enter(moment);
        if (const auto gone = standing.Begin(place, poser->legs() == MotionLegs::Anchored)) poser->Shift(*gone);
    }
    if (!standing.hasJumped()) return;
    standing.Settle(place.position);
    if (poser->holdsMan()) {
        standing.stride = {};
        standing.wishes = {};
    }
    poser->Forget();
    footing->Forget();
    batTrail.Forget();
}

// Answers with his velocity, in his own frame.
Vec3 DrawnBody::RunInCut(float seconds, ShownStance::Place& place) {
    constexpr float brakeTime = 0.7f;
    auto motion = poser->motion();
    if (!motion || motion->pace == 0) return Vec3(0);
    const float effort = glm::clamp((motion->runTime - doing.animator->time()) / brakeTime, 0.0f, 1.0f);
    const Vec3 velocity{0, 0, motion->pace * effort};
    place = standing.RunFromMark(place, velocity, motion->curve * effort * seconds, seconds);
    return velocity;
}

void DrawnBody::Draw(float share, float seconds, const BallSight& ball) {
    if (!model.rig) return;
    SceneObject& drawn = model.rig->object();
    drawn.SetActive(standing.isThere() && doing.animator && doing.animator->state() &&
                    model.biped.FindBone("Root_Dummy"));
    if (!drawn.Active()) return;
    if (!poser) FindBones();

    const bool facesSlider = doing.task == Doing::Task::Tag && reach.slider;
    const std::optional<Vec3> faced = facesSlider ? std::optional(reach.slider->hips) : std::nullopt;
    ShownStance::Place place = standing.Turn(share, seconds, faced, bones.pelvis->Position());
    const Vec3 velocity =
        glm::conjugate(place.rotation) * standing.Advance(seconds, doing.next.state ? doing.next.due : 0);
    const float lag = (1 - share) * Clock::step, size = bones.pelvis->parent()->Scale().z;
    BodyPoser::Moment moment{.animator = *doing.animator,
                             .style = doing.style(),
                             .isLeftHand = bones.isLeftHand,
                             .lag = lag,
                             .seconds = seconds,
                             .velocity = velocity / size,
                             .walksBack = standing.stride.isWalking(),
                             .waitsToTag = reach.slider && reach.slider->isComing,
                             .next = {doing.next.state, doing.next.due + lag}};
    FollowState(moment, place);
    moment.velocity += RunInCut(seconds, place) / size;
    model.rig->Apply(poser->Advance(moment));
    doing.hasTagged = poser->hasTagged();
    doing.meetsBall = poser->meetsBall();

    place.position = standing.SeenAt(place.position);
    const Vec3 hips = place.position + place.rotation * bones.pelvis->Position();
    drawn.SetPosition({place.position.x, FieldShape::HeightAt(hips.x, hips.z), place.position.z});
    drawn.SetRotation(place.rotation);
    footing->StayOnGround(drawn, standing.stride.isWalking() && bones.isUpright(), seconds);
    if (bones.isUpright())
        footing->Hold(glm::length(moment.velocity), seconds);
    else
        footing->Free(seconds);
    gaze.Turn(*bones.head, ball, poser->watchesBall(), seconds);
    reach.Advance({.bones = bones, .doing = doing, .standing = standing, .ball = ball, .seconds = seconds});
    marks.Advance(seconds);
    if (model.rig->material) face.Advance(*model.rig->material, poser->mood(), seconds);
    // Everybody has the bone of a bat: a catcher's whirls as he throws the ball back.
    if (bones.bat && model.parts.holdsBat())
        batTrail.Follow(*bones.bat, seconds);
    else
        batTrail.Forget();
}

void DrawnBody::MeetHands(DrawnBody& other) {
    constexpr float lowest = 1.2f, near = 0.45f, far = 0.75f, halfAPalm = 0.03f;
    const auto isThere = [](const DrawnBody& body) { return body.model.rig && body.model.rig->isShown(); };
    if (!poser || !other.poser || !poser->offersHand() || !other.poser->offersHand()) return;
    if (!isThere(*this) || !isThere(other)) return;
    const Bones::Arm *mine = nullptr, *his = nullptr;
    Vec3 way{far, 0, 0};
    for (const Bones::Arm& arm : bones.arms)
        for (const Bones::Arm& otherArm : other.bones.arms) {
            const Vec3 from = arm.palm->WorldPosition(), to = otherArm.palm->WorldPosition();
            if (std::min(from.y, to.y) < lowest || glm::distance(from, to) >= glm::length(way)) continue;
            way = to - from;
            mine = &arm;
            his = &otherArm;
        }
    if (!mine) return;
    const float distance = glm::length(way), share = 1 - glm::smoothstep(near, far, distance);
    const Vec3 half = Engine::Unit(way) * std::max(distance / 2 - halfAPalm, 0.0f) * share;
    mine->Reach(half);
    his->Reach(-half);
}

void DrawnBody::AddContact(RenderScene& scene, const Mesh& spot) const {
    auto add = [&](const SceneObject& part, float size, float reach, float dark) {
        Vec3 at = part.WorldPosition(), ground(at.x, FieldShape::HeightAt(at.x, at.z) + 0.012f, at.z);
        float near = 1 - (at.y - ground.y) / reach;
        if (near <= 0) return;
        Mat4 place = glm::scale(glm::translate(Mat4(1), ground), Vec3(size, 1, size));
        scene.things.push_back({.mesh = &spot,
                                .place = place,
                                .color = {0, 0, 0, dark * std::min(near * 1.5f, 1.0f)},
                                .castsShadow = false,
                                .receivesShadows = false});
    };
    if (!bones.pelvis) return;
    add(*bones.pelvis, 0.62f, 1.5f, 0.5f);
    for (auto& foot : bones.feet)
        if (foot) add(*foot, 0.24f, 0.4f, 0.5f);
}

// For a quick throw the game hands him the ball bare, but it is seen to go into the glove first. Around the horn it is
// thrown out of the glove.
const SceneObject* DrawnBody::HolderFor(const SceneObject& marker) const {
    if (doing.isThrowing() && marker.name.ends_with("_catch")) return bones.throwingArm().palm.get();
    bool isCatching = doing.task == Doing::Task::Catch && marker.name.ends_with("_throw") &&
                      doing.animator->stateId() != "DEFENDER.CATCHER.C_CATCH.HD_block";
    return (isCatching ? bones.gloveArm().pocket : model.biped.FindBone(marker.name)).get();
}

bool DrawnBody::isTagging() const { return standing.isThere() && doing.isTagging() && !reach.hasTouched(); }

#include "match/presentation/players/DrawnBody.h"

#include "engine/actors/Animator.h"
#include "engine/core/Geometry.h"
#include "engine/field/FieldShape.h"
#include "match/presentation/PlayerAnimation.h"
#include "runtime/base/Clock.h"
#include "runtime/body/Limb.h"
#include "runtime/body/Rig.h"

DrawnBody::DrawnBody(SceneObject& body) : body_(&body), animator(body.Get<Engine::Animator>()) {}

DrawnBody::~DrawnBody() { DestroyObject(model.rig); }

void DrawnBody::Step() {
    constexpr float fartherThanAStep = 0.6f;
    bool isThere = body_ && body_->isShown();
    if (isThere) {
        before = std::exchange(now, {body_->Position(), body_->Rotation()});
        if (!wasThere || glm::distance(before.position, now.position) > fartherThanAStep)
            before = now, hasJumped = true;
    }
    wasThere = isThere;
}

void DrawnBody::FindBones() {
    poser.emplace(model.rig->skeleton());
    poser->loopOffset = 0.77f * float(model.rig->object().SiblingIndex());
    pelvis = model.biped.FindBone("Bip001 Pelvis");
    head = model.biped.FindBone("Bip001 Head");
    for (size_t i = 0; i < gloveArms.size(); ++i) {
        std::string side = i == 0 ? "L" : "R";
        auto bone = [&](const char* name) { return model.biped.FindBone("Bip001 " + side + name); };
        gloveArms[i] = {bone(" Hand"), model.biped.FindBone(side + "_Hand_catch"), bone(" Sleeve"),
                        bone(" ShoulderCap")};
    }
}

std::string_view DrawnBody::style() const {
    if (!animation) return {};
    bool isInCut = animator->state()->path.ends_with("Directing_Motion");
    return isInCut ? animation->directingMotion : animation->replaceMotion();
}

void DrawnBody::FollowState(const BodyPoser::Moment& moment, const Place& place) {
    if (std::exchange(entry, animator->entryCount()) != animator->entryCount()) {
        poser->Enter(moment);
        awaitsBall = animator->state()->path.find("CATCH.") != std::string::npos;
        if (poser->legs() == MotionLegs::Anchored) {
            if (!anchor) anchor = place;
        } else if (anchor) {
            poser->Shift(glm::conjugate(place.rotation) * Engine::Flat(anchor->position - place.position));
            anchor.reset();
        }
    }
    if (!std::exchange(hasJumped, false)) return;
    poser->Forget();
    if (anchor) anchor = place;
}

void DrawnBody::Draw(float share, float seconds, const BallSight& ball) {
    if (!model.rig) return;
    SceneObject& drawn = model.rig->object();
    drawn.SetActive(wasThere && animator && animator->state() && model.biped.FindBone("Root_Dummy"));
    if (!drawn.Active()) return;
    if (!poser) FindBones();

    Place place{glm::mix(before.position, now.position, share), Nlerp(before.rotation, now.rotation, share)};
    Vec3 velocity = glm::conjugate(place.rotation) * Engine::Flat(now.position - before.position) / Clock::step;
    BodyPoser::Moment moment{
        *animator, style(), isLeftHand, (1 - share) * Clock::step, seconds, velocity / pelvis->parent()->Scale().z};
    FollowState(moment, place);
    model.rig->Apply(poser->Advance(moment));

    if (anchor) place = *anchor;
    Vec3 hips = place.position + place.rotation * pelvis->Position();
    drawn.SetPosition({place.position.x, FieldShape::HeightAt(hips.x, hips.z), place.position.z});
    drawn.SetRotation(place.rotation);
    WatchBall(seconds, ball);
    ReachForBall(seconds, ball);
}

void DrawnBody::WatchBall(float seconds, const BallSight& ball) {
    constexpr float mostDegrees = 55, behindHim = 125, turnTime = 0.12f;
    Quat wanted{1, 0, 0, 0};
    if (ball.isFree && !ball.isPitch && poser->legs() != MotionLegs::Own) {
        Vec3 way = Engine::Unit(glm::conjugate(head->WorldRotation()) * (ball.place - head->WorldPosition()));
        float degrees = glm::degrees(std::acos(glm::clamp(way.z, -1.0f, 1.0f)));
        if (degrees > 1 && degrees < behindHim)
            wanted = glm::angleAxis(glm::radians(std::min(degrees, mostDegrees)), Engine::Unit(Vec3(-way.y, way.x, 0)));
    }
    look = Nlerp(look, glm::normalize(wanted), std::min(seconds / turnTime, 1.0f));
    head->SetRotation(head->Rotation() * look);
}

// The glove goes to where the ball will pass it, and comes back with it.
void DrawnBody::ReachForBall(float seconds, const BallSight& ball) {
    constexpr float foresight = 0.3f, farthest = 0.7f, outOfReach = 1.5f, returnTime = 0.18f;
    const Arm& arm = gloveArms[isLeftHand];
    reach *= std::exp(-seconds / returnTime);
    if (float speedSquared = glm::dot(ball.velocity, ball.velocity); awaitsBall && ball.isFree && speedSquared > 1) {
        Vec3 toBall = ball.place - arm.pocket->WorldPosition();
        float due = -glm::dot(toBall, ball.velocity) / speedSquared;
        Vec3 miss = toBall + ball.velocity * due;
        if (due > 0 && due < foresight && glm::length(miss) < outOfReach)
            reach = Engine::Unit(miss) * std::min(glm::length(miss), farthest) *
                    glm::smoothstep(0.0f, 0.8f, 1 - due / foresight);
    }
    if (glm::length(reach) < 0.005f) return;
    Quat turn = Limb::Reach(*arm.hand, reach);
    Limb::Turn(*arm.sleeve, turn);
    Limb::Turn(*arm.shoulderCap, Nlerp({1, 0, 0, 0}, turn, 0.7f));
}

#include "match/presentation/players/DrawnBody.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/actors/Animator.h"
#include "engine/core/Geometry.h"
#include "engine/field/FieldShape.h"
#include "engine/field/Utility.h"
#include "engine/offense/AIFunc.h"
#include "engine/tables/BatterConstTBL.h"
#include "match/presentation/PlayerAnimation.h"
#include "runtime/base/Clock.h"
#include "runtime/body/Limb.h"
#include "runtime/body/Rig.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/RenderScene.h"

DrawnBody::DrawnBody(SceneObject& body)
    : body_(&body), animator(body.Get<Engine::Animator>()), headLook(body.Get<Engine::HeadLook>()) {}

DrawnBody::~DrawnBody() { DestroyObject(model.rig); }

void DrawnBody::Step() {
    constexpr float fartherThanAStep = 0.6f, fartherThanHeRuns = 7;
    constexpr Vec3 offTheWayToThird{0, 0, 0.7f};
    constexpr float insideTheDiamond = 38, stands = 1;  // metres, m/s
    bool isThere = body_ && body_->isShown();
    if (isThere) {
        const Quat turn = animator ? animator->seenRotation() : body_->Rotation();
        before = std::exchange(now, {body_->Position() + detour, Engine::Yaw(detourTurn) * turn});
        Vec3 put = Engine::Flat(before.position - now.position);
        StepBack(glm::length(put));
        if (!wasThere || glm::length(put) > fartherThanAStep) before = now;
        // An umpire is back at once: the one behind the plate would walk past the batter's camera.
        const float walksBack = isOf(Engine::AnimatorController::JUDGEMENT) ? fartherThanAStep : fartherThanHeRuns;
        if (!wasThere || glm::length(put) > walksBack)
            away = Vec3(0), hasJumped = true;
        else if (glm::length(put) > fartherThanAStep && !anchor)
            WalkFrom(put);
        RunOn();
        for (size_t i = 0; i < course.size(); ++i)
            course[i] = now.position + Engine::Flat(now.position - before.position) * (foresight[i] / Clock::step);
    }
    wasThere = isThere;
    const bool isAtRest = glm::distance(now.position, before.position) < stands * Clock::step;
    wantedAside = leavesBag && isAtRest && now.position.z > insideTheDiamond ? offTheWayToThird : Vec3(0);
    isBeaten = false;
    slider.reset();
}

// Once he has tagged, he leaves the base to the man who gets up there, until the game has him elsewhere.
void DrawnBody::StepBack(float moved) {
    constexpr float stepsFor = 1, farthest = 0.9f, unnoticed = 0.01f;
    const bool hasTagged = task == Task::Tag && poser->hasTagged();
    const bool staysBack = sinceTag > 0 && (task == Task::Tag || task == Task::None) && moved < unnoticed;
    sinceTag = glm::clamp(sinceTag + (hasTagged || staysBack ? Clock::step : -Clock::step), 0.0f, stepsFor);
    backAway = farthest * glm::smoothstep(0.0f, stepsFor, sinceTag);
}

// Past the ball, and back once the game has something else for him to do.
void DrawnBody::RunOn() {
    constexpr float isMoved = 0.5f;
    if (hasJumped) return momentum.Forget();
    const Vec3 velocity = Engine::Flat(now.position - before.position) / Clock::step;
    momentum.Step(now.position, velocity, isFielding && task == Task::Catch && poser->meetsBall());
    if (momentum.ahead() == Vec3(0) || (isFielding && glm::length(velocity) < isMoved)) return;
    if (isBeaten || !momentum.isSpent()) return;
    WalkFrom(momentum.ahead());
    momentum.Forget();
}

void DrawnBody::WalkFrom(Vec3 way) {
    constexpr float walkTime = 0.8f, fastest = 4.4f;
    away += way;
    walkSpeed = std::min(glm::length(away) / walkTime, fastest);
}

void DrawnBody::TakeMark() {
    detour = Vec3(0);
    Step();
    fromMark = {};
    away = Vec3(0);
    hasJumped = true;
    if (model.rig) model.rig->object().SetPosition(now.position);
}

bool DrawnBody::isOf(Engine::AnimatorController controller) const {
    return wasThere && animator && animator->controller() == controller;
}

void DrawnBody::StepAside(DrawnBody& other, Vec3 way, float share) {
    wantedAside += way * share;
    other.wantedAside -= way * (1 - share);
}

void DrawnBody::MakeRoomFor(DrawnBody& other) {
    const float elbowRoom = 0.85f + backAway;
    Vec3 apart = Engine::Flat(stand() - other.stand());
    float distance = glm::length(apart);
    if (!wasThere || !other.wasThere || distance >= elbowRoom) return;
    // On the very same spot they keep the sides that they have.
    Vec3 way = Engine::Unit(apart + 0.3f * (aside - other.aside) + Vec3(0.01f, 0, 0));
    StepAside(other, way * (elbowRoom - distance), std::min(0.5f + backAway, 1.0f));
}

// The side of whoever has no reason for the other. The umpire behind the plate leaves the batter his.
float DrawnBody::UsualSide() const {
    constexpr float slightly = 0.2f, towardThird = -10;
    const bool isAtLeftHander =
        isOf(Engine::AnimatorController::JUDGEMENT) && animator->GetBool(Engine::AniParam::bLeft);
    return isAtLeftHander || now.position.x < towardThird ? -slightly : slightly;
}

// Two who wait at a base are seen from behind the plate: side by side, and not one before the other. The runner has the
// side on which his next base lies.
void DrawnBody::StandBeside(DrawnBody& runner, float share, float room) {
    constexpr float atOneBase = 1.5f;
    const Vec3 apart = Engine::Flat(stand() - runner.stand());
    const bool areAtEase = wasThere && runner.wasThere && task == Task::None && runner.isUpright();
    if (!areAtEase || glm::length(apart) > atOneBase) return MakeRoomFor(runner);
    if (std::abs(apart.x) >= room) return;
    const float side = apart.x + aside.x - runner.aside.x + UsualSide();
    StepAside(runner, Vec3((side < 0 ? -room : room) - apart.x, 0, 0), share);
}

// The ground that he needs, seen by one who may move himself: behind his place when he slides, and ahead of him while
// he runs. Of a way round a corner it is the part that comes nearest.
std::pair<Vec3, Vec3> DrawnBody::LaneOf(const DrawnBody& runner) const {
    const bool isPosed = runner.pelvis && runner.model.rig;
    const Vec3 lies = isPosed ? runner.pelvis->WorldPosition() - runner.model.rig->object().WorldPosition() : Vec3(0);
    const Vec3 me = Engine::Flat(stand()), from = Engine::Flat(runner.stand() + lies);
    const Vec3 shift = Engine::Flat(now.position + runner.wantedAside);
    const Vec3 corner = Engine::Flat(runner.course[0] - course[0]) + shift,
               to = Engine::Flat(runner.course[1] - course[1]) + shift;
    const auto wayTo = [&](Vec3 start, Vec3 end) {
        const Vec3 way = end - start;
        const float share = glm::dot(me - start, way) / std::max(glm::dot(way, way), 0.01f);
        return glm::distance(me, start + way * glm::clamp(share, 0.0f, 1.0f));
    };
    return wayTo(from, corner) <= wayTo(corner, to) ? std::pair(from, corner) : std::pair(corner, to);
}

// Nobody runs over the foot of a catcher who waits with his legs apart. One who tags is to be near.
float DrawnBody::RoomNeeded() const {
    constexpr float usual = 0.8f, usualStep = 0.5f;
    const bool isWide = task != Task::Tag && feet[0] && feet[1];
    const float step = isWide ? Engine::FlatDistance(feet[0]->WorldPosition(), feet[1]->WorldPosition()) : 0;
    return usual + backAway + std::max(step - usualStep, 0.0f) / 2;
}

// Nobody throws to him, so second base belongs to who slides in and gets up there: he stands on its far side.
bool DrawnBody::LeavesBagTo(const DrawnBody& runner) {
    constexpr float room = 1, covers = 2.2f, slides = 4;
    const Vec3 bag = Engine::Utility::GetBasePos(Engine::MBaseType::Base2);
    if (task != Task::None || Engine::FlatDistance(now.position, bag) > covers) return leavesBag = false;
    if (Engine::FlatDistance(runner.now.position, bag) > slides) return false;
    leavesBag |= runner.wasThere && runner.pelvis && !runner.isUpright();
    if (leavesBag) wantedAside.x += bag.x - room - stand().x;
    return leavesBag;
}

void DrawnBody::AwaitThrowAt(Vec3 bag, float due) { awaited = {bag, due}; }

// The game has him stop a little short of it, and whoever slides in would push him off. Who runs up takes it in stride.
void DrawnBody::KeepToBag() {
    constexpr float atEase = 0.4f, inStride = 0.1f, runs = 2, farthest = 1.8f, begins = 0.9f, isThere = 0.3f;
    if (!awaited) return;
    const float due = std::max(awaited->due, 0.0f);
    awaited->due -= Clock::step;
    const Vec3 velocity = Engine::Flat(now.position - before.position) / Clock::step, course = Engine::Unit(velocity);
    const Vec3 toBag = Engine::Flat(awaited->bag - stand());
    const float speed = glm::length(velocity), ahead = glm::clamp(glm::dot(toBag, course), 0.0f, speed * due);
    const Vec3 beside = course * ahead - toBag;
    const float distance = glm::length(beside), reach = speed > runs ? inStride : atEase;
    if (distance > reach && distance < farthest)
        wantedAside -= Engine::Unit(beside) * (distance - reach) * (1 - glm::smoothstep(isThere, begins, due));
    if (due == 0 && task != Task::Catch) awaited.reset();
}

// His head and the head of a catcher who has stood up are seen beside each other.
void DrawnBody::LookPast(DrawnBody& fielder) {
    constexpr float aHead = 0.45f;
    StandBeside(fielder, 1, aHead);
}

void DrawnBody::LetPass(DrawnBody& runner, Vec3 ball) {
    constexpr float farAway = 6, armGoesBack = 0.6f;
    const float room = RoomNeeded() + (isThrowing() && runner.isUpright() ? armGoesBack : 0);
    const float fieldersShare = awaited ? 0.5f : std::min(0.75f + backAway, 1.0f);
    const float distance = glm::distance(now.position, runner.now.position);
    if (task == Task::Tag && runner.pelvis) FindSlider(runner);
    if (distance > farAway || LeavesBagTo(runner)) return;
    GiveWay(runner, fieldersShare, room, ball);
}

// Of several it is the nearest, and never the coach beside third. A throw home may be there long before its man.
void DrawnBody::FindSlider(const DrawnBody& runner) {
    constexpr float stands = 0.5f, atHand = 2.2f, farthest = 12;  // m/s, metres
    const Vec3 hips = runner.pelvis->WorldPosition();
    if (slider && glm::distance(slider->hips, now.position) < glm::distance(hips, now.position)) return;
    const float nearing =
        glm::distance(runner.before.position, now.position) - glm::distance(runner.now.position, now.position);
    const bool isComing = nearing > stands * Clock::step;
    if (glm::distance(hips, now.position) > (isComing ? farthest : atHand)) return;
    slider = {hips, runner.LimbNearest(gloveArms[isLeftHand].pocket->WorldPosition()), isComing};
}

void DrawnBody::PassBy(DrawnBody& other, float share) {
    constexpr float room = 0.8f;
    if (wasThere && other.wasThere) GiveWay(other, share, room, now.position);
}

bool DrawnBody::GoesRound(const DrawnBody& other) const {
    constexpr float runs = 3;  // m/s
    return !isFielding && other.isFielding && glm::distance(now.position, before.position) > runs * Clock::step;
}

void DrawnBody::GiveWay(DrawnBody& runner, float share, float room, Vec3 ball) {
    constexpr float shortest = 0.2f;
    auto [from, to] = LaneOf(runner);
    Vec3 lane = Engine::Flat(to - from), toMe = Engine::Flat(stand() - from);
    float length = glm::length(lane);
    if (length < shortest) return StandBeside(runner, share);

    Vec3 along = lane / length, across(along.z, 0, -along.x);
    float beside = glm::dot(toMe, across), past = glm::dot(toMe, along);
    if (std::abs(beside) > room || past < -room || past > length + room) return;
    constexpr float keepsSide = 2, ballSide = 0.25f;
    float side = beside + keepsSide * glm::dot(aside - runner.aside, across) +
                 glm::clamp(glm::dot(ball - now.position, across), -ballSide, ballSide);
    StepAside(runner, across * ((side < 0 ? -room : room) - beside), share);
}

// He who runs for it comes too late, and not too far.
void DrawnBody::LetHitBy(const BallSight& ball) {
    constexpr float foresight = 0.5f, room = 0.95f, overHead = 2.2f, runsFor = 0.1f;
    if (!wasThere || hasJumped) return;
    const Vec3 velocity = Engine::Flat(now.position - before.position) / Clock::step;
    const Vec3 toMe = Engine::Flat(now.position - ball.place), nearing = Engine::Flat(ball.velocity) - velocity;
    const float due = glm::dot(toMe, nearing) / std::max(glm::dot(nearing, nearing), 1.0f);
    if (due < Clock::step || due > foresight || ball.place.y + ball.velocity.y * due > overHead) return;
    const Vec3 beside = toMe - nearing * due, across = Engine::Unit(Vec3(ball.velocity.z, 0, -ball.velocity.x));
    const float distance = glm::dot(beside, across);
    if (std::abs(distance) > room) return;
    isBeaten = true;
    const float side = distance + glm::dot(momentum.ahead() - velocity * runsFor, across);
    momentum.Dodge(across * ((side < 0 ? -room : room) - distance), due);
}

void DrawnBody::LetThrowBy(const BallSight& ball, float later) {
    constexpr float foresight = 0.5f, room = 0.5f, overHead = 2.2f;
    if (!wasThere || hasJumped || !isUpright()) return;
    const Vec3 velocity = Engine::Flat(now.position - before.position) / Clock::step, way = Engine::Flat(ball.velocity);
    const Vec3 toMe = Engine::Flat(stand() + away + momentum.ahead() + velocity * later - ball.place);
    const float due = glm::dot(toMe, way) / std::max(glm::dot(way, way), 1.0f);
    if (due <= 0 || due > foresight || ball.place.y + ball.velocity.y * due > overHead) return;
    const Vec3 across = Engine::Unit(Vec3(way.z, 0, -way.x));
    const float distance = glm::dot(toMe, across);
    if (std::abs(distance) > room) return;
    isBeaten = true;
    momentum.Dodge(momentum.ahead() + across * ((distance < 0 ? -room : room) - distance), due + later);
}

bool DrawnBody::isUpright() const {
    constexpr float upright = 0.6f;
    return pelvis && pelvis->Position().y > upright;
}

bool DrawnBody::isThrowing() const { return animator->stateId() == "DEFENDER.DEFENSE.THROW.throw"; }

// Where a glove meets him first.
Vec3 DrawnBody::LimbNearest(Vec3 glove) const {
    constexpr float limb = 0.1f, hipsWidth = 0.2f;  // with half a glove
    Vec3 nearest = now.position;
    float least = std::numeric_limits<float>::max();
    const auto meet = [&](const Ref<SceneObject>& part, float thickness) {
        if (!part) return;
        const Vec3 way = glove - part->WorldPosition();
        const float far = glm::length(way) - thickness;
        if (far < least) least = far, nearest = glove - Engine::Unit(way) * far;
    };
    for (const auto& foot : feet) meet(foot, limb);
    for (const Arm& arm : gloveArms) meet(arm.hand, limb);
    meet(pelvis, hipsWidth);
    return nearest;
}

void DrawnBody::FindBones() {
    poser.emplace(model.rig->skeleton());
    footing.emplace(model.rig->object());
    poser->loopOffset = face.sinceBlink = 0.77f * float(model.rig->object().SiblingIndex());
    pelvis = model.biped.FindBone("Bip001 Pelvis");
    bat = model.biped.FindBone("Bat");
    head = model.biped.FindBone("Bip001 Head");
    feet = {model.biped.FindBone("Bip001 L Foot"), model.biped.FindBone("Bip001 R Foot")};
    for (size_t i = 0; i < gloveArms.size(); ++i) {
        std::string side = i == 0 ? "L" : "R";
        auto bone = [&](const char* name) { return model.biped.FindBone("Bip001 " + side + name); };
        gloveArms[i] = {bone(" Hand"), model.biped.FindBone(side + "_Hand_throw"),
                        model.biped.FindBone(side + "_Hand_catch"), bone(" Sleeve"), bone(" ShoulderCap")};
    }
}

std::string_view DrawnBody::style() const {
    if (!animation) return {};
    bool isInCut = animator->state()->path.ends_with("Directing_Motion");
    return isInCut ? animation->directingMotion : animation->replaceMotion();
}

DrawnBody::Task DrawnBody::TaskIn(std::string_view state) {
    auto isIn = [&](std::string_view states) { return state.find(states) != std::string_view::npos; };
    if (isIn("CATCH.")) return Task::Catch;
    if (isIn("SWING.hit") || isIn("BUNT.swing")) return Task::Swing;
    return isIn("TAG.") ? Task::Tag : Task::None;
}

bool DrawnBody::HasOrTakesBall(std::string_view state) {
    constexpr std::string_view states[]{"DEFENDER.DEFENSE.HIT_CATCH.", "DEFENDER.DEFENSE.CATCH_END.",
                                        "DEFENDER.DEFENSE.THROW."};
    return std::ranges::any_of(states, [&](std::string_view each) { return state.starts_with(each); });
}

void DrawnBody::FollowState(const BodyPoser::Moment& moment, const Place& place) {
    if (entry == animator->entryCount()) {
        poser->LeadUp(moment);
    } else if (hasJumped || !poser->FinishesFirst(moment)) {
        entry = animator->entryCount();
        poser->Enter(moment);
        fromMark = {};
        task = TaskIn(animator->state()->path);
        isFielding = HasOrTakesBall(animator->state()->path);
        if (task != Task::None) reachesWithBat = task == Task::Swing;
        if (poser->legs() == MotionLegs::Anchored) {
            if (!anchor) anchor = place.position;
        } else if (anchor) {
            poser->Shift(glm::conjugate(place.rotation) * Engine::Flat(*anchor - place.position));
            anchor.reset();
        }
    }
    if (!hasJumped) return;
    hasJumped = false;
    poser->Forget();
    footing->Forget();
    batTrail.Forget();
    if (anchor) anchor = place.position;
}

// Answers with his velocity. Who dives back to a base from beyond doesn't wait until he is passed there: he starts back
// at once, so much slower.
Vec3 DrawnBody::GoToPlace(float seconds) {
    if (away == Vec3(0)) return away;
    const Vec3 way = Engine::Unit(away);
    const float distance = glm::length(away);
    const bool isMet = next.state && next.due > 0 && glm::dot(now.position - before.position, way) > 0;
    const float speed = isMet ? std::min(distance / next.due, walkSpeed) : walkSpeed, step = speed * seconds;
    away = distance > step ? away - way * step : Vec3(0);  // to the last hair: on his way back he can't slide or dive
    return -way * speed;
}

// Answers with the velocity that his legs have to show: who gives way only shifts his weight.
Vec3 DrawnBody::GoAside(float seconds) {
    constexpr float sideStepTime = 0.15f, toBagTime = 0.08f, fastest = 4;
    const Vec3 from = aside;
    aside = Engine::Lerp(from, wantedAside, seconds / (awaited ? toBagTime : sideStepTime));
    if (!awaited || seconds <= 0) return Vec3(0);
    const Vec3 way = aside - from, velocity = Engine::Unit(way) * std::min(glm::length(way) / seconds, fastest);
    aside = from + velocity * seconds;
    return velocity;
}

// Answers with his velocity, in his own frame.
Vec3 DrawnBody::RunInCut(float seconds, Place& place) {
    constexpr float brakeTime = 0.7f;
    auto motion = poser->motion();
    if (!motion || motion->pace == 0) return Vec3(0);
    float effort = glm::clamp((motion->runTime - animator->time()) / brakeTime, 0.0f, 1.0f);
    Vec3 velocity{0, 0, motion->pace * effort};
    fromMark.rotation *= Engine::Yaw(motion->curve * effort * seconds);
    fromMark.position += fromMark.rotation * velocity * seconds;
    place = {place.position + place.rotation * fromMark.position, place.rotation * fromMark.rotation};
    return velocity;
}

// As fast as his gait turns him the other way: who runs on keeps his heading while the game spins him round.
void DrawnBody::TurnTo(Quat rotation, float seconds) {
    if (hasJumped) return void(facing = rotation);
    const float turnTime = away == Vec3(0) ? 0.07f : 0.2f;
    const float most = Gait::turnSpeed * seconds;
    const float way = std::remainder(Engine::YawOf(rotation) - Engine::YawOf(facing), 360.0f);
    const float share = 1 - std::exp(-seconds / turnTime);
    facing = Engine::Yaw(Engine::YawOf(facing) + glm::clamp(way * share, -most, most));
}

// Between a stance and a walk both feet may be in the air: who goes back to his place sinks by as much.
void DrawnBody::StayOnGround(float seconds) {
    constexpr float sinkTime = 0.08f, unnoticed = 0.002f;
    const float clear = away == Vec3(0) || !isUpright() ? 0 : footing->Clearance();
    sunk = Engine::Lerp(sunk, clear, seconds / sinkTime);
    if (sunk < unnoticed) return;
    SceneObject& drawn = model.rig->object();
    drawn.SetPosition(drawn.Position() - Vec3(0, sunk, 0));
}

void DrawnBody::Draw(float share, float seconds, const BallSight& ball) {
    if (!model.rig) return;
    SceneObject& drawn = model.rig->object();
    drawn.SetActive(wasThere && animator && animator->state() && model.biped.FindBone("Root_Dummy"));
    if (!drawn.Active()) return;
    if (!poser) FindBones();

    Place place{glm::mix(before.position, now.position, share), Nlerp(before.rotation, now.rotation, share)};
    if (task == Task::Tag && slider) place.rotation = Engine::Yaw(Engine::Heading(slider->hips - place.position));
    TurnTo(place.rotation, seconds);
    place.rotation = facing;
    Vec3 velocity = Engine::Flat(now.position - before.position) / Clock::step;
    velocity += GoToPlace(seconds) + GoAside(seconds) + momentum.Advance(seconds);
    velocity = glm::conjugate(place.rotation) * velocity;
    const float lag = (1 - share) * Clock::step;
    BodyPoser::Moment moment{.animator = *animator,
                             .style = style(),
                             .isLeftHand = isLeftHand,
                             .lag = lag,
                             .seconds = seconds,
                             .velocity = velocity / pelvis->parent()->Scale().z,
                             .walksBack = away != Vec3(0),
                             .waitsToTag = slider && slider->isComing,
                             .next = {next.state, next.due + lag}};
    FollowState(moment, place);
    moment.velocity += RunInCut(seconds, place) / pelvis->parent()->Scale().z;
    model.rig->Apply(poser->Advance(moment));

    if (anchor) place.position = *anchor;
    place.position += aside + away + momentum.ahead();
    Vec3 hips = place.position + place.rotation * pelvis->Position();
    drawn.SetPosition({place.position.x, FieldShape::HeightAt(hips.x, hips.z), place.position.z});
    drawn.SetRotation(place.rotation);
    StayOnGround(seconds);
    if (isUpright())
        footing->Hold(glm::length(moment.velocity), seconds);
    else
        footing->Free(seconds);
    WatchBall(seconds, ball);
    ReachForBall(seconds, ball);
    NoteTouch();
    marks.Advance(seconds);
    if (model.rig->material) face.Advance(*model.rig->material, poser->mood(), seconds);
    // Everybody has the bone of a bat: a catcher's whirls as he throws the ball back.
    if (bat && model.parts.holdsBat())
        batTrail.Follow(*bat, seconds);
    else
        batTrail.Forget();
}

void DrawnBody::MeetHands(DrawnBody& other) {
    constexpr float lowest = 1.2f, near = 0.45f, far = 0.75f, halfAPalm = 0.03f;
    const auto isThere = [](const DrawnBody& body) { return body.model.rig && body.model.rig->isShown(); };
    if (!poser || !other.poser || !poser->offersHand() || !other.poser->offersHand()) return;
    if (!isThere(*this) || !isThere(other)) return;
    const Arm *mine = nullptr, *his = nullptr;
    Vec3 way{far, 0, 0};
    for (const Arm& arm : gloveArms)
        for (const Arm& otherArm : other.gloveArms) {
            const Vec3 from = arm.palm->WorldPosition(), to = otherArm.palm->WorldPosition();
            if (std::min(from.y, to.y) < lowest || glm::distance(from, to) >= glm::length(way)) continue;
            way = to - from, mine = &arm, his = &otherArm;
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
    if (!pelvis) return;
    add(*pelvis, 0.62f, 1.5f, 0.5f);
    for (auto& foot : feet)
        if (foot) add(*foot, 0.24f, 0.4f, 0.5f);
}

std::pair<Vec3, Vec3> DrawnBody::Scrape(float seconds) {
    constexpr float onTheGround = 0.32f, slowest = 1.5f, fastest = 12;
    if (!pelvis || !pelvis->isShown()) return {};
    Vec3 from = std::exchange(hips, pelvis->WorldPosition()), way = Engine::Flat(hips - from) / seconds;
    bool drags = hips.y < onTheGround && glm::length(way) > slowest && glm::length(way) < fastest;
    return {hips, drags ? way : Vec3(0)};
}

// For a quick throw the game hands him the ball bare, but it is seen to go into the glove first. Around the horn it is
// thrown out of the glove.
const SceneObject* DrawnBody::HolderFor(const SceneObject& marker) const {
    if (isThrowing() && marker.name.ends_with("_catch")) return gloveArms[!isLeftHand].palm.get();
    bool isCatching = task == Task::Catch && marker.name.ends_with("_throw") &&
                      animator->stateId() != "DEFENDER.CATCHER.C_CATCH.HD_block";
    return (isCatching ? gloveArms[isLeftHand].pocket : model.biped.FindBone(marker.name)).get();
}

// Who is to field it has his eyes on it, whatever his legs do.
void DrawnBody::WatchBall(float seconds, const BallSight& ball) {
    constexpr float mostDegrees = 55, behindHim = 125, turnTime = 0.12f;
    Quat wanted{1, 0, 0, 0};
    const bool isTold = headLook && headLook->Enabled();
    if (isTold || (ball.isFree && !ball.isPitch && poser->watchesBall())) {
        const Vec3 place = isTold ? headLook->target : ball.place;
        Vec3 way = Engine::Unit(glm::conjugate(head->WorldRotation()) * (place - head->WorldPosition()));
        float degrees = glm::degrees(std::acos(glm::clamp(way.z, -1.0f, 1.0f)));
        if (degrees > 1 && degrees < behindHim)
            wanted = glm::angleAxis(glm::radians(std::min(degrees, mostDegrees) * (isTold ? headLook->weight : 1)),
                                    Engine::Unit(Vec3(-way.y, way.x, 0)));
    }
    look = Nlerp(look, glm::normalize(wanted), std::min(seconds / turnTime, 1.0f));
    head->SetRotation(head->Rotation() * look);
}

// The glove goes to where the ball will pass it, while he runs there himself.
void DrawnBody::AimGlove(const BallSight& ball) {
    constexpr float foresight = 0.3f, farthest = 0.8f, outOfReach = 1.5f, justMissed = 0.3f;
    const Vec3 velocity = ball.velocity - Engine::Flat(now.position - before.position) / Clock::step;
    float speedSquared = glm::dot(velocity, velocity);
    if (!ball.isFree || speedSquared < 1) return;
    Vec3 toBall = ball.place - gloveArms[isLeftHand].pocket->WorldPosition();
    float due = -glm::dot(toBall, velocity) / speedSquared;
    Vec3 miss = toBall + velocity * due;
    if (due > 0 && due < foresight && glm::length(miss) < outOfReach)
        reach = glm::mix(ball.isPitch ? reach : Vec3(0),
                         Engine::Unit(miss) * std::min(glm::length(miss) - (isBeaten ? justMissed : 0), farthest),
                         glm::smoothstep(0.0f, 0.8f, 1 - due / foresight));
}

// The catcher shows where the pitch is called for, and goes to where it comes. Once he has it, he draws it a little
// into the zone.
void DrawnBody::HoldGlove(Vec3 reached, float seconds, const BallSight& ball) {
    using enum Engine::AniParam;
    constexpr float moveTime = 0.12f, farthest = 0.5f;
    const bool isTarget = animator->stateId() == "DEFENDER.CATCHER.C_CATCH.HD_target";
    const bool isCatch = animator->stateId() == "DEFENDER.CATCHER.C_CATCH.HD_catch", hasPitch = isCatch && !ball.isFree;
    if (!hasPitch) caughtAt.reset();
    if (!isTarget && !isCatch) return;

    auto place = [&](Engine::AniParam x, Engine::AniParam y) {
        return Engine::AIFunc::GetCatcherCatchPlace({animator->GetFloat(x), animator->GetFloat(y)});
    };
    const Vec2 coming = place(CatcherCatchX, CatcherCatchY);
    Vec3 wanted;
    if (hasPitch) {
        if (!caughtAt) caughtAt = reached;
        wanted = *caughtAt + Vec3(place(CatcherFramingX, CatcherFramingY) - coming, 0);
    } else {
        const Vec2 glove = gloveArms[isLeftHand].pocket->WorldPosition();
        const Vec2 miss = (isTarget ? place(CatcherCatchReadyX, CatcherCatchReadyY) : coming) - glove;
        wanted = Engine::Unit(Vec3(miss, 0)) * std::min(glm::length(miss), farthest);
    }
    reach = glm::mix(wanted, reached, std::exp(-seconds / moveTime));
}

// The clips know nine places of the zone. The hands make up the rest, as the barrel comes round.
void DrawnBody::AimBat(const BallSight& ball) {
    constexpr float farthest = 0.22f;
    const float contactTime = BatterConstTBL::GetData(BatterConst::HitMotionTime);
    if (!ball.isPitch || animator->time() > contactTime + Clock::step) return;
    Vec3 miss(ball.aim - Vec2(bat->ToWorld() * Vec4(0, sweetSpot, 0, 1)), 0);
    reach = Engine::Unit(miss) * std::min(glm::length(miss), farthest) *
            glm::smoothstep(contactTime / 2, contactTime, animator->time());
}

// To the runner, as long as the clip has the glove down.
void DrawnBody::AimTag() {
    constexpr float farthest = 0.7f, down = 0.12f, nearby = 1.2f, outOfReach = 2.2f;
    if (!slider || poser->hasTagged()) return;
    const Vec3 miss = slider->limb - gloveArms[isLeftHand].pocket->WorldPosition();
    const float distance = glm::length(miss);
    reach = Engine::Unit(miss) * std::min(distance, farthest) * glm::smoothstep(0.0f, down, animator->time()) *
            (1 - glm::smoothstep(nearby, outOfReach, distance));
}

void DrawnBody::NoteTouch() {
    constexpr float touches = 0.1f;
    if (task != Task::Tag) return void(hasTouched = false);
    const auto& glove = gloveArms[isLeftHand].pocket;
    hasTouched |= poser->hasTagged() || (slider && glm::distance(slider->limb, glove->WorldPosition()) < touches);
}

bool DrawnBody::isTagging() const {
    return wasThere && animator && animator->state() && TaskIn(animator->state()->path) == Task::Tag && !hasTouched;
}

void DrawnBody::ReachForBall(float seconds, const BallSight& ball) {
    constexpr float returnTime = 0.18f, unnoticed = 0.005f, fastestHand = 10;
    const Vec3 reached = reach;
    reach *= std::exp(-seconds / returnTime);
    const bool isForHim = ball.isReturned && isOf(Engine::AnimatorController::DEFENDER) &&
                          glm::dot(ball.velocity, now.position - ball.place) > 0;
    if (task == Task::Catch) HoldGlove(reached, seconds, ball);
    if (task == Task::Catch || isForHim) AimGlove(ball);
    if (task == Task::Swing) AimBat(ball);
    if (task == Task::Tag) AimTag();
    const Vec3 way = reach - reached;
    reach = reached + Engine::Unit(way) * std::min(glm::length(way), fastestHand * seconds);
    if (glm::length(reach) < unnoticed) return;
    if (!reachesWithBat) return gloveArms[isLeftHand].Reach(reach);

    // The bat goes as far as the lower hand gets, and the other follows.
    const Arm &lower = gloveArms[isLeftHand], &upper = gloveArms[!isLeftHand];
    Vec3 start = lower.hand->WorldPosition();
    lower.Reach(reach);
    Vec3 gained = lower.hand->WorldPosition() - start;
    upper.Reach(gained);
    bat->SetWorldPosition(bat->WorldPosition() + gained);
}

void DrawnBody::Arm::Reach(Vec3 way) const {
    Quat turn = Limb::Reach(*hand, way);
    Limb::Turn(*sleeve, turn);
    Limb::Turn(*shoulderCap, Nlerp({1, 0, 0, 0}, turn, 0.7f));
}

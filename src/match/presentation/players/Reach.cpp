/*
 * Bends the arms away from the motion's pose, towards a ball, a pitch or a runner. One offset is
 * carried from frame to frame: it fades, the task at hand may set it anew, its change is limited,
 * and then the arms are moved by it. The aims measure from the bones as they stand, so the
 * motion's own pose must be on them before Advance is called.
 */
#include "match/presentation/players/Reach.h"

#include "engine/actors/Animator.h"
#include "engine/core/Geometry.h"
#include "engine/offense/AIFunc.h"
#include "engine/tables/BatterConstTBL.h"
#include "match/presentation/ball/BallSight.h"
#include "runtime/base/Clock.h"

// The glove goes to where the ball will pass it, while he runs there himself.
void Reach::AimGlove(const Moment& moment) {
    constexpr float foresight = 0.3f, farthest = 0.8f, outOfReach = 1.5f, justMissed = 0.3f;
    const BallSight& ball = moment.ball;
    const Vec3 velocity = ball.velocity - moment.standing.velocity();
    const float speedSquared = glm::dot(velocity, velocity);
    // A ball that hardly moves relative to him has no useful moment of passing, and the division
    // below would get close to zero.
    if (!ball.isFree || speedSquared < 1) return;
    const Vec3 toBall = ball.place - moment.bones.gloveArm().pocket->WorldPosition();
    // The time until the ball is nearest to the glove if both keep their speed. A ball 6 m off
    // that closes straight in at 30 m/s gives 180 / 900 = 0.2 seconds.
    const float due = -glm::dot(toBall, velocity) / speedSquared;
    const Vec3 miss = toBall + velocity * due;
    // The weight grows as the ball comes: about 0.38 at 0.2 seconds before it passes, and full
    // from 0.06 seconds on. For a pitch it blends from what HoldGlove has just set, so that one
    // has to run first.
    if (due > 0 && due < foresight && glm::length(miss) < outOfReach)
        way = glm::mix(
            ball.isPitch ? way : Vec3(0),
            Engine::Unit(miss) * std::min(glm::length(miss) - (moment.standing.wishes.ball ? justMissed : 0), farthest),
            glm::smoothstep(0.0f, 0.8f, 1 - due / foresight));
}

// The catcher shows where the pitch is called for, and goes to where it comes. Once he has it, he draws it a little
// into the zone.
void Reach::HoldGlove(const Moment& moment, Vec3 reached) {
    using enum Engine::AniParam;
    constexpr float moveTime = 0.12f, farthest = 0.5f;
    const Engine::Animator& animator = *moment.doing.animator;
    const bool isTarget = animator.stateId() == "DEFENDER.CATCHER.C_CATCH.HD_target";
    const bool isCatch = animator.stateId() == "DEFENDER.CATCHER.C_CATCH.HD_catch";
    const bool hasPitch = isCatch && !moment.ball.isFree;
    // Forgotten as soon as he is without the pitch, so that the next catch starts from its own
    // reach.
    if (!hasPitch) caughtAt.reset();
    if (!isTarget && !isCatch) return;

    auto place = [&](Engine::AniParam x, Engine::AniParam y) {
        return Engine::AIFunc::GetCatcherCatchPlace({animator.GetFloat(x), animator.GetFloat(y)});
    };
    const Vec2 coming = place(CatcherCatchX, CatcherCatchY);
    Vec3 wanted;
    if (hasPitch) {
        if (!caughtAt) caughtAt = reached;
        // Only the difference between the two places is added to the reach at the catch, so the
        // glove starts from where it was and does not jump.
        wanted = *caughtAt + Vec3(place(CatcherFramingX, CatcherFramingY) - coming, 0);
    } else {
        // Only across and up; the depth of the glove is left to the clip.
        const Vec2 glove = moment.bones.gloveArm().pocket->WorldPosition();
        const Vec2 miss = (isTarget ? place(CatcherCatchReadyX, CatcherCatchReadyY) : coming) - glove;
        wanted = Engine::Unit(Vec3(miss, 0)) * std::min(glm::length(miss), farthest);
    }
    // Starts from the reach before it faded, and covers about 63 percent of the way in 0.12
    // seconds, however long the frames are.
    way = glm::mix(wanted, reached, std::exp(-moment.seconds / moveTime));
}

// The clips know nine places of the zone. The hands make up the rest, as the barrel comes round.
void Reach::AimBat(const Moment& moment) {
    constexpr float farthest = 0.22f;
    const float contactTime = BatterConstTBL::GetData(BatterConst::HitMotionTime), time = moment.doing.animator->time();
    // One step after the contact the aim ends, and the offset fades by itself.
    if (!moment.ball.isPitch || time > contactTime + Clock::step) return;
    const Vec3 miss(moment.ball.aim - Vec2(moment.bones.bat->ToWorld() * Vec4(0, Bones::sweetSpot, 0, 1)), 0);
    // Nothing in the first half of the time to the contact, half of it at three quarters, all of
    // it at the contact.
    way = Engine::Unit(miss) * std::min(glm::length(miss), farthest) *
          glm::smoothstep(contactTime / 2, contactTime, time);
}

// To the runner, as long as the clip has the glove down.
void Reach::AimTag(const Moment& moment) {
    constexpr float farthest = 0.7f, down = 0.12f, nearby = 1.2f, outOfReach = 2.2f;
    if (!slider || moment.doing.hasTagged) return;
    const Vec3 miss = slider->limb - moment.bones.gloveArm().pocket->WorldPosition();
    const float distance = glm::length(miss);
    // The reach is full up to 1.2 from the runner, half at 1.7 and gone at 2.2, so he does not
    // stretch for a man who is still far away.
    way = Engine::Unit(miss) * std::min(distance, farthest) *
          glm::smoothstep(0.0f, down, moment.doing.animator->time()) *
          (1 - glm::smoothstep(nearby, outOfReach, distance));
}

void Reach::NoteTouch(const Moment& moment) {
    constexpr float touches = 0.1f;
    if (moment.doing.task != Doing::Task::Tag) {
        hasTouched_ = false;
        return;
    }
    const Vec3 glove = moment.bones.gloveArm().pocket->WorldPosition();
    // Once true it stays so until the task is no longer a tag, even if the glove comes away from
    // him.
    hasTouched_ |= moment.doing.hasTagged || (slider && glm::distance(slider->limb, glove) < touches);
}

void Reach::MoveArms(const Bones& bones) const {
    constexpr float unnoticed = 0.005f;
    if (glm::length(way) < unnoticed) return;
    if (!isWithBat) return bones.gloveArm().Reach(way);

    // The bat goes as far as the lower hand gets, and the other follows.
    const Bones::Arm &lower = bones.gloveArm(), &upper = bones.throwingArm();
    const Vec3 start = lower.hand->WorldPosition();
    lower.Reach(way);
    // The arm may not get as far as it was asked to. Bat and upper hand follow what the lower hand
    // really gained, or the grip would come apart.
    const Vec3 gained = lower.hand->WorldPosition() - start;
    upper.Reach(gained);
    bones.bat->SetWorldPosition(bones.bat->WorldPosition() + gained);
}

void Reach::Advance(const Moment& moment) {
    using enum Doing::Task;
    constexpr float returnTime = 0.18f, fastestHand = 10;
    const Doing& doing = moment.doing;
    const BallSight& ball = moment.ball;
    const Vec3 reached = way;
    way *= std::exp(-moment.seconds / returnTime);
    // A returned ball concerns a fielder only while it flies towards him, which is when this
    // product is positive.
    const bool isForHim = ball.isReturned && doing.animator->controller() == Engine::AnimatorController::DEFENDER &&
                          glm::dot(ball.velocity, moment.standing.place() - ball.place) > 0;
    // Kept when no task is left, so that after a swing both hands and the bat go back together.
    if (doing.task != None) isWithBat = doing.task == Swing;
    if (doing.task == Catch) HoldGlove(moment, reached);
    if (doing.task == Catch || isForHim) AimGlove(moment);
    if (doing.task == Swing) AimBat(moment);
    if (doing.task == Tag) AimTag(moment);
    const Vec3 moved = way - reached;
    // No faster than 10 a second: in a frame of 1/60 second the offset changes by at most 0.17.
    way = reached + Engine::Unit(moved) * std::min(glm::length(moved), fastestHand * moment.seconds);
    MoveArms(moment.bones);
    // After the arms have moved, so that the glove is measured where it is seen.
    NoteTouch(moment);
}

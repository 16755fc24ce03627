/*
 * Turns the places the game gives step by step into a smooth course for the man who is drawn. Step
 * takes in a new place and hands a sudden leap to the stride as an offset. In each frame Turn
 * blends the last two places, and Advance moves the offsets on and answers with the velocity his
 * legs must show. A leap too far to walk is flagged as a jump until Settle, and meanwhile Turn
 * snaps to the new heading instead of easing towards it.
 */
#include "match/presentation/players/stand/ShownStance.h"

#include "engine/core/Geometry.h"
#include "match/presentation/players/Doing.h"
#include "runtime/base/Clock.h"

// Zero after a leap of more than 0.6, since Step then makes both places the same.
Vec3 ShownStance::velocity() const { return Engine::Flat(now.position - before.position) / Clock::step; }

void ShownStance::Step(const Place& place, const Doing& doing) {
    constexpr float fartherThanHeSprints = 0.22f, fartherThanAStep = 0.6f, fartherThanHeRuns = 7;
    // Taken before the places move up, so it is the way he went in the previous step.
    const Vec3 runs = velocity() * Clock::step;
    before = now;
    now = {place.position + wishes.detour, Engine::Yaw(wishes.turn) * place.rotation};
    const Vec3 put = Engine::Flat(before.position - now.position);
    const float distance = glm::length(put);
    bag.Step(doing, distance);
    if (!isThere_ || distance > fartherThanAStep) before = now;
    // An umpire is back at once: the one behind the plate would walk past the batter's camera.
    const bool isUmpire = doing.isOf(Engine::AnimatorController::JUDGEMENT);
    if (!isThere_ || distance > (isUmpire ? fartherThanAStep : fartherThanHeRuns)) {
        stride.Arrive();
        hasJumped_ = true;
    } else if (distance > fartherThanAStep && !anchor) {
        stride.WalkFrom(put);
    } else if (distance > fartherThanHeSprints && !anchor) {
        // He stays drawn where he was: after steps of 0.1, a leap of 0.4 puts 0.3 into the offset
        // and begins the blend 0.1 behind the new place.
        stride.FallBehind(put + runs);
        before.position = now.position - runs;
    }
    isThere_ = true;
    // Must come before the wishes are renewed below, as it reads the ball wish left from the last
    // step.
    RunOn(doing);
    for (size_t i = 0; i < course.size(); ++i)
        course[i] = now.position + Engine::Flat(now.position - before.position) * (foresight[i] / Clock::step);
    wishes = {.detour = wishes.detour, .turn = wishes.turn, .bag = bag.Beside(now.position, velocity())};
}

// Past the ball, and back once the game has something else for him to do.
void ShownStance::RunOn(const Doing& doing) {
    constexpr float isMoved = 0.5f;
    if (hasJumped_) return stride.Halt();
    stride.Step(now.position, velocity(), doing.isFielding && doing.task == Doing::Task::Catch && doing.meetsBall);
    // A fielder who stands still may stay where he has run on to.
    if (stride.ahead() == Vec3(0) || (doing.isFielding && glm::length(velocity()) < isMoved)) return;
    if (!wishes.ball && !stride.runsOn()) stride.WalkBack();
}

void ShownStance::TakeMark() {
    fromMark = {};
    stride.Arrive();
    hasJumped_ = true;
}

// As fast as his gait turns him the other way: who runs on keeps his heading while the game spins him round.
ShownStance::Place ShownStance::Turn(float share, float seconds, std::optional<Vec3> faced, Vec3 hips) {
    Place place{glm::mix(before.position, now.position, share), Nlerp(before.rotation, now.rotation, share)};
    if (faced) place.rotation = Engine::Yaw(Engine::Heading(*faced - place.position));
    if (hasJumped_) {
        facing = place.rotation;
        return place;
    }
    const float turnTime = stride.isWalking() ? 0.2f : 0.07f;
    const float most = Gait::turnSpeed * seconds;
    // The shorter way round: from 170 to -170 degrees it is 20, not -340.
    const float way = std::remainder(Engine::YawOf(place.rotation) - Engine::YawOf(facing), 360.0f);
    const float turned = way * (1 - std::exp(-seconds / turnTime));
    const Quat last = facing;
    facing = Engine::Yaw(Engine::YawOf(last) + glm::clamp(turned, -most, most));
    // A motion with his stride in it has carried his hips from where it began, and he turns on them.
    if (anchor) *anchor += Engine::Flat(last * hips - facing * hips);
    return {place.position, facing};
}

Vec3 ShownStance::Advance(float seconds, float due) {
    const Vec3 toPlace = stride.GoToPlace(seconds, velocity(), due);
    const Vec3 toSide = stride.GoAside(wishes.lane + wishes.bag, seconds, bag.awaited.has_value());
    return velocity() + (toPlace + toSide + stride.GoAhead(seconds));
}

std::optional<Vec3> ShownStance::Begin(const Place& place, bool hasOwnStride) {
    fromMark = {};
    if (hasOwnStride) {
        if (!anchor) anchor = place.position;
        return {};
    }
    if (!anchor) return {};
    // Seen from his own heading, not in the directions of the field.
    const Vec3 gone = glm::conjugate(place.rotation) * Engine::Flat(*anchor - place.position);
    anchor.reset();
    return gone;
}

void ShownStance::Settle(Vec3 place) {
    hasJumped_ = false;
    if (anchor) anchor = place;
}

ShownStance::Place ShownStance::RunFromMark(const Place& place, Vec3 velocity, float degrees, float seconds) {
    fromMark.rotation *= Engine::Yaw(degrees);
    // Kept in the frame of the mark, so the mark itself may move or turn.
    fromMark.position += fromMark.rotation * velocity * seconds;
    return {place.position + place.rotation * fromMark.position, place.rotation * fromMark.rotation};
}

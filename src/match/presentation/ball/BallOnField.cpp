/*
 * Reads the game's ball and works out its motion from one step to the next. Find comes first: GoOn
 * needs its holder, and Look needs a ball that exists.
 */
#include "match/presentation/ball/BallOnField.h"

#include "engine/ball/BallManager.h"
#include "engine/core/Instance.h"
#include "runtime/base/Clock.h"
#include "runtime/object/SceneObject.h"

void BallOnField::Find() {
    const Engine::BallManager& game = Engine::Instance::BALL_MANAGER();
    isThere = game.ballObject && game.ballObject->isShown();
    holder = isThere && game.ballType == Engine::BallType::CatchBall ? game.ballObject->parent() : nullptr;
    isLobbed = isThere && game.ballType == Engine::BallType::DirectionThrowBall;
}

void BallOnField::Look() {
    const Engine::BallManager& game = Engine::Instance::BALL_MANAGER();
    isPitch = game.ballType == Engine::BallType::PitchBall;
    aim = game.splineZeroPos;
    scale = game.ballObject->Scale().x;
}

bool BallOnField::GoOn(Vec3 from, Vec3 to, bool wasFree) {
    constexpr float fartherThanAStep = 2, hard = 3, low = 0.6f;
    before = from;
    now = to;
    const bool isBatted = Engine::Instance::BALL_MANAGER().ballType == Engine::BallType::HitBall;
    // A leap of more than 2 in one step counts as a new place and not as flight, so no speed is
    // taken from it.
    const bool goesOn = wasFree && glm::distance(before, now) <= fartherThanAStep;
    const float fell = rising;
    rising = goesOn && !holder ? (now.y - before.y) / Clock::step : 0;
    // A bounce is a sudden change upward near the ground: from falling at 8 to rising at 5, 5
    // exceeds -8 + 3, so bounced becomes 8.
    if (rising > fell + hard && fell < 0 && now.y < low) bounced = -fell;
    if (!goesOn) before = now;
    if (!holder) battedSpeed = isBatted ? glm::distance(before, now) / Clock::step : 0;
    return goesOn;
}

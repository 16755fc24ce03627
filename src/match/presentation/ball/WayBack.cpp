#include "match/presentation/ball/WayBack.h"

#include "engine/core/Geometry.h"
#include "engine/field/FieldShape.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"

namespace {
// The next pitch is to the same batter.
bool StaysAtBat() {
    if (!Match::Instance::isValid()) return false;
    const Match::GameInfo& game = Match::Instance::gameInfo();
    const bool isCalled = game.hitResult() == Match::HitResult::Strike || game.hitResult() == Match::HitResult::Ball;
    return isCalled && !game.isWildPitch() && !game.isSteal();
}

bool IsPitcherBusy() {
    using enum Match::GameStateType;
    if (!Match::Instance::isValid()) return false;
    const Match::GameStateType state = Match::Instance::gameMgr->GetGameState();
    return state == ThrowStart || state == Throw || state == Hold;
}

bool IsAtMound(const std::optional<Vec3>& place) {
    constexpr float around = 3;
    return place && Engine::FlatDistance(*place, FieldShape::rubber) < around;
}

// Behind the batter's camera the game puts a pitch away that the catcher has caught.
bool IsPutAway(const BallOnField& ball, float unseenFor) {
    constexpr float transfer = 0.5f;
    return !ball.isThere && ball.isPitch && unseenFor > transfer && StaysAtBat();
}

bool IsLobbedToMound(const BallOnField& ball) {
    constexpr float aside = 0.2f;  // by the way that it flies up the field
    const Vec3 way = ball.now - ball.before;
    return ball.isLobbed && std::abs(way.x) < aside * way.z;
}

bool IsAtPlate(Vec3 place) {
    constexpr float lane = 3, behindPlate = -3;
    return std::abs(place.x) < lane && place.z > behindPlate;
}
}  // namespace

bool WayBack::Begins(const BallOnField& ball, Vec3 seen, const std::optional<Vec3>& hand) const {
    constexpr float shortest = 4, longAgo = 3;
    // In haste, or after a foul, he has it before the catcher has thrown it.
    const bool isTooSoon = unseenFor < longAgo && IsAtMound(hand) && IsAtPlate(seen) && seen.z < hand->z - shortest;
    return IsPutAway(ball, unseenFor) || IsLobbedToMound(ball) || isTooSoon;
}

void WayBack::Begin(Vec3 seen, Vec3 glove) {
    constexpr float pace = 25;  // metres a second, so that he has it before he may throw again
    isOn = true;
    place = from = seen;
    velocity = Vec3(0);
    flown = 0;
    whole = glm::distance(from, glove) / pace;
}

// False once it is the game's again.
bool WayBack::GoOn(const BallOnField& ball, const std::optional<Vec3>& hand, Vec3 glove, float seconds) {
    constexpr float soon = 0.2f, gravity = 9.81f;
    const bool isHis = IsAtMound(hand), isElsewhere = ball.isThere && !ball.isLobbed && !isHis;
    const bool isTooLate = whole - flown > soon && IsPitcherBusy();
    isOn = !isElsewhere && !isTooLate && !(isHis && isOver());
    if (!isOn) return false;
    flown = std::min(flown + seconds, whole);
    const float left = whole - flown;
    const Vec3 before = place;
    place = glm::mix(glove, from, left / whole) + gravity / 2 * flown * left * Vec3(0, 1, 0);
    if (seconds > 0) velocity = (place - before) / seconds;
    return true;
}

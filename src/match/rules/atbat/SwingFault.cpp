#include "match/rules/atbat/SwingFault.h"

#include "engine/ball/SwingMoment.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameAct.h"
#include "match/rules/RuleValues.h"

namespace Match {
namespace {
const Batting& LastSwing() { return Instance::gameMgr->gameAct->batting; }
}  // namespace

float TimingOfSwing() {
    constexpr float farTooEarly = -9;
    const float press = LastSwing().lastPress.value_or(0);
    return press < 0 ? farTooEarly : Engine::Lateness(press);
}
bool IsUnderTheBall() { return LastSwing().lastContact.offset.y > 0; }

// A ball that is met early or late flies foul; only one that is met far too early or late is missed for it. Whoever was in
// time isn't told that he was early, wherever a tip flies.
SwingFault FaultOfSwing() {
    const GameInfo& game = Instance::gameInfo();
    const bool isUser = Instance::attackTeam().isControl() && !game.isBuntReady() && !game.isHitByPitch();
    if (isUser && !game.isSwing && LastSwing().lastPress)  // when there was no ball to swing at
        return *LastSwing().lastPress < 0 ? SwingFault::Early : SwingFault::Late;
    const bool isSwing = isUser && game.isSwing;
    if (!isSwing || (game.isHit() && !game.isFoul())) return SwingFault::None;

    const Batting::Contact& contact = LastSwing().lastContact;
    if (std::abs(contact.timing) > (game.isHit() ? inTime : 1))
        return contact.timing < 0 ? SwingFault::Early : SwingFault::Late;
    const Vec2 off = contact.offset / Vec2(Value(Bat::RandZoneWidth), Value(Bat::RandZoneHeight));
    if (std::abs(off.x) > 0.5f && std::abs(off.x) > std::abs(off.y)) return SwingFault::Reach;
    return IsUnderTheBall() ? SwingFault::Under : SwingFault::Over;
}
}  // namespace Match

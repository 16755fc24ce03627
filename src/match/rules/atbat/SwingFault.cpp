#include "match/rules/atbat/SwingFault.h"

#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameAct.h"
#include "match/rules/RuleValues.h"

namespace Match {
namespace {
const Batting::Contact& LastContact() { return Instance::gameMgr->gameAct->batting.lastContact; }
}  // namespace

float TimingOfSwing() { return LastContact().timing; }

// A ball that is met a little early or late flies foul; only one that is met far too early or late is missed for it.
SwingFault FaultOfSwing() {
    const GameInfo& game = Instance::gameInfo();
    const bool isSwing = Instance::attackTeam().isControl() && game.isSwing && !game.isBuntReady();
    if (!isSwing || (game.isHit() && !game.isFoul())) return SwingFault::None;

    const bool isMissed = !game.isHit();
    if (game.swingTiming <= (isMissed ? SwingTiming::VeryFast : SwingTiming::Fast)) return SwingFault::Early;
    if (game.swingTiming >= (isMissed ? SwingTiming::VerySlow : SwingTiming::Slow)) return SwingFault::Late;
    const Vec2 off = LastContact().offset / Vec2(Value(Bat::RandZoneWidth), Value(Bat::RandZoneHeight));
    if (std::abs(off.x) > 0.5f && std::abs(off.x) > std::abs(off.y)) return SwingFault::Reach;
    return off.y > 0 ? SwingFault::Under : SwingFault::Over;
}
}  // namespace Match

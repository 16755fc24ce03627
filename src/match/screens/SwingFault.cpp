#include "match/screens/SwingFault.h"

#include "engine/ball/BallManager.h"
#include "foundation/AppString.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameAct.h"

namespace Match {
// A ball that is met a little early or late flies foul; only one that is met far too early or late is missed for it.
std::string SwingFault() {
    constexpr int early = 813017, late = 813018, under = 813008, over = 813009;
    const GameInfo& game = Instance::gameInfo();
    if (!Instance::attackTeam().isControl() || !game.isSwing) return {};
    const bool isMissed = !game.isHit();
    const SwingTiming earliest = isMissed ? SwingTiming::VeryFast : SwingTiming::Fast;
    const SwingTiming latest = isMissed ? SwingTiming::VerySlow : SwingTiming::Slow;
    if (game.swingTiming <= earliest) return AppString::GetString(early);
    if (game.swingTiming >= latest) return AppString::GetString(late);
    const float bat = Instance::gameMgr->gameAct->batting.hitIndicatorPos.y;
    return AppString::GetString(bat < Engine::Instance::BALL_MANAGER().splineZeroPos.y ? under : over);
}
}  // namespace Match

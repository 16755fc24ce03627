/*
 * Translates the running pitch and swing into what the screen shows: a timing grade, a speed, the
 * sign of a break and the place of the ball. Most of it reads the current match and the ball
 * manager, so it makes sense only while a match runs. SeenPitchTime gives the time behind the
 * picture, SeenPitch turns that into a point on the ball's path, and GetBallPickingPosition maps
 * the point onto a line on the screen.
 */
#include "match/rules/GameUtil.h"

#include "cards/tables/PlayerDefinePitchTBL.h"
#include "engine/ball/BallManager.h"
#include "engine/tables/BallDataTBL.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/Instance.h"
#include "match/rules/PlayerAttribute.h"
#include "runtime/base/Clock.h"

namespace Match::GameUtil {
namespace {
// The turns are eighths of a circle from 1, straight down, and those of a right-hander.
template <class Key>
PitchDirIndicators SignOnTheMound(Key pitch) {
    const Player& pitcher = *Instance::defenseTeam().pitcher();
    PitchDirIndicators sign = GetPitchDirIndicatorsData(pitcher.playerAttribute->GetPitch(pitch));
    // Mirrors left and right for a left-hander: 3 becomes 7, and 5, straight up, stays. 0 and 1
    // are left out, since 1 would become 9, beyond the eighths.
    if (sign.turn > 1 && MatchUtility::IsLeftPitch(pitcher.playerBase->pitcherHand())) sign.turn = 10 - sign.turn;
    return sign;
}
}  // namespace

SwingTiming ConvertTiming(float timing) {
    constexpr float ends[] = {0.05f, 0.4f, 0.6f, 0.95f};
    // Counts the ends at or below the timing, so 0.5 gives 2 and a timing right on an end falls
    // into the later grade. SwingTiming's order must match.
    return SwingTiming(std::ranges::upper_bound(ends, timing) - ends);
}

int CalcPitchSpeedForUI(float reachTime) {
    auto flight = BallDataTBL::GetBallData(Instance::gameInfo().pitchInfo().pitchTID, true);
    if (!flight || reachTime <= 0) return 0;
    const float metresASecond = Engine::Instance::BALL_MANAGER().throwDistance / reachTime;
    // 3.6 turns metres a second into km/h: 18 metres in 0.5 seconds are 36, shown as 130 at a
    // ratio of 1.
    return int(std::lround(metresASecond * 3.6f * flight->throwSpeedRatio));
}

PitchDirIndicators GetPitchDirIndicatorsData(const PlayerPitchStat* pitch) {
    auto kind = pitch ? PlayerDefinePitchTBL::GetData(pitch->pitchTID) : nullptr;
    if (!kind) return {};
    PitchDirIndicators sign{kind->pitchTurn};
    // A 0 ends the thresholds. With 50, 70, 90 an average of 60 gives 1 mark; 95 passes them all
    // and stays at 2, the last index.
    for (int mark = 0; mark < std::ssize(kind->pitchStatSection) && kind->pitchStatSection[mark] != 0; ++mark) {
        sign.count = mark;
        if (pitch->average() < kind->pitchStatSection[mark]) break;
    }
    return sign;
}

PitchDirIndicators GetPitchDirIndicatorsData(int pitchTID) { return SignOnTheMound(pitchTID); }

PitchDirIndicators GetPitchDirIndicatorsData(PitchType slot) { return SignOnTheMound(slot); }

float SeenPitchTime(double gameTime) {
    return float(gameTime - Engine::Instance::BALL_MANAGER().releasedAt) - Clock::step;
}

Vec3 SeenPitch() {
    // Just after the release the picture's time can still be negative; the ball then waits at the
    // start of its path.
    const float time = std::max(SeenPitchTime(Clock::GameTime()), 0.0f);
    return Engine::Instance::BALL_MANAGER().splineBall.FindPosition(time /
                                                                    Instance::gameInfo().pitchInfo().ballReachTime);
}

std::optional<Vec2> GetBallPickingPosition(Vec2 start, Vec2 end, bool showAll, float showRatio) {
    const auto& ball = Engine::Instance::BALL_MANAGER();
    const Vec3 plate{ball.splineZeroPos, 0}, now = SeenPitch();
    const float shown = glm::distance(plate, ball.splineBall.FindPosition(showAll ? 0 : showRatio));
    const float toGo = glm::distance(plate, now);
    if (now.z < 0 || toGo > shown) return {};
    // With 16 metres shown and 4 to go, the point is three quarters of the way from start to end.
    return Engine::Lerp(start, end, 1 - toGo / shown);
}
}  // namespace Match::GameUtil

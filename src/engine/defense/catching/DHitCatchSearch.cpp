/*
 * Finds where and when a fielder can take a batted ball. CatchSearch follows the path for one
 * fielder at one pace: stretches for a jump, stretches on his feet, rolls, and at last the place
 * where the ball comes to rest. The first sample he reaches before the ball becomes the plan.
 * SafeCatchCheck repeats the search at SafeSpeed for a finished plan and may trade it for the
 * calmer one, while Calc_Hustle is a pass of its own that leaves its result on the infielders. The
 * stretches must have been parsed from the same ball before.
 */
#include "engine/ball/BallPhysics.h"
#include "engine/core/Chance.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/core/Option.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/catching/DHitCatchFunc.h"
#include "engine/field/Utility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/DPlayerFunc.h"
#include "engine/offense/AIFunc.h"

namespace Tavo::Mechanism::DHitCatchFunc {
namespace {
using Speed = HIT_CATCH_SPEED_TYPE;
using Stretch = DHitCatchParseBall;
using Found = std::optional<DHitCatchInfo>;

float FromHome(Vec3 point) { return glm::length(XZ(point)); }

// Where on the ground the ball is, and when.
struct Meeting {
    Vec3 point;
    float time;
};

// Both ends are included, as callers run k from 0 to the count. With a count of 10, k = 3 on a
// stretch from 1.0 to 2.0 s gives 1.3 s.
Meeting Sample(const Stretch& stretch, int k) {
    float share = float(k) / DDefine::BoundCatchCalcCount;
    return {Lerp(stretch.vStart, stretch.vEnd, share), Lerp(stretch.Start, stretch.End, share)};
}

// One fielder's search along the path of one ball.
class CatchSearch {
public:
    CatchSearch(const BallPhysics& ball, DPlayer& player, Speed speed)
        : ball(ball), player(player), speed(speed), role(player.DefenseRole()), foot(player.FootStepPos()) {}

    // The stages are tried in turn and the first plan ends the search, so their order matters.
    // Fetch can't fail, which means there is a plan for every ball.
    DHitCatchInfo Earliest(const DHitCatchParseBallList& stretches) {
        if (IsJumpCatchPosition(role)) {
            for (const Stretch& stretch : stretches.Jump_CatchableBallList) {
                if (Found plan = CheckJumpCatchLinedrive(stretch)) return *plan;
                if (Found plan = CheckJumpCatchRun(stretch)) return *plan;
            }
        }
        for (const Stretch& stretch : stretches.CatchableBoundBallList)
            if (Found plan = CheckCatchableBoundBall(stretch)) return *plan;
        for (const BallRollItem& roll : ball.BallRoll_Array)
            if (Found plan = CheckRollBall(roll)) return *plan;
        return Fetch();
    }

private:
    // He must be there strictly before the ball; arriving at the same moment is too late. In a
    // fence play the pace is ignored, the time comes from the impact on the fence, and infielders
    // are turned down.
    bool ArriveTimeCheck(Meeting at, Speed pace, bool isFencePlay = false) const {
        if (!isFencePlay) return player.Catch_Reach_Time(at.point, pace) < at.time;
        if (Utility::IsInFielder(role)) return false;
        auto play = player.FencePlay_Reach_Time(ball.FenceImpactTime, ball.FenceImpactForce, ball.GetFenceImpactPos(),
                                                at.point);
        return play.reachTime < at.time;
    }

    // Once the ball has bounced, the pitcher leaves what gets past him to those behind him.
    bool IsBeyondPitcher(Vec3 point) const {
        return role == ePP_P && FromHome(point) > DDefine::Pitcher_Defense_Max_Dist &&
               FlatDistance(point, foot) > DDefine::Pitcher_Defense_Min_Dist;
    }

    // Height is handed over in centimetres, so a y of 1.2 becomes 120. The ball's speed is taken
    // over the whole stretch and not at the meeting point.
    DHitCatchInfo PlanOn(const Stretch& stretch, Meeting at, Speed pace) const {
        DHitCatchInfo plan;
        plan.Setup(player, stretch.BoundIdx == 0, at.point, at.time, ball.GetPosition(at.time).y * 100, pace);
        plan.CalcBallSpeed(stretch.vStart, stretch.vEnd, stretch.End - stretch.Start);
        return plan;
    }

    // Where the ball passes within his reach, so soon that it is a matter of reflexes.
    std::optional<Meeting> CheckLineDriveRange(const Stretch& stretch) const {
        float depth = FromHome(foot);
        if (FromHome(stretch.vStart) > depth + DDefine::LineDriveZRange) return {};
        if (FromHome(stretch.vEnd) < depth - DDefine::LineDriveZRange) return {};
        Vec3 along = Unit(stretch.vEnd - stretch.vStart);
        // The point of the ball's line nearest to his feet. For a line from x 0, z 0 straight
        // along z and feet at x 1.5, z 18, it is x 0, z 18, and he has to reach 1.5 m.
        Vec3 point = stretch.vStart + along * glm::dot(foot - stretch.vStart, along);
        if (FlatDistance(point, foot) > (role == ePP_P ? DDefine::PitcherLineDriveDist : DDefine::LineDriveDist))
            return {};
        float time = ball.Calc_Distance_Time(FromHome(point));
        if (time < DDefine::LineDriveMinTime || time > DDefine::EasyLineDriveMaxTime) return {};
        return Meeting{point, time};
    }

    static bool AreLineDrivesOff() {
        const Option& option = Instance::OPTION();
        return option.GetFlag(Option::Flag::Disable_Line_Drive_Catch) &&
               !option.GetFlag(Option::Flag::Always_Line_Drive_Catch);
    }

    // The less time he has, the less likely he gets his glove to it.
    bool ReactsIn(float time) const {
        if (Instance::OPTION().GetFlag(Option::Flag::Always_Line_Drive_Catch) || time > DDefine::LineDriveMaxTime)
            return true;
        // The sine makes the value rise fast at first: a share of 0.5 gives sin 45° = 0.71. Above
        // LineDriveMaxTime he reacts without this test.
        float share = Utility::Ratio(DDefine::LineDriveMinTime, DDefine::LineDriveMaxTime, time);
        return player.CheckLineDriveChance(std::sin(glm::radians(90 * share)));
    }

    DHitCatchInfo LineDrive(const Stretch& stretch, Meeting at) const {
        DHitCatchInfo plan = PlanOn(stretch, at, Speed::ToughSpeed);
        plan.IsLinedrive = true;
        return plan;
    }

    // Takes just balls above standing reach; lower ones are left to CheckCatchableBoundBall. No
    // plan here doesn't end the search, as the running jump is tried next.
    Found CheckJumpCatchLinedrive(const Stretch& stretch) const {
        auto at = CheckLineDriveRange(stretch);
        if (!at || ball.GetPosition(at->time).y <= DDefine::CatchableBoundBall_Height) return {};
        if (AreLineDrivesOff() || !ReactsIn(at->time)) return {};
        return LineDrive(stretch, *at);
    }

    // He runs back and leaps for a ball that would go over him.
    Found CheckJumpCatchRun(const Stretch& stretch) const {
        if (speed == Speed::SafeSpeed || Instance::INFO_CONTAINER().LHValue > DDefine::Max_JumpCatch_Angle) return {};
        if (FromHome(stretch.vEnd) < FromHome(foot)) return {};
        for (int k = 0; k <= DDefine::BoundCatchCalcCount; ++k) {
            Meeting at = Sample(stretch, k);
            // What he reaches at SafeSpeed needs no leap, so such samples are passed over, as are
            // those in front of him.
            if (FromHome(at.point) < FromHome(foot) || ArriveTimeCheck(at, Speed::SafeSpeed)) continue;
            if (ArriveTimeCheck(at, speed)) return PlanOn(stretch, at, speed);
        }
        return {};
    }

    // An outfielder who can't get to the landing takes the ball at the top of its first hop, in front of him.
    Found CheckOneBoundStop(const Stretch& stretch) const {
        constexpr float lowestHop = 1, widestAngle = 60;
        if (speed != Speed::SafeSpeed || Utility::IsInFielder(role)) return {};
        if (stretch.BoundIdx != 1 || stretch.LineType != BOUNDBALL_LINE_TYPE::FULL) return {};
        const BallBounceItem& hop = ball.GetBallBounceItem(1);
        // If he can be at the landing in time, there is no need to wait for the hop.
        if (ArriveTimeCheck({stretch.vStart, stretch.Start}, speed) || hop.GetMaxY() <= lowestHop) return {};

        // Max_Height_Time counts from the start of the hop: a hop from 2.1 s with its top after
        // 0.6 s is met at 2.7 s.
        Meeting top{Flat(hop.CalcPosition(hop.Max_Height_Time)), hop.StartTime + hop.Max_Height_Time};
        // Measured from his line towards home, so up to 60 degrees to either side counts as in
        // front of him.
        float angle = DPlayerFunc::CalcDirection_WideSide(-foot, player.isLeftHand(), top.point - foot).angle;
        if (std::abs(angle) > widestAngle || !ArriveTimeCheck(top, speed)) return {};
        DHitCatchInfo plan = PlanOn(stretch, top, speed);
        plan.IsOneBoundStopCatch = true;
        return plan;
    }

    Found CheckCatchableBoundBall(const Stretch& stretch) const {
        if (Utility::IsInFielder(role) && role != ePP_C) {
            if (auto at = CheckLineDriveRange(stretch)) {
                // With line drives off, this stretch is given up for him. After a missed reaction
                // only the pitcher gives it up; the others may still reach a later sample of it
                // below.
                if (AreLineDrivesOff()) return {};
                if (ReactsIn(at->time)) return LineDrive(stretch, *at);
                if (role == ePP_P) return {};
            }
        }
        // One impact before the end of the stretch makes all of its samples fence plays, even
        // those earlier than the impact.
        bool isFencePlay = ball.FenceImpactTime > 0 && ball.FenceImpactTime < stretch.End;
        if (!isFencePlay) {
            if (Found plan = CheckOneBoundStop(stretch)) return plan;
        }
        for (int k = 0; k <= DDefine::BoundCatchCalcCount; ++k) {
            Meeting at = Sample(stretch, k);
            if (role == ePP_P && at.time < DDefine::Pitcher_CatchTime_Min) continue;
            if (stretch.BoundIdx > 0 && IsBeyondPitcher(at.point)) continue;
            if (!ArriveTimeCheck(at, speed, isFencePlay)) continue;
            DHitCatchInfo plan = PlanOn(stretch, at, speed);
            plan.IsFencePlay = isFencePlay;
            return plan;
        }
        return {};
    }

    static Meeting OnRoll(const BallRollItem& roll, Vec3 point) {
        return {point, roll.Calc_Distance_Time(FlatDistance(roll.StartPos, point))};
    }

    static Meeting SampleRoll(const BallRollItem& roll, Vec3 from, Vec3 to, int k) {
        return OnRoll(roll, Lerp(from, to, float(k) / DDefine::RollCatchCalcCount));
    }

    // He cuts the ball off before it passes him if he can; else he chases it.
    std::pair<Vec3, Vec3> RollSpan(const BallRollItem& roll) const {
        Vec3 start = Flat(roll.StartPos), end = Flat(roll.ImpactPos);
        Vec3 passing = Utility::GetLineCrossPoint(player.GetPlayerPosNoY(), start, end);
        bool isBetween = FromHome(start) <= FromHome(passing) && FromHome(passing) <= FromHome(end);
        // If the crossing lies outside the roll, or for the catcher, the middle divides it: a roll
        // straight out from 20 to 60 m is split at 40. When the ball gets to the dividing point
        // before him, the far part is searched, else the near one.
        if (!isBetween || role == ePP_C) passing = (start + end) / 2.0f;
        if (OnRoll(roll, passing).time < player.Catch_Reach_Time(passing, speed)) return {passing, end};
        return {start, passing};
    }

    // Samples the gap between the last miss and the first hit once more. With a count of 10 and
    // samples 1 m apart, the meeting is narrowed to 0.1 m; if none of the finer ones will do, the
    // coarse hit stands.
    Meeting Refine(const BallRollItem& roll, Vec3 tooEarly, Meeting reached) const {
        for (int k = 0; k < DDefine::RollCatchCalcCount; ++k) {
            Meeting at = SampleRoll(roll, tooEarly, reached.point, k);
            if (ArriveTimeCheck(at, speed)) return at;
        }
        return reached;
    }

    Found CheckRollBall(const BallRollItem& roll) const {
        if (!roll.IsUse) return {};
        auto [from, to] = RollSpan(roll);
        for (int k = 0; k <= DDefine::RollCatchCalcCount; ++k) {
            Meeting at = SampleRoll(roll, from, to, k);
            if (at.time < DDefine::Minimum_Catch_Delay || IsBeyondPitcher(at.point) || !ArriveTimeCheck(at, speed))
                continue;
            if (k > 0) at = Refine(roll, SampleRoll(roll, from, to, k - 1).point, at);
            DHitCatchInfo plan;
            plan.Setup(player, false, at.point, at.time, 0, speed);
            plan.CalcBallSpeed(roll.StartPos, at.point, at.time - roll.StartTime);
            return plan;
        }
        return {};
    }

    // Besides the plan this notes his backup time on the player, reckoned at SafeSpeed whatever
    // the pace of the search. He picks the ball up no earlier than it stops: arriving at 6.5 s for
    // a ball live until 8 s gives 8, arriving at 9 gives 9.
    DHitCatchInfo Fetch() {
        Vec3 rest = ball.GetPosition(ball.LiveTime);
        player.RenewBestBackup(player.Catch_Reach_Time(rest, Speed::SafeSpeed));
        DHitCatchInfo plan;
        plan.Setup(player, false, rest, std::max(player.Catch_Reach_Time(rest, speed), ball.LiveTime), 0, speed);
        return plan;
    }

    // Both are references, so a search must not outlive the call it is made for. The player is not
    // const because Fetch writes to him.
    const BallPhysics& ball;
    DPlayer& player;
    Speed speed;
    E_PLAYER_POSITION role;
    Vec3 foot;
};

// Hustle counts for a ball deeper than he stands that he misses at SafeSpeed but gets at Hustle.
// With the ball there at 1.8 s, 2.1 s at safe pace and 1.7 s at hustle, 1.8 is noted.
void CheckHustle(DPlayer& player, Vec3 point, float ballTime) {
    if (FromHome(point) <= FromHome(player.FootStepPos())) return;
    if (player.Catch_Reach_Time(point, Speed::SafeSpeed) < ballTime) return;
    if (player.Catch_Reach_Time(point, Speed::Hustle) < ballTime) player.RenewBestHustle(ballTime);
}

bool MayPlaySafe(const DHitCatchInfo& plan) {
    const Option& option = Instance::OPTION();
    if (option.GetFlag(Option::Flag::Disable_Safe_Catch) && !option.GetFlag(Option::Flag::Always_Safe_Catch))
        return false;
    return plan.Player && !plan.IsLinedrive && !plan.IsFencePlay && plan.CatchSpeedType != Speed::SafeSpeed;
}

bool IsAsGood(const DHitCatchInfo& safe, const DHitCatchInfo& plan) {
    constexpr float lowestFly = 1;  // cm
    if (safe.IsFly != plan.IsFly || (safe.IsFly && safe.Height < lowestFly)) return false;
    float depth = FromHome(safe.Position);
    if (plan.Player->isInfielder() && (depth > DDefine::Safe_Catch_Max_Infield_Dist || depth < DDefine::Mound_Dist))
        return false;
    // The batter is in the count, so more than 1 means that somebody else is on as well.
    bool hasRunners = AIFunc::GetRunnerCount(RunnerCountType::alive_include_batter) > 1;
    if (plan.Time > (hasRunners ? DDefine::Safe_Catch_Time_Max_RunnerExist : DDefine::Safe_Catch_Time_Max))
        return false;
    return FlatDistance(safe.Position, plan.Position) <= DDefine::Safe_Catch_Distance_Diff &&
           safe.Time - plan.Time <= DDefine::Safe_Catch_Time_Diff;
}
}  // namespace

DHitCatchInfo Calc_Best_Reach_Time(const BallPhysics& ball, DPlayer& player, const DHitCatchParseBallList& stretches,
                                   HIT_CATCH_SPEED_TYPE speed) {
    return CatchSearch(ball, player, speed).Earliest(stretches);
}

// The second search runs on the same player, so it may renew his backup time even when the old
// plan is kept. An infielder's grounder turns safe by chance; other plans turn safe whenever the
// safe one is as good.
DHitCatchInfo SafeCatchCheck(const DHitCatchInfo& plan, const BallPhysics& ball,
                             const DHitCatchParseBallList& stretches) {
    if (!MayPlaySafe(plan)) return plan;
    DHitCatchInfo safe = Calc_Best_Reach_Time(ball, *plan.Player, stretches, Speed::SafeSpeed);
    if (!IsAsGood(safe, plan)) return plan;
    bool isInfieldGrounder = !plan.IsFly && plan.Player->isInfielder();
    return !isInfieldGrounder || Chance::field().Chance(DDefine::Ground_Ball_Safe_Catch_Infielder_Random) ? safe : plan;
}

void Calc_Hustle(const BallPhysics& ball, std::span<DPlayer* const> infielders) {
    constexpr float step = 0.1f, kmh = 3.6f;
    Vec3 now = ball.GetPosition(0);
    for (int i = 1; i * step < ball.LiveTime; ++i) {
        // The position moves on before any of the tests below can skip the step; otherwise the
        // speed would be measured over more than one step.
        Vec3 before = std::exchange(now, ball.GetPosition(i * step));
        float depth = FromHome(now);
        if (std::max(before.y, now.y) > DDefine::Hustle_Ball_Height_Max) continue;
        if (depth < DDefine::Infielder_Hustle_Ball_Default_Dist || depth > DDefine::Infielder_Hustle_Ball_Max_Dist)
            continue;
        // 3 m within one step of 0.1 s is 30 m/s, or 108 km/h.
        if (FlatDistance(before, now) / step * kmh < DDefine::Infielder_Hustle_Ball_Min_Speed) continue;
        for (DPlayer* player : infielders)
            if (player) CheckHustle(*player, Flat(now), i * step);
    }
}
}  // namespace Tavo::Mechanism::DHitCatchFunc

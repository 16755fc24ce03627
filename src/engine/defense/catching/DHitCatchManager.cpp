/*
 * Chooses who fields a batted ball and keeps his plan. After a hit the fielders' earliest catches
 * become candidates, Decide_Catch picks one and Adopt completes it; a foul pop goes the same way
 * with the catcher and infielders only. Setup_By_Network builds the plan from an event instead,
 * and ToEvent packs the current plan into one. Each of these setups begins with Reset, and the
 * queries at the end give neutral answers until SetupDone is true.
 */
#include "engine/defense/catching/DHitCatchManager.h"

#include "engine/ball/BallPhysics.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/core/Option.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/catching/DHitCatchFunc.h"
#include "engine/field/Utility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"

namespace Tavo::Mechanism {
namespace {
using Candidates = std::span<const DHitCatchInfo>;

// Lets the options override the chances rolled for him, so it has to run after the roll. For the
// same kind of catch, an Always flag beats its Disable flag.
void ApplyCatchOptions(DPlayer& player) {
    using Flag = Option::Flag;
    auto isOn = [](Flag flag) { return Instance::OPTION().GetFlag(flag); };
    player.DynamicCatch =
        isOn(Flag::Always_Dynamic_Catch) || (player.DynamicCatch && !isOn(Flag::Disable_Dynamic_Catch));
    player.ToughCatch = isOn(Flag::Always_Tough_Catch) || (player.ToughCatch && !isOn(Flag::Disable_Tough_Catch));
    // With safe catches off, a second disabled kind leaves just one, which is switched on: no safe
    // and no dynamic makes him tough. Disabling safe catches alone changes nothing here.
    if (isOn(Flag::Disable_Safe_Catch)) {
        player.ToughCatch |= isOn(Flag::Disable_Dynamic_Catch);
        player.DynamicCatch |= isOn(Flag::Disable_Tough_Catch);
    }
    // Last, so that it overrules all the flags above.
    if (isOn(Flag::Always_Safe_Catch)) player.ToughCatch = player.DynamicCatch = false;
}

HIT_CATCH_SPEED_TYPE TopSpeedInThisPlay(const DPlayer& player) {
    // Dynamic outranks tough when he has both.
    if (player.DynamicCatch) return HIT_CATCH_SPEED_TYPE::DynamicSpeed;
    return player.ToughCatch ? HIT_CATCH_SPEED_TYPE::ToughSpeed : HIT_CATCH_SPEED_TYPE::SafeSpeed;
}

bool IsTooDeepForInfielder(const DHitCatchInfo& plan) {
    // The distance is measured on the ground from the origin, and height doesn't count.
    return plan.Player->isInfielder() && glm::length(XZ(plan.Position)) > DDefine::Infielder_Catch_Max_Dist;
}

// A fly belongs to the one with the shortest run; but anybody calls the pitcher off, and an outfielder coming in calls
// off an infielder going out.
const DHitCatchInfo* WhoCallsTheFly(Candidates candidates) {
    auto isFly = [](const DHitCatchInfo& plan) { return plan.Player && plan.IsFly; };
    auto run = [](const DHitCatchInfo& plan) { return glm::distance(plan.Position, plan.Player->FootStepPos()); };
    // The pitcher takes a fly only when he is the sole candidate for it.
    bool isContested = std::ranges::count_if(candidates, isFly) > 1;
    const DHitCatchInfo* best = nullptr;
    for (const DHitCatchInfo& plan : candidates) {
        if (!isFly(plan) || (isContested && plan.Player->DefenseRole() == ePP_P)) continue;
        // An outfielder displaces an infielder who would go too deep even with the longer run: 25
        // m coming in beats 10 m going out. Otherwise the shorter run wins.
        if (!best || run(plan) < run(*best) || (IsTooDeepForInfielder(*best) && !plan.Player->isInfielder()))
            best = &plan;
    }
    return best;
}

// Infielders who would have to go too deep are passed over, and on equal times the earlier
// candidate stays. Null when nobody is left.
const DHitCatchInfo* WhoIsThereFirst(Candidates candidates) {
    const DHitCatchInfo* best = nullptr;
    for (const DHitCatchInfo& plan : candidates)
        if (plan.Player && !IsTooDeepForInfielder(plan) && (!best || plan.Time < best->Time)) best = &plan;
    return best;
}

// The result points into the candidates, so it holds only as long as they do.
const DHitCatchInfo* CandidateOf(Candidates candidates, E_PLAYER_POSITION role) {
    for (const DHitCatchInfo& plan : candidates)
        if (plan.Player && plan.Player->DefenseRole() == role) return &plan;
    return nullptr;
}

// The first baseman would rather stay at his base.
const DHitCatchInfo* WhoRelievesFirstBase(Candidates candidates) {
    constexpr float nearHisLine = 30, towardTheMiddle = 15;
    const InfoContainer& info = Instance::INFO_CONTAINER();
    bool runnersMatter = info.outCount != 2 && AIFunc::GetRunnerCount(RunnerCountType::alive) > 0;
    // With a runner on and fewer than two out, a ball at 30 or more to either side stays his. With
    // two out or nobody on, the others are considered wherever it goes.
    if (runnersMatter && std::abs(info.LRValue) >= nearHisLine) return nullptr;

    const DHitCatchInfo* best = nullptr;
    for (auto [role, latest] : {std::pair{ePP_2B, DDefine::Yield1BTo2BTime}, {ePP_P, DDefine::Yield1BToPTime}}) {
        const DHitCatchInfo* plan = CandidateOf(candidates, role);
        // Either man must be there before his own limit, unless LRValue is below 15: at 20 a late
        // pitcher is refused, at 10 he is accepted. Of two who qualify the earlier is taken, and
        // the second baseman on equal times.
        if (plan && (plan->Time < latest || info.LRValue < towardTheMiddle) && (!best || plan->Time < best->Time))
            best = plan;
    }
    return best;
}

// So would the third baseman, with a runner coming or standing there.
const DHitCatchInfo* WhoRelievesThirdBase(Candidates candidates, float hisTime) {
    constexpr float hardlyLater = 0.5f;
    OffenseManager& offense = Instance::OFFENSE_MANAGER();
    if (!offense.GetRunner(ePP_RUNNER_2B) && !offense.GetRunner(ePP_RUNNER_3B)) return nullptr;
    const DHitCatchInfo* shortstop = CandidateOf(candidates, ePP_SS);
    // The shortstop may be up to half a second later: against 2.0 for the third baseman, 2.4
    // relieves him and 2.5 doesn't.
    return shortstop && shortstop->Time < hisTime + hardlyLater ? shortstop : nullptr;
}

// Where a foul pop comes down to a glove.
BallBounceItem::Moment FoulCatchMoment(const BallBounceItem& arc) {
    auto range = arc.GetCatchableRange(DDefine::CatchableBoundBall_Height);
    // Takes the later end of the catchable stretch. Where there is no such stretch, the point of
    // impact on the ground and the end of the arc serve instead.
    if (range.isFound && range.start1 < range.start2) return {arc.CalcPosition(range.start2), range.start2};
    return {Flat(arc.ImpactPos), arc.EndTime};
}
}  // namespace

// Clearing the candidates invalidates the pointers that Decide_Catch has returned.
void DHitCatchManager::Reset() {
    SetupDone = PlayDone = false;
    MoveEndTime = -1;
    Info = {};
    candidates.clear();
}

// Plans the catch of a ball in play. The ball's catchable stretches must be parsed before the
// loop, as the search for each fielder's best time works on them.
void DHitCatchManager::OnHit(const BallPhysics& ball) {
    Reset();
    ParseBallList.Parse_Ball_Catchable_Range(ball);
    DHitCatchFunc::Calc_Hustle(ball, std::array{dManager.GetDPlayer(ePP_1B), dManager.GetDPlayer(ePP_2B),
                                                dManager.GetDPlayer(ePP_3B), dManager.GetDPlayer(ePP_SS)});
    for (E_PLAYER_POSITION role : fielderRoles) {
        DPlayer* player = dManager.GetDPlayer(role);
        if (!player) continue;
        // The roll, then the options, then the top speed: each step uses what the one before has
        // left in the player.
        player->SetToughDynamicCatchChance();
        ApplyCatchOptions(*player);
        candidates.push_back(
            DHitCatchFunc::Calc_Best_Reach_Time(ball, *player, ParseBallList, TopSpeedInThisPlay(*player)));
    }
    // The choice points into candidates, and Adopt stores a copy. If nobody can field the ball,
    // SetupDone stays false.
    if (const DHitCatchInfo* plan = Decide_Catch(candidates))
        Adopt(DHitCatchFunc::SafeCatchCheck(*plan, ball, ParseBallList), ball);
}

// Plans the catch of a foul, which counts only before the first bounce, so just the first arc is
// looked at.
void DHitCatchManager::OnHit_Foul(const BallPhysics& ball) {
    Reset();
    const BallBounceItem& arc = ball.GetBallBounceItem(0);
    // A ball that comes down too far out or off the floor is left alone, and no plan is made.
    if (glm::length(XZ(arc.ImpactPos)) > DDefine::Infielder_Catch_Max_Dist || !Utility::IsFloor_Sphere(arc.ImpactPos))
        return;
    auto [point, time] = FoulCatchMoment(arc);
    // No rewind brings the clocks together: the fielders' runs from the swing, the ball's from the contact.
    float catchTime = time + AIFunc::GetTimeToContact();
    // Capped at the catchable height, then turned into centimetres.
    float height = std::min(point.y, DDefine::CatchableBoundBall_Height) * 100;
    for (E_PLAYER_POSITION role : {ePP_C, ePP_1B, ePP_2B, ePP_3B, ePP_SS}) {
        DPlayer* player = dManager.GetDPlayer(role);
        if (!player) continue;
        player->SetToughDynamicCatchChance();
        // He runs no harder than he must.
        for (auto speed :
             {HIT_CATCH_SPEED_TYPE::SafeSpeed, HIT_CATCH_SPEED_TYPE::ToughSpeed, HIT_CATCH_SPEED_TYPE::DynamicSpeed}) {
            // The speeds are tried from slow to fast, and the first that beats the ball is kept.
            // If he needs 3.2 s at safe and 2.9 s at tough speed for a ball at 3.0, he goes at
            // tough speed, provided that it is open to him.
            if (speed > TopSpeedInThisPlay(*player) || player->Catch_Reach_Time(point, speed) >= time) continue;
            candidates.emplace_back().Setup(*player, true, point, catchTime, height, speed);
            break;
        }
    }
    // These candidates are all flies, so the shortest run decides. No check for a safer speed is
    // needed, since the slowest that suffices was taken above.
    if (const DHitCatchInfo* plan = Decide_Catch(candidates)) Adopt(*plan, ball);
}

// SetupDetail works on the stored copy, so the candidate itself keeps its bare plan. MoveEndTime
// is the moment of the catch.
void DHitCatchManager::Adopt(const DHitCatchInfo& plan, const BallPhysics& ball) {
    Info = plan;
    Info.SetupDetail(ball);
    SetupDone = true;
    MoveEndTime = Info.Time;
}

const DHitCatchInfo* DHitCatchManager::Decide_Catch(std::span<const DHitCatchInfo> candidates) {
    // A fly that can be caught goes before any ground ball, even one that somebody would reach
    // sooner.
    if (const DHitCatchInfo* fly = WhoCallsTheFly(candidates)) return fly;
    const DHitCatchInfo* first = WhoIsThereFirst(candidates);
    if (!first) return nullptr;
    E_PLAYER_POSITION role = first->Player->DefenseRole();
    const DHitCatchInfo* relief = role == ePP_1B   ? WhoRelievesFirstBase(candidates)
                                  : role == ePP_3B ? WhoRelievesThirdBase(candidates, first->Time)
                                                   : nullptr;
    if (!relief) return first;
    // Choosing has a side effect: the baseman who is relieved is marked not to hustle for this
    // ball.
    first->Player->NoHustleFlag = true;
    return relief;
}

// Rebuilds a plan from an event without choosing or rolling anything. What the event doesn't carry
// is derived from the motion or from the state of the game here.
void DHitCatchManager::Setup_By_Network(const EventHitCatch& plan) {
    Reset();
    DPlayer* player = dManager.GetDPlayer(plan.defenseRole);
    if (!player) return;
    Instance::INFO_CONTAINER().SetHitBallCatchType(plan.hitBallCatchType);

    // His starting point isn't in the event; Setup takes the place where he stands now.
    Info.Setup(*player, plan.IsFly, {plan.posX, 0, plan.posZ}, plan.Time, plan.Height, plan.catchSpeedType);
    Info.Type = plan.catchType;
    // Undoes the offset that RollErrors adds for a fumble.
    Info.IsFumble = plan.catchType >= DEFENSE_HIT_CATCH_TYPE::Catch_Fumble;
    // A missed dive is known only by its motion number, so the numbers from missedDiveFront to
    // missedDiveBackHand must stay in one run with nothing else between them.
    Info.IsOutFielderDivingFail = plan.MotionParameter >= HitCatchMotion::missedDiveFront &&
                                  plan.MotionParameter <= HitCatchMotion::missedDiveBackHand;
    Info.Dir = plan.Dir;
    Info.MoveType = plan.MoveType;
    Info.IsFencePlay = plan.IsFencePlay;
    Info.CatchAngle = plan.CatchAngle;
    Info.BallSpeed = plan.BallSpeed;
    Info.AverageSpeedOfPlayer = plan.AverageSpeedOfPlayer;
    Info.RemainTimeWithBestSpeed = plan.RemainTimeWithBestSpeed;
    Info.MotionInfo = DHitCatchMotionInfoTBL::GetData(plan.MotionParameter).get();
    // An unknown motion number becomes a standing catch at the moment the ball arrives, whatever
    // move type was sent.
    if (!Info.MotionInfo) {
        Info.MoveType = HIT_CATCH_MOVE_TYPE::AT_BALL_REACH_TIME;
        Info.MotionInfo = DHitCatchMotionInfoTBL::GetData(HitCatchMotion::standing).get();
    }

    player->State = DEFENSE_STATE_TYPE::HitCatch;
    if (const DHitCatchMotionInfo* motion = Info.MotionInfo) {
        // Both times count from the catch: with Time at 4.0 and a DelayTime of 0.5 he is held up
        // until 4.5.
        player->CatchDelayEndTime = Info.Time + motion->DelayTime;
        player->EndMotionTime = Info.Time + motion->CommonEndMotionTime;
        // The event has no flag for a line drive, so it is read from the move type of the motion.
        Info.IsLinedrive = motion->MoveType == HIT_CATCH_MOVE_TYPE::LINEDRIVE_MOVE ||
                           motion->MoveType == HIT_CATCH_MOVE_TYPE::LINEDRIVE_NO_MOVE;
    }
    // Needs IsFly, which Setup has filled above; runners and outs are those known here.
    Info.CheckEndMotion();
    MoveEndTime = Info.Time;
    SetupDone = true;
}

// The counterpart of Setup_By_Network: a field added to one belongs in the other. Without a motion
// the number sent is 0.
EventHitCatch DHitCatchManager::ToEvent() const {
    return {.hitBallCatchType = Instance::INFO_CONTAINER().hitBallCatchType,
            .defenseRole = CatchPlayerRole(),
            .catchType = Info.Type,
            .catchSpeedType = Info.CatchSpeedType,
            .Dir = Info.Dir,
            .MoveType = Info.MoveType,
            .IsFly = Info.IsFly,
            .posX = Info.Position.x,
            .posZ = Info.Position.z,
            .Height = Info.Height,
            .Time = Info.Time,
            .CatchAngle = Info.CatchAngle,
            .BallSpeed = Info.BallSpeed,
            .AverageSpeedOfPlayer = Info.AverageSpeedOfPlayer,
            .RemainTimeWithBestSpeed = Info.RemainTimeWithBestSpeed,
            .IsFencePlay = Info.IsFencePlay,
            .MotionParameter = Info.MotionInfo ? Info.MotionInfo->ParameterValue : 0};
}

// Gives ePP_NONE until a plan with a player stands, so callers can compare roles without checking
// first.
E_PLAYER_POSITION DHitCatchManager::CatchPlayerRole() const {
    return SetupDone && Info.Player ? Info.Player->DefenseRole() : ePP_NONE;
}

// The direction from where he stood at planning to the catch, not from where he is now.
Vec3 DHitCatchManager::GetMoveVector() const { return SetupDone ? Unit(Info.Position - Info.StartPos) : Vec3(0); }

// The two kinds of failure belong to different fielders: a fumble to infielders, a missed dive to
// the rest.
bool DHitCatchManager::IsCatchFail() const {
    if (!SetupDone || !Info.Player) return false;
    return Info.Player->isInfielder() ? Info.IsFumble : Info.IsOutFielderDivingFail;
}

bool DHitCatchManager::IsDivingCatchMotion() const {
    return SetupDone && Info.MotionInfo && Info.MotionInfo->IsDivingCatch;
}

bool DHitCatchManager::IsOnRunningCatch() const {
    return IsCarriedBy(HIT_CATCH_RUN_MOTION_TYPE::Running, DDefine::Running_Catch_Delay);
}

bool DHitCatchManager::IsOnDivingCatch() const {
    return IsCarriedBy(HIT_CATCH_RUN_MOTION_TYPE::Diving, DDefine::Diving_Catch_Delay);
}

// There is a limit only at the end, so this is true from the setup on and not just after the
// catch: with Time at 4.0 and a delay of 0.5 it turns false at 4.5.
bool DHitCatchManager::IsCarriedBy(HIT_CATCH_RUN_MOTION_TYPE motion, float delay) const {
    return SetupDone && Info.MotionInfo && Info.MotionInfo->RunMotion == motion && dManager.CurTime < Info.Time + delay;
}
}  // namespace Tavo::Mechanism

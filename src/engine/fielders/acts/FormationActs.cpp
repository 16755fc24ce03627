// The acts of those who don't play the ball.
#include "engine/actors/ActorObject.h"
#include "engine/core/Chance.h"
#include "engine/core/DInvokeManager.h"
#include "engine/defense/Plans.h"
#include "engine/defense/throwing/DTimeExpectManager.h"
#include "engine/field/CalculateUtility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/DPlayerFunc.h"
#include "engine/fielders/acts/DActFunc.h"
#include "engine/fielders/acts/DActManager.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism {
namespace {
// Stages one behaviour on its fielder.
class FormationStaging {
public:
    FormationStaging(DFieldFormationBehaviour& behaviour, DefenseManager& defense)
        : behaviour(behaviour), defense(defense) {}

    void Play();

private:
    using Kind = FIELD_FORMATION_BEHAVIOUR;
    // These numbers go straight into RunType and RunStopType, so they have to match what the
    // animator expects.
    static constexpr int jog = 10, sprint = 30, sprintAhead = 33;  // run types
    static constexpr int easeUp = 0, giveUp = 1;                   // run stops
    static constexpr float quickTurn = DDefine::Fast_Rotation_Time, easyTurn = DDefine::Default_Rotation_Time;

    void Trigger(float time, AniParam trigger) { player.AddActAnimation(time, trigger); }
    void Turn(float time, float duration, Vec3 target) { DActFunc::Turn(player, time, duration, target); }
    void TakeStance(float time, int stance) {
        player.AddActAnimation(time, AniParam::DefenseReady, {AniParam::DefenseReadyType, stance});
    }
    // Both forms cover the same path in the same time. They read goal when called, so any change
    // to goal has to come first.
    void Move() { player.AddActMove(start, end, foot, goal); }
    void Accelerate() { player.AddActMoveAccel(start, end, foot, goal); }
    Vec3 FacingOf(int runType) const {
        return DPlayerFunc::GetRotateTarget_ByRunType(runType, player.isLeftHand(), foot, goal);
    }
    // The run and the turn begin together, and the turn goes to the facing that suits the run
    // type, which need not be the goal itself.
    void SetOff(int runType, float turnTime) {
        Turn(start, turnTime, FacingOf(runType));
        DActFunc::Run(player, start, runType);
    }
    // Drops what an earlier behaviour had planned but not begun, so that its triggers and turns
    // don't mix with the new ones.
    void ClearPending() {
        player.ClearNotStartAct(D_ACT_TYPE::Animation, start);
        player.ClearNotStartAct(D_ACT_TYPE::Rotation, start);
    }
    void ClearTurns() {
        player.RemoveStandAndTurn();
        player.ClearNotStartAct(D_ACT_TYPE::Rotation, -1);
    }
    // The standing turn begins only after easyTurn, which leaves time for a turn that the caller
    // added at start.
    void StandAndWatch(AniParam trigger) {
        Trigger(start, trigger);
        player.AddActStandAndTurn(start + easyTurn);
    }

    bool KeepsMoving() const;
    Vec3 WatchPoint() const;
    void PlantFeet(MBaseType base, Vec3 thrower);
    void Dash();
    void Cover();
    void CoverAtFullSpeed();
    void Walk();
    void ApproachBase();
    void WaitNear(AniParam trigger);
    void WaitForThrow();
    void HoldRunner();
    void ReactAsPitcher();
    void Hustle();
    void LungeOrGiveUp(float time);
    void ChaseBlooper();
    void ChaseLooseBall();
    void EndCatch();
    void GoToDugout();

    // The order of these members matters: player is taken from behaviour, and foot and goal from
    // those two, so each must be declared after what it reads.
    DFieldFormationBehaviour& behaviour;
    DefenseManager& defense;
    DPlayer& player = *behaviour.Player;
    const float start = behaviour.startTime, end = behaviour.endTime;
    const Vec3 foot = player.FootStepPos();
    // A reference into the behaviour, so a spot corrected by PlantFeet or WaitForThrow is also the
    // plan's new endPos. The foot position above is a copy from the moment of staging.
    Vec3& goal = behaviour.endPos;
};

void FormationStaging::Play() {
    using enum FIELD_FORMATION_BEHAVIOUR;
    // Old movement goes before any case adds its own. The kinds that KeepsMoving names go on with
    // the movement they have.
    if (!KeepsMoving()) player.ClearMovement();
    switch (behaviour.actionType) {
        case Look_Hit_Ball:
            Turn(start, easyTurn, Plans::Ball().GetImpactPosition(0));
            return StandAndWatch(AniParam::StandUp);
        case Look_Hit_Ball_Pitcher:
        case Hustle_LineDrive_Pitcher: return ReactAsPitcher();
        case Dash_To_Ball: return Dash();
        case Stop_Dash_To_Ball: return DActFunc::RunStop(player, start, easeUp);
        case Cover_To_Base:
        case Cover_Near_Base:
        case Pitcher_1B_Cover_Try: return Cover();
        case Cover_To_Base_Full_Speed: return CoverAtFullSpeed();
        case Approaching_Base: return ApproachBase();
        // Differs from a jog near the base only in that pending animations and turns are dropped
        // first.
        case Move_To_Defense_Position: ClearPending(); [[fallthrough]];
        case Jog_Near_Base: Move(); return SetOff(jog, easyTurn);
        case Walk_Near_Base: return Walk();
        case Near_Base_Ready: return WaitNear(AniParam::Idle);
        // When the catcher is to end his motion there will be no relay to wait for in a ready
        // pose, so he idles.
        case Relay_Ready: return WaitNear(Plans::Catch().IsToEndMotion() ? AniParam::Idle : AniParam::RelayReady);
        case Base_Ready_Throw: return WaitForThrow();
        case Base_Hold_Ready: return HoldRunner();
        case Move_To_Relay:
        case Base_BackUp_1B:
        case Base_BackUp_HB:
            ClearTurns();
            Accelerate();
            return SetOff(sprintAhead, quickTurn);
        case To_Defense_Position_1B: ClearPending(); return TakeStance(start, Stance::LeaveRunner);
        case Hustle_To_Ball: return Hustle();
        // He lunges from where he stands, with no move: the turn and the lunge, or the pull-up,
        // share one start time.
        case Hustle_To_Ball_Action: Turn(start, quickTurn, goal); return LungeOrGiveUp(start);
        case Hustle_To_Texas_Fly_Ball: return ChaseBlooper();
        // The zero vector is home plate, so he ends up facing the batter.
        case Ready_Defense_Position: Trigger(start, AniParam::DefenseReady); return Turn(start, easyTurn, Vec3(0));
        case Base_BackUp_1B_Ready:
        // Faces the mound first, then shares the stop and the standing turn with Idle_Stand.
        case Base_BackUp_HB_Ready: Turn(start, easyTurn, Utility::MoundPos); [[fallthrough]];
        case Idle_Stand: return StandAndWatch(AniParam::StopWalk);
        case Go_Dugout: return GoToDugout();
        case Hit_Catch_End_Act:
        case Throw_Catch_End_Act:
        case Tag_End_Act:
        case LoseBall_Catch_End_Act: return EndCatch();
        case LoseBall_CatchAct: return ChaseLooseBall();
        case Backup_OutField_Catch_Fail_Ball:
            Accelerate();
            DActFunc::Run(player, start, sprintAhead);
            // The run begins at once and the turn follows after Run_Rotate_Delay, unlike SetOff,
            // which starts both together.
            return Turn(start + DDefine::Run_Rotate_Delay, DDefine::Run_Rotate_Duration, goal);
        case Avoid_Throw_Ball_Ready:
            ClearPending();
            TakeStance(start, Stance::Duck);
            // The duck plays at a tenth of its speed and so is nearly held, until Avoid_Throw_Ball
            // puts the speed back to 1 and lets it finish.
            return player.SetParameterFloat(AniParam::LineDriveMotionSpeed, 0.1f);
        case Avoid_Throw_Ball: ClearPending(); return player.SetParameterFloat(AniParam::LineDriveMotionSpeed, 1);
        default: return;
    }
}

// Decides whether Play leaves the current movement alone. The last test takes in every kind from
// Second_Base_Cover_1B on, so it depends on the order of the enum: a kind added after that one
// keeps moving too.
bool FormationStaging::KeepsMoving() const {
    using enum FIELD_FORMATION_BEHAVIOUR;
    Kind kind = behaviour.actionType;
    return behaviour.IsEndAct() || kind == None || kind == Base_Ready || kind == Base_Hold_Ready || kind == Warm_Up ||
           kind == Go_Dugout || kind == LoseBall_CatchAct || kind >= Second_Base_Cover_1B;
}

// Where the ball will come from.
Vec3 FormationStaging::WatchPoint() const {
    // The first match wins: the spot of a running catch, then that of a loose ball, then a person,
    // then the ball itself. One who is approaching a base skips the loose ball and goes on to the
    // later choices.
    auto& receive = Plans::Receive();
    if (Plans::Catch().isRunning()) return Flat(Plans::Catch().CatchPos());
    if (behaviour.actionType != Kind::Approaching_Base && Plans::LooseBall().isRunning())
        return Flat(Plans::LooseBall().CatchPos());
    DPlayer* holder = defense.GetDPlayer(defense.BallHavePlayer);
    // During a throw the receiver watches the thrower. For everyone else the holder becomes null,
    // so they follow the ball in flight.
    if (receive.isRunning()) holder = receive.Player() == &player ? receive.Info.ThrowPlayer : nullptr;
    return holder ? holder->FootStepPos() : defense.BallPos();
}

// Replaces goal with the spot beside the bag that suits the thrower's direction and the glove
// hand. Call it before the move is added, or he runs to the old spot.
void FormationStaging::PlantFeet(MBaseType base, Vec3 thrower) {
    auto cover = CalculateUtility::CalcFeetAdjustBaseCoverPos(base, thrower, player.isLeftHand());
    goal = cover.position;
    player.OriginalFeetBaseCover = cover.originalFeet;
}

// The run type is chosen from where the goal lies for one who faces home plate, so he may set off
// sideways or backwards. RunStartTurn then delays the turn to suit that type.
void FormationStaging::Dash() {
    int runType = DActFunc::FastRunType(player, goal);
    Accelerate();
    DActFunc::Run(player, start, runType);
    DActFunc::RunStartTurn(player, start, runType, goal);
}

void FormationStaging::Cover() {
    ClearTurns();
    // With no time to run he gets no move and no run, but his old turns are gone already.
    if (start >= end) return;
    Accelerate();
    if (player.DefenseRole() != ePP_P) return SetOff(sprintAhead, quickTurn);
    // The pitcher's run depends on how his body faces now, since his delivery may have left him
    // turned away from home plate.
    SetOff(DPlayerFunc::GetDirectionalRunType(player, DEFENSE_RUN_TYPE::PitcherFast, goal, player.forwardVector()),
           quickTurn);
}

// Stops and walks that still wait from an earlier behaviour are removed, as they would break into
// the sprint. The move is an even one, without the acceleration that Cover uses.
void FormationStaging::CoverAtFullSpeed() {
    ClearTurns();
    for (auto trigger : {AniParam::RunStop, AniParam::StartWalk, AniParam::StopWalk})
        player.RemoveActAnimation(trigger);
    Move();
    SetOff(sprint, quickTurn);
}

void FormationStaging::Walk() {
    constexpr float lastSteps = 1;
    // The last second belongs to the stop. From 2 to 5 he starts walking at 2, stops at 4 and
    // stands at 5. From 2 to 2.5 the stop moves up to 2, the walk trigger is left out, and he
    // stands at 3.
    float slowsDown = std::max(start, end - lastSteps);
    Move();
    Turn(start, easyTurn, goal);
    if (start <= end - lastSteps) Trigger(start, AniParam::StartWalk);
    Trigger(slowsDown, AniParam::StopWalk);
    player.AddActStandAndTurn(slowsDown + lastSteps);
}

// For a force play he puts a foot on the bag and leaves the runner his lane.
void FormationStaging::ApproachBase() {
    constexpr int stepsOntoBase = 100;  // plus the side on which the ball is
    Vec3 watch = WatchPoint();
    // The base is looked up from goal before PlantFeet may move goal, and the side below is worked
    // out after it, from the corrected spot.
    MBaseType base = DFieldFormationManager::NearestBase(goal);
    auto* runner = Instance::GetRunner(Instance::OFFENSE_MANAGER().GetRunnerAheadToBase(base));
    if (runner && runner->isForce()) PlantFeet(base, watch);
    auto side = DPlayerFunc::CalcDirection_Narrow_Side(goal - foot, player.isLeftHand(), watch - foot).dir;
    // The stop type is 100 plus the number of the side, so the motion matches both his way onto
    // the base and where the ball is.
    DActFunc::RunStop(player, start, stepsOntoBase + +side);
    Move();
    // He turns to the ball only when the move is over; until then the stepping motion accounts for
    // his facing.
    Turn(end, quickTurn, watch);
}

void FormationStaging::WaitNear(AniParam trigger) {
    // A run that still waits would fire after this trigger and set him off again on the spot.
    player.RemoveActAnimation(AniParam::Run);
    Trigger(start, trigger);
    Turn(start, easyTurn, WatchPoint());
}

void FormationStaging::WaitForThrow() {
    auto& receive = Plans::Receive();
    auto& plan = receive.Info;
    player.RemoveActAnimation(AniParam::Run);
    player.SetParameterBool(AniParam::TagNeed, plan.IsTagNeed);
    // Only the receiver himself gets the tag type; others who wait at a base get just the TagNeed
    // flag.
    if (receive.Player() == &player && plan.IsTagNeed) player.SetParameter(AniParam::TagType, +TagOnSide(plan.Dir));
    Trigger(start, AniParam::CatchWait);

    Vec3 watch = defense.BallPos();
    // By default he stays: the move below then begins and ends at his feet. Only a planned
    // receiver at a base where no tag is needed has goal changed, by PlantFeet, to a foot on the
    // bag.
    goal = foot;
    if (Plans::Needs(receive, player) && plan.ThrowPlayer) {
        watch = plan.ThrowPlayer->FootStepPos();
        if (IsBase(plan.TargetBase) && !plan.IsTagNeed) PlantFeet(plan.TargetBase, watch);
    }
    player.AddActMove(start, start + quickTurn, foot, goal);
    Turn(start, quickTurn, watch);
}

// Acts at once on model and stance instead of adding timed acts, so start plays no part here.
void FormationStaging::HoldRunner() {
    constexpr Vec3 opensUp{0, 0, 5};  // a left-hander has his glove on the other side
    player.model()->LookAt(Utility::MoundPos + (player.isLeftHand() ? opensUp : Vec3(0)));
    player.SetReady(Stance::HoldRunner, true);
}

// His follow-through slows down and runs into the reaction, which waits for the ball.
void FormationStaging::ReactAsPitcher() {
    using namespace PitcherMotion;
    constexpr float overShoulder = 135, blend = 0.2f;
    // Both values were worked out when the behaviour was built: the motion in parameter, and the
    // moment when the ball passes him in motionActivateTime.
    int motion = behaviour.parameter;
    float moment = behaviour.motionActivateTime;
    ClearPending();
    // Twice the foot less the goal is the goal mirrored through his feet, so he turns his back to
    // it. With feet at z 18 and a goal at z 40 he faces z -4.
    if (motion == DeepArmSide || motion == DeepArmSide2)
        DActFunc::Turn(player, moment, easyTurn, 2.0f * foot - goal, TurnKind::Throw);
    // The minus sign turns him away from the glove side, 135 degrees from the goal, and Beside
    // mirrors this for a left-hander.
    if (motion == DeepGloveSide || motion == DeepGloveSide2)
        Turn(moment, easyTurn, DActFunc::Beside(player, goal, -overShoulder));

    bool isRewound = player.GetParameterBool(AniParam::PRewind);
    // The follow-through drops to a quarter speed now and ramps down to 0.1, which it reaches 0.2
    // before the moment. With a moment of 1.0 that is at 0.8.
    player.SetParameterFloat(AniParam::PitchMotionSpeed, 0.25f);
    player.AddActParameter(moment - blend, AniParam::PitchMotionSpeed, 0.1f, true);
    // Until the moment the reaction only creeps; then its speed jumps to 1 without a ramp. After a
    // rewind the stance is taken at start and creeps faster; otherwise it comes in 0.2 before the
    // moment.
    player.SetParameterFloat(AniParam::LineDriveMotionSpeed, isRewound ? 0.25f : 0.05f);
    player.AddActParameter(moment, AniParam::LineDriveMotionSpeed, 1, false);
    TakeStance(isRewound ? start : moment - blend, motion);
}

// He is off with the crack of the bat, whenever this is played.
void FormationStaging::Hustle() {
    // The acts begin at 0, not at start: for this kind the start time says when he reaches the
    // ball, and the end time equals it. The lunge is set early enough for its motion to be done by
    // then.
    player.AddActMove(0, end, foot, goal);
    DActFunc::Run(player, 0, sprintAhead);
    Turn(0, DDefine::Run_Rotate_Duration, goal);
    LungeOrGiveUp(end - DDefine::Hustle_Motion_Time);
}

void FormationStaging::LungeOrGiveUp(float time) {
    constexpr float pullsUp = 1.5f;
    if (behaviour.parameter >= 0) return Trigger(time, AniParam::HitCatch);
    DActFunc::RunStop(player, time, giveUp);
    Turn(time + pullsUp, easyTurn, Plans::Catch().CatchPos());
}

void FormationStaging::ChaseBlooper() {
    constexpr int reachOverShoulder = 90009;
    Move();
    SetOff(DActFunc::FastRunType(player, goal), DDefine::Run_Rotate_Duration);
    // If he can't get near the landing spot he just eases up at the end of his run. Otherwise the
    // reach starts Hustle_Motion_Time before the end, so that it finishes as he arrives.
    if (behaviour.parameter != DFieldFormationBehaviour::reachesLanding) return DActFunc::RunStop(player, end, easeUp);
    player.AddActAnimation(end - DDefine::Hustle_Motion_Time, AniParam::HitCatch,
                           {AniParam::HitCatchType, reachOverShoulder});
}

void FormationStaging::ChaseLooseBall() {
    Plans::LooseBall().Setup_CatchMiss_Action(player, end, goal);
    player.State = DEFENSE_STATE_TYPE::LoseBallCatch;
    defense.TIME_EXPECT_MANAGER().ExpectTime_Simple(&player);
    // Invoke takes a delay, so the play clock is subtracted from start. The callback looks the
    // manager up again and captures nothing, because this staging object is gone by the time it
    // runs.
    DInvokeManager::Invoke(
        "OnThrowCatchMiss_Action", [] { Instance::DEFENSE_MANAGER().OnLoseBallCatch_Action(); },
        start - defense.CurTime);
}

void FormationStaging::EndCatch() {
    Trigger(start, AniParam::CatchEnd);
    // An infielder also turns to goal over one second; an outfielder only gets the trigger.
    if (player.isInfielder()) DActFunc::Turn(player, start, 1, goal, TurnKind::Throw);
}

// The motion carries him there; he only has to face it.
void FormationStaging::GoToDugout() {
    using enum DEFENSE_GO_DUGOUT_TYPE;
    player.RemoveStandAndTurn();
    ClearPending();
    // The pitcher has a gait of his own, and a type set on the player comes next. If it is unset,
    // one whose dugout is behind him takes the turning gait, and the rest walk or break into a run
    // with even chances.
    auto gait = player.DefenseRole() == ePP_P ? GoDugout_Pitcher : player.goDugoutType;
    if (gait == Unset) {
        auto side =
            DPlayerFunc::CalcDirection_Narrow_Side(player.forwardVector(), player.isLeftHand(), goal - foot).dir;
        gait = side == DEFENSE_DIRECTION::Back ? GoDugout_Turn
               : Chance::look().Chance(0.5f)   ? GoDugout_Walk
                                               : GoDugout_Walk_To_Run;
    }
    player.AddActAnimation(start, AniParam::GoDugOut, {AniParam::GoDugOutType, +gait});
    // The turn waits for the part of the motion that comes before it, so each gait has its own
    // delay: 1 for the run, 1.5 for the turn and 0.2 for the others.
    float delay = gait == GoDugout_Run ? 1 : gait == GoDugout_Turn ? 1.5f : 0.2f;
    Turn(start + delay,
         gait == GoDugout_Pitcher ? DDefine::InningEnd_Rotation_Time_P : DDefine::InningEnd_Rotation_Time, goal);
}
}  // namespace

void DActManager::FieldFormationAct(DFieldFormationBehaviour& behaviour) {
    // Without a model there is nothing to stage. The staging object lives only for this call, so
    // whatever has to last goes to the player or the behaviour.
    if (behaviour.Player->model()) FormationStaging(behaviour, dManager).Play();
}
}  // namespace Tavo::Mechanism

/*
 * Plans what one fielder does off the ball: from a kind of behaviour and a target it works out the
 * end position, the times and the motion parameter. The constructor does it all, handing the
 * harder kinds to a helper each, and the acts are later staged from the stored fields. Several
 * helpers read the shared ball, catch and loose-ball plans, so those have to be up to date before
 * a behaviour is built. The helpers also build on fields set before them, above all startTime and
 * endPos.
 */
#include "engine/fielders/formation/DFieldFormationBehaviour.h"

#include "engine/core/Chance.h"
#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/DPlayerFunc.h"
#include "engine/fielders/acts/DActFunc.h"
#include "engine/fielders/formation/DFieldFormationFunction.h"

namespace Tavo::Mechanism {
namespace {
// He reads the ball for a moment before he leaves.
bool StartsAfterReading(FIELD_FORMATION_BEHAVIOUR kind) {
    using enum FIELD_FORMATION_BEHAVIOUR;
    return kind == Look_Hit_Ball || kind == Dash_To_Ball || kind == Cover_To_Base || kind == Cover_Near_Base ||
           kind == Move_To_Relay || kind == Base_BackUp_1B || kind == Base_BackUp_HB || kind == Pitcher_1B_Cover_Try;
}

// Chooses by side, height and depth. For a right-hander a positive x is the glove side, for a
// left-hander the arm side. A fly is settled by the side alone, and short balls by depth first.
int PitcherReactionTo(Vec3 ball, bool isFly, bool isLeftHand) {
    using namespace PitcherMotion;
    constexpr float pastMound = 20;
    bool isArmSide = (ball.x > 0) == isLeftHand;
    if (isFly) return isArmSide ? FlyArmSide : FlyGloveSide;
    if (ball.z < 0) return BehindPlate;
    if (ball.z < pastMound) return isArmSide ? ShortArmSide : ShortGloveSide;
    // Drawn before the test for wide balls, so a wide ball uses up a draw too, although its form
    // is fixed.
    bool isSecondForm = Chance::field().Chance(0.5f);
    // Wide means farther to the side than out: x 30 with z 25 is wide, x 20 with z 25 is not.
    if (std::abs(ball.x) > ball.z) return isArmSide ? DeepArmSide : DeepGloveSide2;
    if (isArmSide) return isSecondForm ? DeepArmSide2 : DeepArmSide;
    return isSecondForm ? DeepGloveSide2 : DeepGloveSide;
}
}  // namespace

DFieldFormationBehaviour::DFieldFormationBehaviour(DPlayer& player, FIELD_FORMATION_BEHAVIOUR action, Vec3 targetPos,
                                                   float StartTime, int param)
    : actionType(action), Player(&player), startTime(StartTime), parameter(param) {
    using enum FIELD_FORMATION_BEHAVIOUR;
    namespace Function = DFieldFormationFunction;
    // Only a start of zero or less is replaced by the delay; a later start given by the caller
    // stands. The end times below build on the corrected value.
    if (startTime <= 0 && StartsAfterReading(action)) startTime = DDefine::Default_Base_Cover_Delay;
    Vec3 foot = player.FootStepPos(), target = Flat(targetPos);
    auto goes = [&](Vec3 end, float duration) {
        endPos = end;
        endTime = startTime + duration;
    };

    switch (action) {
        case Dash_To_Ball:
        case Cover_Near_Base:
        case Base_BackUp_1B:
        case Base_BackUp_HB:
        case Backup_OutField_Catch_Fail_Ball: RunTo(target); break;
        case Cover_To_Base: CoverBase(target); break;
        case Cover_To_Base_Full_Speed: goes(target, Function::Calc_SpeedBaseCover(foot, target)); break;
        case Approaching_Base: goes(target, DDefine::Approaching_Base_Time); break;
        case Jog_Near_Base:
        case Move_To_Defense_Position: goes(target, Function::Calc_WalkBaseCover(foot, target)); break;
        case Walk_Near_Base: goes(target, Function::Calc_Walk(foot, target)); break;
        case Base_Hold_Ready: goes(target, 0); break;
        case Avoid_Throw_Ball_Ready:
        case Avoid_Throw_Ball: goes(target, DDefine::Avoid_Throw_Ball_Time); break;
        case Move_To_Relay: MoveToRelay(target); break;
        case Pitcher_1B_Cover_Try: TryFirstBase(target); break;
        case Look_Hit_Ball_Pitcher: PickPitcherReaction(target); break;
        case Hustle_LineDrive_Pitcher: PickPitcherLunge(targetPos); break;
        case Hustle_To_Texas_Fly_Ball: ChaseBlooper(target); break;
        case Hustle_To_Ball:
            // Here startTime is when he gets to the ball, so the end equals it. endPos has to be
            // set before the motion is picked, which measures from it.
            goes(target, 0);
            PickHustleMotion(target, startTime);
            break;
        case Hustle_To_Ball_Action:
            endPos = target;
            // He lunges from where he stands, so the ball is looked up at the end of the lunge.
            // The behaviour then lasts 3 with a lunge and 2 without.
            PickHustleMotion(foot, startTime + DDefine::Hustle_Motion_Time);
            endTime = startTime + (parameter == noMotion ? 2 : 3);
            break;
        case Stop_Dash_To_Ball:
        case Go_Dugout:
        case Hit_Catch_End_Act:
        case Throw_Catch_End_Act:
        case Tag_End_Act:
        case LoseBall_Catch_End_Act:
        case LoseBall_CatchAct: endPos = target; break;
        default: break;
    }
}

bool DFieldFormationBehaviour::IsEndAct() const {
    using enum FIELD_FORMATION_BEHAVIOUR;
    // A range test, so the end kinds have to stay together in the enum.
    return actionType >= Hit_Catch_End_Act && actionType <= LoseBall_Catch_End_Act;
}

bool DFieldFormationBehaviour::IsHustle() const {
    using enum FIELD_FORMATION_BEHAVIOUR;
    return actionType == Hustle_To_Ball || actionType == Hustle_To_Ball_Action ||
           actionType == Hustle_To_Texas_Fly_Ball;
}

EventFormationBehav DFieldFormationBehaviour::ToEvent() const {
    // Role and kind are narrowed to one byte each, and the height of the end position is left out.
    return {uint8_t(Player->DefenseRole()), uint8_t(actionType), startTime, endTime, endPos.x, endPos.z};
}

void DFieldFormationBehaviour::RunTo(Vec3 target) {
    endPos = target;
    endTime = startTime + DFieldFormationFunction::Calc_SafeZoneSpeed(Player->FootStepPos(), target, *Player);
}

// The last step onto the base is a behaviour of its own.
void DFieldFormationBehaviour::CoverBase(Vec3 base) {
    constexpr float lastStep = 1;
    Vec3 foot = Player->FootStepPos();
    // From a distance of 10 he runs 9. Within one step of the base he stays where he is, which
    // keeps the shortened path from pointing backwards.
    RunTo(glm::distance(foot, base) <= lastStep ? foot : Utility::ExtendVector(foot, base, -lastStep));
}

void DFieldFormationBehaviour::MoveToRelay(Vec3 target) {
    auto relayFor = [&](const auto& plan) {
        return DFieldFormationFunction::CalcRelayPos(*Player, startTime, plan.Time(), plan.CatchPos());
    };
    // A loose ball comes before a planned catch, since it is the later event; without either he
    // goes to the plain target. The end time depends on the spot chosen here.
    if (Plans::LooseBall().SetupDone)
        endPos = relayFor(Plans::LooseBall());
    else
        endPos = Plans::Catch().SetupDone ? relayFor(Plans::Catch()) : target;
    endTime = startTime + glm::distance(Player->FootStepPos(), endPos) / DDefine::Base_Cover_Speed_Slow;
}

void DFieldFormationBehaviour::TryFirstBase(Vec3 target) {
    constexpr float duration = 2;
    endTime = startTime + duration;
    // The time is fixed and the distance follows from it: at an average speed of 6 he has 12 to
    // cover in the 2 seconds.
    endPos = Utility::GetAwayPosition(Player->FootStepPos(), target, Player->Safe_Speed_By_Time(duration) * duration);
}

// He turns after the ball as it passes him. Any other parameter than the two requests is a motion chosen before.
void DFieldFormationBehaviour::PickPitcherReaction(Vec3 target) {
    using namespace PitcherMotion;
    constexpr float toMound = 18, halfwayToMound = 8, steep = 45, latestLookUp = 0.8f, lead = 0.1f;
    endPos = target;
    if (parameter == lookAtGrounder || parameter == lookAtFly)
        parameter = PitcherReactionTo(target, parameter == lookAtFly, Player->isLeftHand());

    bool isShort = parameter == ShortArmSide || parameter == ShortGloveSide || parameter == BehindPlate;
    bool isFly = parameter == FlyArmSide || parameter == FlyGloveSide;
    // The moment is when the ball has gone 8 for a short ball and 18 for the others.
    float passes = Plans::Ball().Calc_Distance_Time(isShort ? halfwayToMound : toMound);
    // A steeply hit ball goes up rather than past him, so he looks up by the top of its arc, and
    // at 0.8 at the latest.
    if (auto* arc = Plans::FirstArc(); arc && !isShort && Instance::INFO_CONTAINER().LHValue > steep)
        passes = std::min({passes, arc->Max_Height_Time, latestLookUp});
    // He begins 0.1 ahead of the ball but not before his start. Passing at 0.5 gives 0.4, and an
    // end of 2.9 for a short ball, 4.4 for a fly and 5.4 otherwise.
    motionActivateTime = std::max(startTime, passes - lead);
    endTime = motionActivateTime + (isShort ? 2.5f : isFly ? 4 : 5);
}

void DFieldFormationBehaviour::PickPitcherLunge(Vec3 ball) {
    using namespace PitcherMotion;
    constexpr float beforeMound = 16, duration = 3, wide = 0.5f;
    endPos = Flat(ball);
    motionActivateTime = std::max(startTime, Plans::Ball().Calc_Distance_Time(beforeMound));
    endTime = motionActivateTime + duration;
    // A motion given by the caller is kept; only the position and the times are worked out for it.
    if (parameter >= 0) return;

    Vec3 offset = ball - Player->FootStepPosY();
    // Height is turned into centimetres to match the limits below, and x is flipped for a
    // left-hander so that positive means toward the glove.
    float centimetres = offset.y * 100, toGlove = Player->isLeftHand() ? -offset.x : offset.x;
    if (centimetres > DDefine::Waist_Height_Catch_Height)
        parameter = Chance::field().Chance(0.5f) ? LungeHigh : LungeHigh2;
    else if (centimetres > DDefine::Low_Catch_Height)
        parameter = toGlove > wide ? LungeGloveSide : toGlove > 0 ? LungeMiddle : LungeArmSide;
    else
        parameter = toGlove > wide ? LungeLowGloveSide : toGlove < -wide ? LungeLowArmSide : LungeLowMiddle;
}

// He lunges from there, unless the ball is hopeless or he would get in the way of the one who fields it.
void DFieldFormationBehaviour::PickHustleMotion(Vec3 from, float ballTime) {
    auto& plan = Plans::Catch();
    Vec3 ball = Plans::Ball().GetPosition(ballTime), foot = Player->FootStepPos();
    bool isHopeless =
        ball.y > DDefine::Hustle_Ball_Height_Max || FlatDistance(endPos, ball) > DDefine::Hustle_Ball_Distance_Giveup;
    // He also stays out of it when the catcher's motion starts earlier than one second after his
    // own lunge would.
    bool isInTheWay = glm::distance(from, plan.CatchPos()) < DDefine::Hustle_Catcher_Dist ||
                      (plan.SetupDone && Plans::CatchMotionStart() < ballTime - DDefine::Hustle_Motion_Time + 1);
    // Set before the early return, so that giving up leaves a clear mark for the staging.
    parameter = noMotion;
    if (isHopeless || isInTheWay) return;

    auto side = DPlayerFunc::CalcDirection_WideSide(Unit(-foot), Player->isLeftHand(), endPos - foot).dir;
    parameter = DActFunc::GetHustleCatchParameter(ball.y * 100, FlatDistance(ball, from), side);
    // Goes to the animator now, because the staging later fires only the trigger.
    Player->SetParameter(AniParam::HitCatchType, parameter);
}

// He runs from the crack of the bat until the ball is about to be caught or lands.
void DFieldFormationBehaviour::ChaseBlooper(Vec3 target) {
    constexpr float beforeCatch = 0.4f, nearLanding = 5;
    auto* arc = Plans::FirstArc();
    // The start time passed in is really the latest end, so it is saved before startTime becomes
    // 0. With 3.5 passed in, a catch at 3.2 and a landing at 3.0, he runs until 2.8.
    endTime = std::max(startTime, 0.0f);
    startTime = 0;
    if (Plans::Catch().SetupDone) endTime = std::min(endTime, Plans::Catch().Time() - beforeCatch);
    if (arc) endTime = std::min(endTime, arc->ImpactTime);

    // How far he gets in that time, capped for an infielder's longest chase.
    float reach = Player->Tough_Speed_By_Time(endTime) * endTime, limit = DDefine::Infielder_Texas_Hustle_Max_Dist;
    endPos = Utility::GetAwayPosition(Player->FootStepPos(), target, std::min(reach, limit));
    // With the distance cut, the old end time would make him too slow, so it is worked out again
    // for the nearer spot.
    if (reach > limit) endTime = Player->Catch_Reach_Time(endPos, HIT_CATCH_SPEED_TYPE::ToughSpeed);
    // Only this mark makes the staging add the reach over the shoulder; without it he eases up.
    if (arc && FlatDistance(endPos, arc->ImpactPos) < nearLanding) parameter = reachesLanding;
}
}  // namespace Tavo::Mechanism

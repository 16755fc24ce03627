/*
 * Takes the match's events and hands each to the offense, the defense or the umpires. Each side
 * has one switch, and the managers behind it are looked up anew at every call. An event can carry
 * a number whose meaning depends on the event: a role, a base, a flag or a batting order. Several
 * cases make more than one call, and there the order counts. The control types set here also
 * decide which rulings the callback manager treats as a replay.
 */
#include "engine/core/EventManager.h"

#include "engine/actors/Actor.h"
#include "engine/actors/AdditionalObjectManager.h"
#include "engine/actors/AniParamFunc.h"
#include "engine/ball/BallManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DefenseManager.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/umpires/JudgeManager.h"

namespace Tavo::Mechanism {
namespace {
void SendRunnersOnHit(OffenseManager& offense, InfoContainer& info) {
    // The first decision is made from the catch type held so far and stored before the runners are
    // told of the hit.
    info.SetHitBallCatchType(info.hitBallCatchType, AIFunc::Hit_Catch_Type_First_Decision(info.hitBallCatchType));
    // Writes the flag as it stands, so a ball that is no hit also clears it for these two.
    for (auto role : {ePP_P, ePP_C}) AniParamFunc::SetParameterBool(role, AniParam::bHit, info.isHit);
    offense.OnHitRunnerState(info.isFoul);
    if (info.hitResult == HitResult::Homerun) AIFunc::OnHitHomerun();
    offense.RunnerRecord();
}

// Switches the fielders off without resetting them; ResetTheField puts them back in place but
// doesn't switch them on.
void ClearTheField() {
    Instance::ADDITIONAL_OBJECT_MANAGER().Flush();
    for (auto role : fielderRoles) Instance::SetActorActive(role, false);
}

void ResetTheField(DefenseManager& defense) {
    Instance::ADDITIONAL_OBJECT_MANAGER().Flush();
    for (auto role : fielderRoles) {
        Actor* fielder = Instance::GetActor(role);
        // A role may have no body on the field. The others must still be reset.
        if (!fielder) continue;
        fielder->Reset();
        Utility::ResetPosition(fielder);
    }
    defense.Reset();
}

void LetPitcherReact(DFieldFormationManager& formation, const InfoContainer& info) {
    formation.OnEvent(FIELD_FORMATION_EVENT::Batter_Hit_Pitcher_Reaction);
    // With outCount at 2 a BuntOut brings the reaction and then the end of the inning; with
    // outCount at 1, only the reaction.
    if (info.outCount >= 2 && info.hitResult == HitResult::BuntOut)
        formation.OnEvent(FIELD_FORMATION_EVENT::Inning_End);
}

// Only one flag counts for each side: isAuto for one's own, isAI for the other. A side that is
// neither mine nor AI gives None.
MControlType WhoDecides(EventManager::Control side) {
    if (side.isMine) return side.isAuto ? MControlType::AI : MControlType::Player;
    return side.isAI ? MControlType::AI : MControlType::None;
}
}  // namespace

void EventManager::OnEvent_Offense(OFFENSE_EVENT_TYPE eventType, int param) {
    using enum OFFENSE_EVENT_TYPE;
    OffenseManager& offense = Instance::OFFENSE_MANAGER();
    InfoContainer& info = Instance::INFO_CONTAINER();
    // Read before the event is handled, so the cases below judge by the state the event found.
    const bool isPitchLoose = info.hitBallCatchType == HITBALL_CATCH_TYPE::WildPitch;
    switch (eventType) {
        case FixedStep: return offense.OUpdate();
        case Reset: return offense.Reset(param != 0);
        case EnterPitchAndSteal:
            AIFunc::OnEnterPitchAndSteal();
            // Stored after the call above, which therefore still finds the previous batter's
            // order.
            info.LastBatterOrder = param;
            return;
        case CalcRunnerLead:
            for (auto base : {MBaseType::Base1, MBaseType::Base2, MBaseType::Base3}) AIFunc::SetAILeadPosition(base);
            return;
        case PitcherThrowMotionStart: return AIFunc::OnPitcherThrowMotionStart(param == 1);
        case EnterThrow: AIFunc::SetBatterHitStep(batter_hitstep::ready); return AIFunc::FakeStealAction();
        case BatterWait: return AIFunc::SetBatterHitStep(batter_hitstep::wait);
        case PressBunt: return offense.OnBunt(true);
        case ReleaseBunt: return offense.OnBunt(false);
        case BatterHitCancel:
            // During a steal or after a wild pitch the batter's step is left alone, since other
            // events steer him then.
            if (!info.IsStealState() && !isPitchLoose) AIFunc::SetBatterHitStep(batter_hitstep::cancel);
            return;
        case WildPitch: offense.OnWildPitchRunnerState(); return AIFunc::SetBatterOnWildPitch();
        case NotOut: offense.OnNotOutRunnerState(); return AIFunc::SetBatterNotOut();
        case BaseOnBalls: return AIFunc::OnBaseOnBalls();
        case HitByPitch: return AIFunc::OnHitByPitch();
        case ThrowEnd:
            // Has to come before OnThrowEnd, and only for a steal on a pitch that was not loose.
            if (!isPitchLoose && info.IsStealState()) AIFunc::SetBatterOnHomeSteal();
            return AIFunc::OnThrowEnd();
        case BatterHit: return AIFunc::SetBatterHitStep(batter_hitstep::hit);
        case Hit: return SendRunnersOnHit(offense, info);
        case HitRewind: return offense.OnRewind();
        case ChangeBatter2Runner: return AIFunc::SwitchBatterToRunnerParts();
        case OnBaseOut:
        case OnFlyOut:
            // Here the number is a role. Without a runner in that role the event is dropped. The
            // flag tells a caught fly from an out at a base.
            if (auto runner = offense.GetRunner(E_PLAYER_POSITION(param))) offense.OnOut(runner, eventType == OnFlyOut);
            return;
        case OnBaseSafe:
            // Takes back an out that was set on this runner before; it moves nobody.
            if (auto runner = offense.GetRunner(E_PLAYER_POSITION(param))) runner->SetOut(false);
            return;
        case HomeRun: return AIFunc::OnHomerun();
        case GroundDouble: return AIFunc::OnGroundDouble();
        case ClearRunner: return offense.ClearRunner(param == 1);
        case TurnEnd:
            if (param != 1) AIFunc::OnTurnEnd();  // 1: the game is over, and everybody stays where he is
            return;
        case ChangeInning: AIFunc::ReactiveCapAndHelmet(); return AIFunc::OnDugOutMove(true);
        default: return;
    }
}

void EventManager::OnEvent_Defense(DEFENSE_EVENT_TYPE eventType, int param) {
    using enum DEFENSE_EVENT_TYPE;
    DefenseManager& defense = Instance::DEFENSE_MANAGER();
    // Cast for every event, but meaningful only for those that name a base. Elsewhere the same
    // number is a flag or a plain value and is read from param.
    const auto base = MBaseType(param);
    switch (eventType) {
        case FixedStep: return defense.DUpdate();
        case Setup:
            // Setting up the defense also initializes the umpires, before any fielder is set up.
            Instance::JUDGE_MANAGER().Initialize();
            Instance::ADDITIONAL_OBJECT_MANAGER().Flush();
            return defense.SetupDefensePlayer();
        case Clear: return ClearTheField();
        case Reset: return ResetTheField(defense);
        case SetFormation: return defense.SetFormationShift(Instance::INFO_CONTAINER().formationID, false);
        case Catcher_Camera_Parts_Set:
            if (Actor* catcher = Instance::GetActor(ePP_C)) catcher->ExceptActiveParts_Camera(param == 1);
            return;
        case PitcherThrowWait: return defense.OnEnterThrowWait(false);
        case Ready2Hit: return defense.OnEnterThrowWait(true);
        case HoldBase:
            defense.OnHold_Event();
            // The hold itself always happens; a throw follows only for first to third base. Home
            // or None gives a hold without a throw.
            if (base >= MBaseType::Base1 && base <= MBaseType::Base3) defense.OnHold_Throw(base);
            return;
        case PitcherThrowMotionStart: return defense.OnEnterThrowStart(parameterVector);
        case PitcherThrowEnd:
            // The catcher gets the ball only if it still counts as a pitch. Once it has become
            // another type, this event must not pull it into his glove.
            if (Instance::BALL_MANAGER().ballType == BallType::PitchBall)
                defense.AttachBall(ePP_C, BallAttachType::Glove);
            return;
        case RunnerSteal: return defense.OnSteal();
        case Pitching_Catcher_Catch_Ready: return defense.OnCatcherCatchSetup();
        case Pitching_Catcher_Return: return defense.OnCatcherReturnBall(param);
        case StrikeOut: return defense.OnStrikeOut();
        case WildPitch: return defense.OnWildPitch();
        case NotOut_Blocked: return defense.OnNotOut_Blocked();
        case NotOut_WildPitch: return defense.OnNotOut_WildPitch();
        case Hit: return defense.OnHit();
        case Hit_Defense_Setup:
            defense.OnHitDefenseSetup();
            // Without a rewind nobody else needs to send HitRewind, so it follows at once, after
            // the setup it builds on.
            if (Utility::IsNoRewind()) OnEvent_Defense(HitRewind);
            return;
        case HitRewind: return defense.OnRewind(DEFENSE_REWIND_TIMING::Timing_Ball_Hit);
        case Hit_Pitcher_Reaction:
            return LetPitcherReact(defense.FIELD_FORMATION_MANAGER(), Instance::INFO_CONTAINER());
        case RunnerRun: return defense.OnRunnerRun(base);
        case RunnerArrive: return defense.OnRunnerArrive(base);
        case HomeRun: return defense.OnHomeRun();
        case DefenseBase:
            // The range follows the order of the enum, so it takes in home and the relay as well,
            // unlike HoldBase.
            if (base >= MBaseType::Base1 && base <= MBaseType::Relay) defense.OnBaseButton(base);
            return;
        default: return;
    }
}

// The base matters only to HoldBase, Steal and BaseJudgement, and isOut only to the last; other
// events ignore both.
void EventManager::OnEvent_Judgement(JUDGE_EVENT_TYPE eventType, MBaseType base, bool isOut) {
    using enum JUDGE_EVENT_TYPE;
    JudgeManager& judges = Instance::JUDGE_MANAGER();
    switch (eventType) {
        case FixedStep: return judges.FixedUpdate();
        case Setup: return judges.SetupPosition();
        // Resetting alone would leave the umpires without their places, so the positions are set
        // up again afterwards.
        case Reset: judges.Reset(); return judges.SetupPosition();
        case PitcherThrowWait: return judges.OnEnterThrowEnd();
        case WildPitch: return judges.OnWildPitch();
        case Hit: return judges.OnHit();
        case HitRewind: return judges.OnHit_Rewind();
        case HoldBase: return judges.OnHold(base);
        case Steal: return judges.OnSteal(base);
        case HomeRun:
        case TurnResult: return judges.OnTurnResult();
        case BaseJudgement: return judges.OnBaseJudgement(base, isOut);
        case InningEnd: return judges.OnInningEnd();
        case DeActive: return judges.SetAllActive(false);
    }
}

// Translates a runner into the base he is heading for and passes that on. Without a runner, or
// with a target such as None or DugOut, nothing is judged.
void EventManager::OnEvent_Judgement(JUDGE_EVENT_TYPE eventType, E_PLAYER_POSITION role, bool isOut) {
    const RunnerAI* runner = Instance::GetRunner(role);
    if (runner && runner->targetBase >= MBaseType::Base1 && runner->targetBase <= MBaseType::BaseH)
        OnEvent_Judgement(eventType, runner->targetBase, isOut);
}

// Both sides are settled together. In a duel, a person's own side becomes Player and the other
// None; with isAuto set, his own becomes AI.
void EventManager::OnSetup_ControlType(Control defense, Control offense) {
    Instance::INFO_CONTAINER().DefenseControlType = WhoDecides(defense);
    Instance::INFO_CONTAINER().OffenseControlType = WhoDecides(offense);
}

// Names no fielder, unlike the end of a pitch, which names the catcher and his glove.
void EventManager::OnAttachBall2Hand() { Instance::DEFENSE_MANAGER().AttachBall(ePP_NONE, BallAttachType::Hand); }
}  // namespace Tavo::Mechanism

// The plays without a throw: he tags the runner, or carries the ball to the base.
#include "engine/core/CallBackManager.h"
#include "engine/core/DInvokeManager.h"
#include "engine/defense/Plans.h"
#include "engine/defense/bases/DCatchIdleManager.h"
#include "engine/defense/throwing/DThrowTables.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/acts/DActManager.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism {
namespace {
void SendTag(const DTagInfo& plan, BASE_TAG_TYPE phase) {
    Instance::CALLBACK_MANAGER().sender().OnSend_N_MATCH_TAG(plan, phase);
}

// The keys must match those given to CallAt below, or a call left from an earlier tag would act on
// the new plan.
void DropTagCalls() {
    for (auto key : {"OnReadyTag", "OnTagAction", "OnBaseTag"}) DInvokeManager::RemoveInvoke(key);
}
}  // namespace

// Starts a tag and the timed chain behind it: OnReadyTag, OnTagAction, OnBaseTag. They all read
// the shared tag->Info, so calls still waiting are dropped first, even if Setup then refuses.
bool DefenseManager::BaseTagDefense(const DBaseDefenseTimeInfo& play) {
    DropTagCalls();
    if (!tag->Setup(play)) return false;
    auto& plan = tag->Info;
    // Set before SetDetail, whose table rows compare heights in centimetres: a ball at 1.2 becomes
    // 120.
    plan.Height = Instance::BALL_MANAGER().GetBallPos().y * 100;
    tag->SetDetail();
    formation->RemoveReserveCatchEndBehaviour(plan.Player);
    formation->RemoveReserveFormationBehaviour(plan.Player, CurTime, false);
    SendTag(plan, BASE_TAG_TYPE::Base_Tag_Cast);
    act->TagCastAct(plan);
    CallAt(CurTime + plan.motion().MotionTime, "OnReadyTag", &DefenseManager::OnReadyTag);
    AIFunc::SetRunnerMotionOnThrow(plan.Base);
    return true;
}

// With time in hand he waits, and swipes as the runner comes within reach.
void DefenseManager::OnReadyTag() {
    // The tag may have been finished or called off since this call was scheduled.
    if (!tag->isRunning()) return;
    auto& plan = tag->Info;
    plan.Time = CurTime;
    // A motion that includes the swipe leaves nothing to wait for.
    if (plan.motion().IncludeActionMotion) return OnTagAction();
    float runTime = Utility::CalcDistance_ReachTime(plan.TargetRunner->GetFootStepPos(), Utility::GetBasePos(plan.Base),
                                                    AIFunc::CalcRunnerSpeed(plan.TargetRunner));
    // The swipe has to start early enough to land as he arrives. With 1.0 s left to run, a
    // DelayTime of 0.3 and, say, 0.1 for the hand, he waits 0.6 s. At zero or less he is late and
    // swipes at once.
    float wait = runTime - plan.motion().DelayTime - DDefine::Tag_Hand_Reach_Time;
    plan.TagOut = wait > 0;
    if (!plan.TagOut) return OnTagAction();
    plan.Time += wait;
    CallAt(plan.Time, "OnTagAction", &DefenseManager::OnTagAction);
}

void DefenseManager::OnTagAction() {
    act->TagAct(tag->Info);
    // The tag counts only when the swipe has had its DelayTime, not when it starts.
    CallAt(CurTime + tag->Info.motion().DelayTime, "OnBaseTag", &DefenseManager::OnBaseTag);
}

void DefenseManager::OnBaseTag() {
    constexpr float getsUp = 0.6f;
    if (!IsMyClientControl() || !tag->isRunning()) return;
    // A copy, so the steps below keep this play even if one of them resets the shared plan.
    const DTagInfo plan = tag->Info;
    tag->PlayDone = true;
    SendTag(plan, BASE_TAG_TYPE::Base_Tag_Action);
    // A runner who had already reached the base isn't reported to the judge.
    if (IsBase(plan.Base) && !plan.RunnerAlreadyReach)
        Instance::CALLBACK_MANAGER().OnJudgeReport(AI_REPORT::eAR_DEFENDER_BASE_TAG, plan.TargetRunner->playerRole(),
                                                   plan.Base);
    // Read after the report, so that an out counted there ends the inning here, before the ball is
    // handed on.
    if (Instance::INFO_CONTAINER().outCount > 2) return formation->OnEvent(FIELD_FORMATION_EVENT::Inning_End);
    SetBallHavePlayer(plan.Player->DefenseRole());
    KeepBall();
    act->OnTagEndAct(*plan.Player);
    catchIdle->Setup(plan.Player, DDefine::Idle_Check_Time_After_Tag);
    // He gets at least 0.6 s to stand up, and longer if the throw's delay lasts longer: at 10.0, a
    // DelayEndTime of 10.2 gives 10.6, and one of 11.0 gives 11.0.
    if (throwCatch->Info.IsHold && Utility::IsEnableTurnEnd(true))
        Play_Rounding(plan.Player, std::max(CurTime + getsUp, throwing->Info.DelayEndTime));  // back to the pitcher
}

// The waiting calls are dropped on any client, but only the one in control announces the end and
// changes the state of the play.
void DefenseManager::CancelTag() {
    DropTagCalls();
    if (!IsMyClientControl()) return;
    SendTag(tag->Info, BASE_TAG_TYPE::Base_Tag_Cancel);
    tag->PlayDone = true;
    DPlayer* tagger = tag->Player();
    if (!tagger) return;
    SetBallHavePlayer(tagger->DefenseRole());
    BreakOffTag(*tagger);
}

void DefenseManager::BreakOffTag(DPlayer& tagger) {
    tagger.State = DEFENSE_STATE_TYPE::HaveBall;
    // Ends his catch delay now, so that he needn't sit out the rest of it.
    tagger.CatchDelayEndTime = CurTime;
    tagger.SetParameter(AniParam::CatchEndType, +DEFENSE_CATCH_END_TYPE::STANDUP_END);
    formation->OnEventPlayer(FIELD_FORMATION_EVENT::Tag_End_Act, &tagger);
}

// Carries out the plan in runToBase. A tag still running is called off first, since its timed
// calls would otherwise go on during the run.
void DefenseManager::RunToBase_Action() {
    constexpr float afterCall = 0.05f;
    if (!runToBase->SetupDone) return;
    if (tag->isRunning()) CancelTag();
    auto& plan = runToBase->Info;
    formation->RemoveReserveFormationBehaviour(plan.Player, CurTime, false);
    act->RunToBaseAct(plan);
    CallAt(plan.Time, "OnBaseReach", &DefenseManager::OnBaseReach);
    // The next play follows 0.05 s after the arrival, so that the judge has the report first: a
    // run ending at 12.0 is reported then, and play goes on at 12.05.
    CallAt(plan.Time + afterCall, "OnBaseReachNextDefense", &DefenseManager::OnBaseReachNextDefense);
    AIFunc::SetRunnerMotionOnThrow(plan.Base);
}

void DefenseManager::OnBaseReach() {
    if (!runToBase->SetupDone) return;
    DPlayer& carrier = *runToBase->Player();
    FirstDefenseAfterCatchDone = true;
    if (IsBase(runToBase->Base()))
        Instance::CALLBACK_MANAGER().OnJudgeReport(AI_REPORT::eAR_DEFENDER_BASE_CATCH, carrier.DefenseRole(),
                                                   runToBase->Base());
    // He holds the ball from here on, and the plan counts as done, though its data stays readable
    // for OnBaseReachNextDefense.
    carrier.State = DEFENSE_STATE_TYPE::HaveBall;
    runToBase->PlayDone = true;
}

// Uses the player and base of a plan that is already done, so runToBase mustn't be reset between
// the arrival and this call.
void DefenseManager::OnBaseReachNextDefense() {
    if (Instance::INFO_CONTAINER().outCount > 2)
        formation->OnEvent(FIELD_FORMATION_EVENT::Inning_End);
    else
        formation->OnEventPlayer(FIELD_FORMATION_EVENT::Throw_Catch_End_Act, runToBase->Player(), runToBase->Base());
    BaseDefense(MBaseType::None, runToBase->Base());
}
}  // namespace Tavo::Mechanism

// What the holder does with the ball: throw it, carry it, tag, or keep it.
#include "engine/core/CallBackManager.h"
#include "engine/core/DInvokeManager.h"
#include "engine/defense/Plans.h"
#include "engine/defense/bases/DCatchIdleManager.h"
#include "engine/defense/bases/DErrorJudgeManager.h"
#include "engine/defense/bases/DUserControlManager.h"
#include "engine/defense/throwing/DTimeExpectManager.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism {
// Chooses and starts the holder's next play. UserControl is the base that was asked for, or None
// when nobody asked. Expected times are worked out on every client that gets past IsPlayDone, but
// only the one in control goes on to choose. The checks are in order of weight: a close tag at
// home, then whether a play may start at all, then the last extra throw, and only then the free
// choice.
void DefenseManager::BaseDefense(MBaseType UserControl, MBaseType arriveBase, bool fromThrowCatch) {
    using State = DEFENSE_STATE_TYPE;
    if (!IsPlayDone(true, UserControl)) return;
    if (UserControl == MBaseType::None) StartBasePlay();
    timeExpect->ExpectTime_Simple(holder());
    if (!IsMyClientControl()) return;
    // Comes before MayStartPlay, so that a close play at home isn't refused because the turn could
    // end. If the tag can't be made, the normal checks follow.
    if (fromThrowCatch && throwCatch->Info.IsBangBangPlay())
        if (auto& home = timeExpect->GetExpectDefense(MBaseType::BaseH);
            home.Type == State::Tag && BaseTagDefense(home))
            return;
    if (!MayStartPlay(UserControl, fromThrowCatch)) return;
    // The extra throw is limited to an infielder throwing straight to a base. Any other request
    // ends here without a play.
    if (EndSituationOneMoreThrow && UserControl != MBaseType::None) {
        auto& play = timeExpect->GetExpectDefense(UserControl);
        if (play.Type == State::Throw && UserControl != MBaseType::Relay && play.Player->isInfielder())
            Play_Throw(play);
        return;
    }

    // A tag is made unasked, also for a user. All else waits for his button.
    auto* play = timeExpect->SelectBestDefense_Situation(IsPlayerControl(), arriveBase, false);
    if (play && play->Type == State::Tag) {
        // A tag that can't be made leaves no play, so he keeps the ball unless a base is named
        // below.
        if (BaseTagDefense(*play)) return;
        play = nullptr;
    }
    if (IsPlayerControl() && UserControl == MBaseType::None) {
        // A base ordered earlier is taken out as it is read, so it serves for one play only.
        UserControl = std::exchange(userControl->ReservedBase, MBaseType::None);
        if (UserControl == MBaseType::None) return KeepBall();
    }
    // An infielder needs no relay man, so the order is ignored.
    if (UserControl == MBaseType::Relay && Utility::IsInFielder(BallHavePlayer)) return;
    if (UserControl != MBaseType::None) play = &timeExpect->GetExpectDefense(UserControl);
    // The relay man throws on to the base that was ordered.
    if (IsPlayerControl() && play && play->Type == State::ThrowToRelay) userControl->ReservedBase = UserControl;
    PlayChoice(play);
}

// From now on others stand in for those whom the ball has taken from their bases.
void DefenseManager::StartBasePlay() {
    // Read before the event, since the flag may be set by it. Only the first call announces the
    // runners already under way; later ones reach the formation through OnRunnerRun as they start.
    const bool isFirst = !formation->IsAdditionalDefenseSituation;
    formation->OnEvent(FIELD_FORMATION_EVENT::BaseDefenseFunction);
    if (!isFirst) return;
    for (auto base : {MBaseType::Base2, MBaseType::Base3, MBaseType::BaseH}) OnRunnerRun(base);
}

// Once the turn could end, only a user who asks gets one more throw; it may replace one around the horn.
bool DefenseManager::MayStartPlay(MBaseType UserControl, bool fromThrowCatch) {
    bool isAsked = UserControl != MBaseType::None, owesTag = fromThrowCatch && throwCatch->Info.IsHold;
    // Also changes state: when the turn could end, a request sets EndSituationOneMoreThrow, and
    // later calls then pass this block. A catch with IsHold is let through, as its tag is still to
    // be made.
    if (FirstDefenseAfterCatchDone && !EndSituationOneMoreThrow && !owesTag && Utility::IsEnableTurnEnd(false)) {
        if (!isAsked) return false;
        EndSituationOneMoreThrow = true;
    }
    if (Instance::INFO_CONTAINER().outCount > 2 || throwing->isRunning() || runToBase->isRunning()) return false;
    // A throw around the horn gives way only while its OnThrowBallStart is still pending, which
    // means before the ball is on its way.
    return !throwCatch->Info.IsRounding ||
           (EndSituationOneMoreThrow && isAsked && DInvokeManager::IsInvoking("OnThrowBallStart"));
}

void DefenseManager::KeepBall() {
    if (holder()) holder()->State = DEFENSE_STATE_TYPE::HaveBall;
}

void DefenseManager::PlayChoice(DBaseDefenseTimeInfo* play) {
    using State = DEFENSE_STATE_TYPE;
    if (!play) {
        KeepBall();
        // A delay of 0 starts the watch on the runners now, and Update later tells when to think
        // again.
        catchIdle->Setup(holder(), 0);
    } else if (play->Type == State::Throw || play->Type == State::ThrowToRelay) {
        Play_Throw(*play);
    } else if (play->Type == State::RunToBase) {
        // Setup fills in the plan that the action carries out and that is sent at the end, so it
        // must come first.
        runToBase->Setup(*play);
        RunToBase_Action();
        formation->OnEvent(FIELD_FORMATION_EVENT::Defender_Run_To_Base);
        Instance::CALLBACK_MANAGER().sender().OnSend_N_MATCH_DEFENDER_RUN_TO_BASE(runToBase->Info);
    }
}

// Lets a quick throw go before the catch motion is over. It takes only a Throw whose CancelDelay
// is set; anything else waits for the normal end of the catch.
void DefenseManager::BaseDefenseBeforeCatchDelay() {
    timeExpect->ExpectTime_Simple(holder());
    if (!IsMyClientControl() || !MayStartPlay(MBaseType::None, false)) return;
    auto* play = timeExpect->SelectBestDefense_Situation(IsPlayerControl(), MBaseType::None, false);
    // For a user the base he has reserved decides, not the best play.
    if (IsPlayerControl()) play = &timeExpect->GetExpectDefense(userControl->ReservedBase);
    if (!play || play->Type != DEFENSE_STATE_TYPE::Throw || !play->CancelDelay) return;
    userControl->Reset();
    // The catch is closed by hand here. Were OnHitCatchEnd left pending, it would still come
    // during the throw.
    hitCatch->PlayDone = true;
    DInvokeManager::RemoveInvoke("OnHitCatchEnd");
    Play_Throw(*play);
}

void DefenseManager::OnBaseButton(MBaseType Base) {
    if (userControl->OnBaseButton(Base)) BaseDefense(Base);
}

// Somebody means to reach that base, and perhaps has others to round before.
void DefenseManager::OnRunnerRun(MBaseType targetBase) {
    errorJudge->OnRunnerGoesOn();
    // Relies on the order of the bases. A runner with currentBase Base1 and reserveBase Base3 is
    // coming for Base2 and Base3, but not for BaseH. Stealing runners are left out.
    auto isComing = [&](const RunnerAI* runner) {
        return runner->isAlive() && !runner->isSteal() && runner->currentBase < targetBase &&
               runner->reserveBase >= targetBase;
    };
    if (targetBase == MBaseType::Base1 || !std::ranges::any_of(Instance::OFFENSE_MANAGER().all(), isComing)) return;
    // The event carries no base of its own, so ParameterBase has to be set before it.
    formation->ParameterBase = targetBase;
    formation->OnEvent(FIELD_FORMATION_EVENT::Runner_Start_To_Base);
}

void DefenseManager::OnRunnerArrive(MBaseType targetBase) {
    formation->ParameterBase = targetBase;
    formation->OnEvent(FIELD_FORMATION_EVENT::Runner_Reach_Base);
}
}  // namespace Tavo::Mechanism

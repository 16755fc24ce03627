// A fielder's queue of acts.
#include "engine/actors/ActorObject.h"
#include "engine/ball/BallPhysics.h"
#include "engine/core/CallBackManager.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseManager.h"
#include "engine/fielders/DPlayer.h"

namespace Tavo::Mechanism {
namespace {
// Works for every kind because each one derives from DAct. The reference points into the list
// itself, so it must not be kept while acts are being added.
DAct& PartOfAll(AnyDAct& act) {
    return std::visit([](DAct& common) -> DAct& { return common; }, act);
}

// Kinds without an overload of their own end up here: animations, parameters and head looks. An
// exact match wins over the conversion to DAct, so adding an overload is enough to change the rule
// for one kind.
bool IsReplacedFrom(const DAct& act, float time) { return !act.Start && act.StartTime >= time; }
// A turn under way is dropped too if it would end after that time, since it would otherwise work
// against the new plan's turn.
bool IsReplacedFrom(const DActRotation& act, float time) { return act.StartTime > time || act.fTargetTime > time; }
bool IsReplacedFrom(const DActStandTurn&, float) { return true; }
bool IsReplacedFrom(const DActCatchWalk&, float) { return true; }
// Moves and turns to the ball outlast every new plan. Whoever wants the moves gone must also call
// ClearMovement.
bool IsReplacedFrom(const DActMove&, float) { return false; }
bool IsReplacedFrom(const DActRotationToBall&, float) { return false; }

// He stops under a fly without having run, and so keeps the way he faces.
bool IsStandingStop(int runStopType) { return runStopType >= 1101 && runStopType <= 1108; }
bool IsSlidingCatch(int hitCatchType) { return hitCatchType == 2002 || hitCatchType == 2003; }
}  // namespace

// Visits the acts of one kind that have not ended. The visitor may change an act but must not add
// one, since a growing list would break the loop.
template <class Act, class Visit>
void DPlayer::Each(Visit visit) {
    for (auto& each : acts)
        if (auto* act = std::get_if<Act>(&each); act && !act->End) visit(*act);
}

// Of some kinds he has only one.
template <class Act>
void DPlayer::Rearm(const Act& act) {
    // An ended act counts as well. Overwriting it whole clears its Start and End marks, and the
    // new act keeps the old one's place in the order.
    for (auto& each : acts)
        if (std::holds_alternative<Act>(each)) return void(each = act);
    acts.push_back(act);
}

void DPlayer::AddActAnimation(float start, AniParam trigger, DActAnimation::Value first, DActAnimation::Value second) {
    acts.push_back(DActAnimation{{.StartTime = start}, trigger, {first, second}});
}

void DPlayer::AddActParameter(float start, AniParam parameter, float value, bool lerp) {
    // The clock and the parameter's present value are noted now, when the act is queued, and not
    // when it starts.
    acts.push_back(DActParameter{{.StartTime = start}, parameter, value, lerp, CurTime, GetParameterFloat(parameter)});
}

void DPlayer::AddActMove(float start, float end, Vec3 from, Vec3 to, bool bAtStartTimePos) {
    acts.push_back(DActMove{{.StartTime = start}, end, from, to, bAtStartTimePos});
}

void DPlayer::AddActMoveAccel(float start, float end, Vec3 from, Vec3 to, bool bAtStartTimePos) {
    AddActMove(start, end, from, to, bAtStartTimePos);
    // Relies on AddActMove having just put its act at the back of the list.
    std::get<DActMove>(acts.back()).m_Accel = true;
}

void DPlayer::AddActRotation(float start, float duration, Vec3 origin, Vec3 target, TurnKind kind) {
    acts.push_back(DActRotation{{.StartTime = start}, duration, Flat(origin), Flat(target), kind});
}

void DPlayer::AddActRotationToBall(float start, float duration) {
    // This kind stores the time it ends, while AddActRotation stores a duration: start 2 with
    // duration 0.5 is kept as 2.5.
    acts.push_back(DActRotationToBall{{.StartTime = start}, start + duration});
}

void DPlayer::AddActStandAndTurn(float start) { Rearm(DActStandTurn{{.StartTime = start}}); }
void DPlayer::AddActCatchWalk(Vec3 target, float start) { Rearm(DActCatchWalk{{.StartTime = start}, target}); }

void DPlayer::AddHeadLook(float start, float end, float weight) {
    // Without a body or a head look component nothing is queued.
    if (model() && model()->NewHeadLookComponent) Rearm(DActHeadLook{{.StartTime = start}, end, weight});
}

void DPlayer::StopStandAndTurn() {
    // One that has begun ends, one still to come stays. Each skips ended acts, so this can't bring
    // one back to life.
    Each<DActStandTurn>([](DAct& act) { act.End = act.Start; });
}

void DPlayer::RemoveStandAndTurn() {
    Each<DActStandTurn>([](DAct& act) { act.End = true; });
}

void DPlayer::StopHeadLookAt() {
    Each<DActHeadLook>([](DAct& act) { act.End = true; });
    // An ended act gets no more updates, so the component has to be switched off here.
    if (model() && model()->NewHeadLookComponent) model()->NewHeadLookComponent->SetEnabled(false);
}

void DPlayer::ClearMovement() {
    Each<DActMove>([](DAct& act) { act.End = true; });
}

void DPlayer::ClearRotation(bool bStarted) {
    // With bStarted set, the waiting turns survive; without it the second half is true for all of
    // them.
    Each<DActRotation>([&](DAct& act) { act.End = act.Start || !bStarted; });
}

void DPlayer::ReCalculateRotate() {
    Each<DActRotation>([&](DActRotation& act) { act.ReCalcRotate(*this); });
}

void DPlayer::RemoveActAnimation(AniParam trigger) {
    // For other triggers this writes false over false, as Each shows only acts that have not
    // ended.
    Each<DActAnimation>([&](DActAnimation& act) { act.End = act.Trigger == trigger; });
}

// Acts are only marked, not erased, so StepActs can get here in the middle of its loop without its
// index slipping. With time 2, a waiting animation for 1.5 stays and one for 2 goes.
void DPlayer::ClearNotStartAct(D_ACT_TYPE kind, float time) {
    auto clear = [&](auto& act) {
        if ((kind == D_ACT_TYPE::None || kind == act.type) && IsReplacedFrom(act, time)) act.End = true;
    };
    for (auto& each : acts) std::visit(clear, each);
}

// Keeps each act as far ahead as it was: when the clock goes back from 5, an act due at 6 becomes
// due at 1. CurTime itself is not touched here.
void DPlayer::ReCalcCurTime(float clock) {
    Each<DActAnimation>([&](DAct& act) { act.StartTime -= clock; });
    Each<DActParameter>([&](DActParameter& act) {
        act.StartTime -= clock;
        act.LerpTime -= clock;
    });
    Each<DActMove>([&](DActMove& act) {
        act.StartTime -= clock;
        act.m_EndTime -= clock;
    });
    Each<DActRotation>([&](DActRotation& act) {
        act.StartTime -= clock;
        // The target time is moved only for a turn that has begun; a waiting one has just its
        // start moved.
        if (act.Start) act.fTargetTime -= clock;
    });
}

// By index, since an act may add another. He starts one motion a step at most.
void DPlayer::StepActs(const BallPhysics* ball) {
    bool hasFired = false;
    // The size is read anew each round, so an act added during the loop still gets its turn in
    // this step.
    for (size_t i = 0; i < acts.size(); ++i) {
        AnyDAct& act = acts[i];
        if (PartOfAll(act).End) continue;
        if (auto* animation = std::get_if<DActAnimation>(&act)) {
            // When two motions are due together, the one queued first starts. The other is not
            // even updated, so it stays due for the next step.
            if (hasFired || !animation->Update(*this, CurTime)) continue;
            hasFired = true;
            StopStandAndTurn();
            AfterTrigger(animation->Trigger);
        } else if (auto* move = std::get_if<DActMove>(&act)) {
            // Once he moves, standing and turning is over, including any that was still to come.
            if (move->Update(*this, CurTime)) RemoveStandAndTurn();
        } else if (auto* rotation = std::get_if<DActRotation>(&act)) {
            rotation->Update(*this, CurTime);
        } else if (auto* standTurn = std::get_if<DActStandTurn>(&act)) {
            if (standTurn->IsDue(CurTime)) standTurn->Update(*this, CurTime, Instance::DEFENSE_MANAGER().BallPos());
        } else if (auto* parameter = std::get_if<DActParameter>(&act)) {
            parameter->Update(*this, CurTime);
        } else if (auto* walk = std::get_if<DActCatchWalk>(&act)) {
            walk->Update(*this, CurTime);
        } else if (auto* look = std::get_if<DActHeadLook>(&act)) {
            if (ball) look->Update(*this, CurTime, ball->GetPosition());
        } else if (ball) {
            // The only kind left by now. A new kind needs its own branch above, or this get
            // throws.
            std::get<DActRotationToBall>(act).Update(*this, CurTime, ball->GetPosition());
        }
    }
}

// A motion that has begun makes some of what was still to come pointless.
void DPlayer::AfterTrigger(AniParam trigger) {
    switch (trigger) {
        case AniParam::ThrowCatch:
        case AniParam::Throw:
        // The time -1 lies before any start on the play clock, so every animation still waiting
        // goes. Acts of other kinds stay.
        case AniParam::Juggle: return ClearNotStartAct(D_ACT_TYPE::Animation, -1);
        case AniParam::BaseStep: return SetParameterBool(AniParam::ShouldRotate_OnExit, true);
        case AniParam::HitCatch:
            GuardAgainstWalls();
            // Both run triggers are withdrawn so that neither is left pending to take him out of
            // the catch.
            ResetTrigger(AniParam::Run);
            ResetTrigger(AniParam::RunStop);
            SetParameterBool(AniParam::ShouldRotate_OnExit, true);
            // A hit is played twice: he is heard when it counts.
            if (Instance::DEFENSE_MANAGER().isAfterRewind && IsSlidingCatch(GetParameter(AniParam::HitCatchType)))
                Instance::CALLBACK_MANAGER().PlayEffectSound(Mechanism_Effect_Sound::DefenderSliding);
            return;
        case AniParam::Idle:
        case AniParam::CatchWait: return ResetTrigger(AniParam::Run);
        // Ends the watch for walls as well, which belongs to a catch.
        case AniParam::GoDugOut: CheckOutSide = false; return ClearMovement();
        case AniParam::Run: return RemoveActAnimation(AniParam::CatchEnd);
        // Both calls are needed, because ClearNotStartAct leaves moves alone.
        case AniParam::RoundingReady: ClearMovement(); return ClearNotStartAct(D_ACT_TYPE::None, -1);
        case AniParam::RunStop:
            ResetTrigger(AniParam::Run);
            if (!IsStandingStop(GetParameter(AniParam::RunStopType)))
                SetParameterBool(AniParam::ShouldRotate_OnExit, true);
            return;
        default: return;
    }
}
}  // namespace Tavo::Mechanism

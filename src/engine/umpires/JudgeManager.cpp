#include "engine/umpires/JudgeManager.h"

#include "engine/actors/Animator.h"
#include "engine/ball/BallPhysics.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/catching/DHitCatchManager.h"
#include "engine/defense/catching/DLoseBallCatchManager.h"
#include "engine/defense/throwing/DThrowManager.h"
#include "engine/field/CalculateUtility.h"
#include "engine/field/HitDistances.h"
#include "engine/field/Utility.h"
#include "engine/umpires/Judge.h"
#include "engine/umpires/JudgementFormationManager.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Stage.h"

namespace Tavo::Mechanism {
namespace {
using JudgeEvent = JUDGEMENT_FORMATION_EVENT;

const DHitCatchManager& CatchInSight() { return Instance::DEFENSE_MANAGER().HIT_CATCH_MANAGER(); }
}  // namespace

JudgeManager::JudgeManager() : formation(std::make_unique<JudgementFormationManager>(*this)) {}
JudgeManager::~JudgeManager() = default;

void JudgeManager::Initialize() {
    need_Additional_Rotate_Behav = false;
    if (!judges[0]) CreateJudge();
}

void JudgeManager::CreateJudge() {
    Ref<SceneObject> parent = Stage::Find("[JUDGE]");
    for (E_PLAYER_POSITION role : judgeRoles) judges[JudgeSlot(role)] = std::make_unique<Judge>(role, parent.get());
}

Judge* JudgeManager::GetJudge(E_PLAYER_POSITION role) const {
    return Utility::IsJudge(role) ? judges[JudgeSlot(role)].get() : nullptr;
}

void JudgeManager::Reset() {
    for (auto& judge : judges)
        if (judge) judge->Reset();
    formation->Reset();
    need_Additional_Rotate_Behav = false;
}

void JudgeManager::SetupPosition() {
    SetAllActive(true);  // a cut may have cleared the field
    formation->OnEvent(JudgeEvent::Ready_Stand);
}

void JudgeManager::OnEnterThrowEnd() { formation->OnEvent(JudgeEvent::Ready); }
void JudgeManager::OnInningEnd() { formation->OnEvent(JudgeEvent::InningEnd); }

void JudgeManager::OnWildPitch() {
    const DLoseBallCatchManager& chase = Instance::DEFENSE_MANAGER().LOSE_BALL_CATCH_MANAGER();
    if ((chase.SetupDone || !chase.PlayDone) && chase.CatchPlayer() &&
        Instance::INFO_CONTAINER().StealOrHoldOrWildPitch)
        formation->OnEvent(JudgeEvent::WildPitch);
}

void JudgeManager::OnSteal(MBaseType targetBase) {
    if (Instance::DEFENSE_MANAGER().LOSE_BALL_CATCH_MANAGER().isRunning() &&
        Instance::INFO_CONTAINER().StealOrHoldOrWildPitch)
        formation->OnEvent(JudgeEvent::WildPitch);
    if (targetBase == MBaseType::Base2) formation->OnEvent(JudgeEvent::StealTo2B, ePP_JUDGE_2B);
    if (targetBase == MBaseType::Base3) formation->OnEvent(JudgeEvent::StealTo3B, ePP_JUDGE_3B);
    if (targetBase == MBaseType::BaseH) formation->OnEvent(JudgeEvent::StealToH, ePP_JUDGE_H);
}

void JudgeManager::OnHold(MBaseType targetBase) {
    if (targetBase == MBaseType::Base1) formation->OnEvent(JudgeEvent::Hold1B, ePP_JUDGE_1B);
    if (targetBase == MBaseType::Base2) formation->OnEvent(JudgeEvent::Hold2B, ePP_JUDGE_2B);
    if (targetBase == MBaseType::Base3) formation->OnEvent(JudgeEvent::Hold3B, ePP_JUDGE_3B);
}

void JudgeManager::OnHit() {
    const InfoContainer& info = Instance::INFO_CONTAINER();
    if (!info.isHit) return;
    hitAngle = -CalculateUtility::Get_Hitball_FirstBound_Pos(Instance::DEFENSE_MANAGER().Ball().GetImpactPosition(0));
    if (info.hitResult == HitResult::Homerun) formation->OnEvent(JudgeEvent::Homerun);
    if (!CatchInSight().CatchPlayer()) return;
    if (CatchInSight().IsFly()) return formation->OnEvent(JudgeEvent::Fly_Out);
    // Before a close call on the line they stay where they can see it.
    formation->OnEvent(FairCall() ? JudgeEvent::None : JudgeEvent::Hit);
}

void JudgeManager::OnHit_Rewind() {
    if (Instance::INFO_CONTAINER().hitResult == HitResult::Homerun) return formation->OnEvent(JudgeEvent::Homerun);
    formation->OnEvent(CatchInSight().IsFly() ? JudgeEvent::Fly_Out : FairCall().value_or(JudgeEvent::Rewind));
}

// A ball that goes down a line into the outfield is signalled fair.
std::optional<JUDGEMENT_FORMATION_EVENT> JudgeManager::FairCall() const {
    if (std::abs(hitAngle) < DDefine::Judgement_Fair_Angle) return {};
    bool isRight = hitAngle > 0;
    bool isThrough = Instance::INFO_CONTAINER().impactDistance > GameGlobal::inFieldDistance ||
                     CatchInSight().CatchPlayerRole() == (isRight ? ePP_RF : ePP_LF);
    if (!isThrough) return {};
    return isRight ? JudgeEvent::Fair_1B : JudgeEvent::Fair_3B;
}

void JudgeManager::OnTurnResult() {
    switch (Instance::INFO_CONTAINER().turnResult) {
        case TurnResult::Strike: return formation->OnEvent(JudgeEvent::Strike);
        case TurnResult::StrikeOut: return formation->OnEvent(JudgeEvent::SO);
        case TurnResult::Out: return formation->OnEvent(JudgeEvent::Out);
        case TurnResult::Safe: return formation->OnEvent(JudgeEvent::Safe);
        case TurnResult::Foul: return formation->OnEvent(FoulCall());
        case TurnResult::Ball: return formation->OnEvent(JudgeEvent::Ball);
        case TurnResult::BaseOnBalls: return formation->OnEvent(JudgeEvent::BaseOnBall);
        case TurnResult::HitByPitch: return formation->OnEvent(JudgeEvent::HitByPitch);
        case TurnResult::GroundRuleDouble:
        case TurnResult::SoloHomerun:
        case TurnResult::TwoRunHomerun:
        case TurnResult::ThreeRunHomerun:
        case TurnResult::Grandslam: return formation->OnEvent(JudgeEvent::Homerun);
        default: break;
    }
}

JUDGEMENT_FORMATION_EVENT JudgeManager::FoulCall() {
    if (CatchInSight().IsFly()) return JudgeEvent::Fly_Out;
    const InfoContainer& info = Instance::INFO_CONTAINER();
    if (std::abs(info.LRValue) <= DDefine::Judgement_Foul_Angle) return JudgeEvent::Foul;
    bool isDeep = info.impactDistance >= GameGlobal::inFieldDistance;
    if (info.LRValue > 0) return isDeep ? JudgeEvent::Outside_Foul_1B : JudgeEvent::Inside_Foul_1B;
    return isDeep ? JudgeEvent::Outside_Foul_3B : JudgeEvent::Inside_Foul_3B;
}

void JudgeManager::OnBaseJudgement(MBaseType base, bool isOut) {
    if (CatchInSight().IsFly() && !CatchInSight().PlayDone) {
        additionalJudgement_Role = NearestToCatch();
        formation->OnEvent(JudgeEvent::Out, additionalJudgement_Role, true);
    } else if (E_PLAYER_POSITION judge = JudgeOfBase(base); judge != ePP_NONE)
        formation->OnEvent(isOut ? JudgeEvent::Out : JudgeEvent::Safe, judge);
}

// Where two are equally near, the call stays with him who made the last one.
E_PLAYER_POSITION JudgeManager::NearestToCatch() const {
    E_PLAYER_POSITION nearest = additionalJudgement_Role;
    float least = std::numeric_limits<float>::max();
    for (auto& judge : judges) {
        if (!judge) continue;
        float distance = glm::distance(judge->GetPos(), CatchInSight().CatchPos());
        if (distance <= least) nearest = distance < least ? judge->playerRole : additionalJudgement_Role;
        least = std::min(least, distance);
    }
    return nearest;
}

void JudgeManager::FixedUpdate() {
    if (need_Additional_Rotate_Behav) {
        need_Additional_Rotate_Behav = false;
        SetAdditional_Rotate_Behaviour();
    }
    formation->CurTime += Clock::step;
    formation->PlayAct_Judgement();
    for (auto& judge : judges)
        if (judge && judge->animator) judge->animator->Step();
}

void JudgeManager::SetAdditional_Rotate_Behaviour() {
    const DThrowInfo& thrown = Instance::DEFENSE_MANAGER().THROW_MANAGER().Info;
    if (thrown.IsHold || JudgeOfBase(thrown.TargetBase) == ePP_NONE) return;
    formation->OnEvent(JudgeEvent(+JudgeEvent::Rotate_To_1Base + +thrown.TargetBase - +MBaseType::Base1));
}

void JudgeManager::Pause() {
    for (auto& judge : judges)
        if (judge) judge->Pause();
}

void JudgeManager::UnPause() {
    for (auto& judge : judges)
        if (judge) judge->UnPause();
}

void JudgeManager::SetAllActive(bool isOn) {
    for (auto& judge : judges)
        if (judge) judge->SetActive(isOn);
}
}  // namespace Tavo::Mechanism

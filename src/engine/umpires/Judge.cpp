#include "engine/umpires/Judge.h"

#include "engine/actors/Actor.h"
#include "engine/actors/Animator.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/catching/DHitCatchManager.h"
#include "engine/defense/throwing/DThrowCatchManager.h"
#include "engine/field/CalculateUtility.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Stage.h"

namespace Tavo::Mechanism {
namespace {
constexpr float jog = DDefine::Judgement_Move_Speed, walk = DDefine::Judgement_Walk_Speed;
constexpr Vec3 behindPlate{0, 0, -2.6f};
constexpr JudgeSpots judgeSpots[] = {
    {behindPlate, behindPlate, behindPlate, behindPlate, jog, DDefine::Judgement_HB_MoveMotionTime},
    {{23, 0, 22}, {23, 0, 22}, {24, 0, 17}, {20, 0, 26}, jog, DDefine::Judgement_1B_MoveMotionTime},
    {{7, 0, 50}, {2.5f, 0, 35}, {2.5f, 0, 35}, {1.5f, 0, 34}, walk, DDefine::Judgement_2B_MoveMotionTime},
    {{-23, 0, 22}, {-23, 0, 22}, {-23, 0, 22}, {-24, 0, 17}, jog, DDefine::Judgement_3B_MoveMotionTime},
};
}  // namespace

Judge::Judge(E_PLAYER_POSITION role, SceneObject* parent)
    : playerRole(role),
      playerObject(&CreateBody(std::string(NameOf(role)), parent)),
      animator(playerObject->Get<Animator>()) {
    constexpr size_t actsOfABusyPlay = 16;
    ActList.reserve(actsOfABusyPlay);
    animator->SetController(AnimatorController::JUDGEMENT);
    SetPos(Rewind_StartPos = MoveTargetPos = spots().ready);
    Face(-spots().ready);
}

Judge::~Judge() { DestroyObject(playerObject); }

const JudgeSpots& Judge::spots() const { return judgeSpots[JudgeSlot(playerRole)]; }

Vec3 Judge::GetPos() const { return playerObject ? playerObject->Position() : Vec3(0); }

void Judge::SetPos(Vec3 position) {
    if (playerObject) playerObject->SetPosition(position);
}

Vec3 Judge::forward() const { return playerObject ? Forward(playerObject->Rotation()) : Vec3(0, 0, 1); }

float Judge::Calc_Angle(Vec3 targetPos) const { return CalculateUtility::GetAngleXZ(forward(), targetPos - GetPos()); }

float Judge::Calc_Turn_To_Ball_Angle() const {
    return Calc_Angle(Instance::DEFENSE_MANAGER().HIT_CATCH_MANAGER().CatchPos());
}

float Judge::Calc_Target_Base_Angle() const {
    return Calc_Angle(Utility::GetBasePos(Instance::DEFENSE_MANAGER().THROW_CATCH_MANAGER().Base()));
}

void Judge::SetActList(const JudgeAct& act) {
    if (auto turn = std::get_if<JudgeRotateAct>(&act)) Rotate_target = turn->r_TargetPos;
    ActList.push_back(act);
}

void Judge::Update(float curTime) {
    if (!playerObject) return;
    size_t kept = 0;
    for (const JudgeAct& act : ActList)
        if (!std::visit([&](const auto& kind) { return Run(kind, curTime); }, act)) ActList[kept++] = act;
    ActList.erase(ActList.begin() + kept, ActList.end());

    const DHitCatchManager& hitCatch = Instance::DEFENSE_MANAGER().HIT_CATCH_MANAGER();
    if (hitCatch.IsFly() && !hitCatch.PlayDone) Face(hitCatch.CatchPos() - Rewind_StartPos, Clock::step);
    constexpr float easing = 0.1f;
    if (needLerpRotate) Face(Rotate_target - GetPos(), easing);
}

bool Judge::Run(const JudgeSetPosAct& act, float) {
    SetPos(act.s_OriginalPos);
    return true;
}

bool Judge::Run(const JudgeMoveAct& act, float curTime) {
    bool isThere = curTime >= act.m_EndTime;
    SetPos(isThere ? act.m_EndPos
                   : Lerp(act.m_StartPos, act.m_EndPos, Utility::Ratio(act.m_StartTime, act.m_EndTime, curTime)));
    return isThere;
}

bool Judge::Run(const JudgeRotateAct& act, float curTime) {
    needLerpRotate = act.isLerpRotate;
    if (curTime < act.r_StartTime) return false;
    if (!act.isLerpRotate) Face(act.r_TargetPos - act.r_OrigPos);
    return true;
}

bool Judge::Run(const JudgeAnimationAct& act, float curTime) {
    if (curTime < act.a_StartTime) return false;
    animator->ClearTriggers();
    animator->SetBool(AniParam::bThrow, false);
    switch (act.a_Parameter) {
        case AniParam::none: break;
        case AniParam::fTurn_Angle:
            animator->SetFloat(AniParam::fTurn_Angle, act.a_TurnAngle);
            animator->SetTrigger(AniParam::tTurn_Angle);
            break;
        case AniParam::iInningEndRand:
            animator->SetInt(AniParam::iInningEndRand, act.a_Random);
            animator->SetTrigger(AniParam::tInningEnd);
            break;
        case AniParam::bThrow:
        case AniParam::bLeft: animator->SetBool(act.a_Parameter, true); break;
        default: animator->SetTrigger(act.a_Parameter);
    }
    return true;
}

// Turns that share of the way. One who stands on the point that he should face stays as he is.
void Judge::Face(Vec3 direction, float share) {
    if (Unit(Flat(direction)) == Vec3(0)) return;
    playerObject->SetRotation(glm::slerp(playerObject->Rotation(), Yaw(Heading(direction)), share));
}

void Judge::Reset() {
    ActList.clear();
    if (!animator) return;
    animator->SetBool(AniParam::bMoveComplete, false);
    animator->SetBool(AniParam::bThrow, false);
    if (playerRole != ePP_JUDGE_H) return animator->Play("JUDGEMENT.Process.JD_basic");
    if (const Actor* batter = Instance::GetActor(ePP_BATTER)) animator->SetBool(AniParam::bLeft, batter->isLeftHand);
    animator->Play("JUDGEMENT.Process.CH_basic");
}

void Judge::SetActive(bool active) {
    if (playerObject) playerObject->SetActive(active);
}

void Judge::Pause() {
    if (animator) animator->speed = 0;
}

void Judge::UnPause() {
    if (animator) animator->speed = 1;
}
}  // namespace Tavo::Mechanism

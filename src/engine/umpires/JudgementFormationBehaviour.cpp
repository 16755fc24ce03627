#include "engine/umpires/JudgementFormationBehaviour.h"

#include "engine/actors/Actor.h"
#include "engine/core/Chance.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/catching/DHitCatchManager.h"
#include "engine/defense/catching/DLoseBallCatchManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/umpires/Judge.h"

namespace Tavo::Mechanism {
namespace {
// How far the plate umpire's step takes him from where he stands.
Vec3 StepOf(AniParam signal) {
    switch (signal) {
        case AniParam::tHB_Turn: {
            const Actor* batter = Instance::GetActor(ePP_BATTER);
            return {batter && batter->isLeftHand ? -2.1f : 2.1f, 0, -0.3f};
        }
        case AniParam::tHB_WildPitch_Left: return {-1.75f, 0, 1};
        case AniParam::tHB_WildPitch_Right: return {1.75f, 0, 1.25f};
        default: return {0, 0, 0};
    }
}
}  // namespace

JUDGEMENT_FORMATION_BEHAVIOUR_TYPE JudgementFormationFunction::GetBehaviourType_By_HitCatch() {
    using enum JUDGEMENT_FORMATION_BEHAVIOUR_TYPE;
    const DHitCatchManager& hitCatch = Instance::DEFENSE_MANAGER().HIT_CATCH_MANAGER();
    if (!hitCatch.SetupDone || !hitCatch.CatchPlayer()) return NONE;
    return JUDGEMENT_FORMATION_BEHAVIOUR_TYPE(+Infield_Hit_P + +hitCatch.CatchPlayerRole() - +ePP_P);
}

JudgementFormationBehaviour::JudgementFormationBehaviour(Judge& judge, Type actionType, float startTime, bool isFly)
    : BehavType(actionType),
      StartBehavTime(startTime),
      EndBehavTime(startTime),
      judgement(judge),
      M_StartPos(judge.GetPos()),
      runner1B(Instance::GetActor(ePP_RUNNER_1B)),
      runner2B(Instance::GetActor(ePP_RUNNER_2B)),
      runner3B(Instance::GetActor(ePP_RUNNER_3B)),
      IsFlyOut(isFly) {
    Setup();
}

bool JudgementFormationBehaviour::Is(E_PLAYER_POSITION role) const { return judgement.playerRole == role; }

void JudgementFormationBehaviour::Setup() {
    using enum JUDGEMENT_FORMATION_BEHAVIOUR_TYPE;
    switch (BehavType) {
        case Rewind: return RepeatFromHit();
        case StealToHB:
        case WildPitch: return StepAside();
        case Ready_Stand:
        case Ready: SetReadyPosition(); break;
        case Additional_Ready: SetRotateTargetBasePos(); break;
        case Hold2B:
        case StealTo2B:
            if (!Is(ePP_JUDGE_2B)) break;
            SetEndPos_Move(true);
            SetRotateTargetBasePos();
            break;
        case StealTo3B:
            if (Is(ePP_JUDGE_3B)) StandAndFaceBase();
            break;
        case Out: {
            const DHitCatchManager& hitCatch = Instance::DEFENSE_MANAGER().HIT_CATCH_MANAGER();
            if (!hitCatch.IsFly() || !hitCatch.isRunning()) StandAndFaceBase();
            break;
        }
        case Safe: StandAndFaceBase(); break;
        case Fly_Out: WatchFly(); break;
        default:
            if (IsHitBehaviour(BehavType)) FollowHit();
            if (IsBaseTurn(BehavType)) TurnToThrow();
    }
    SetAnimationParameter();
}

void JudgementFormationBehaviour::SetReadyPosition() {
    judgement.isInside = IsSecondInside();
    Vec3 spot = judgement.isInside ? judgement.spots().readyInside : judgement.spots().ready;
    Vec3 look = Utility::GetBasePos(judgement.isInside ? MBaseType::Base3 : MBaseType::BaseH);
    // A ball that nobody will field is rewound too, and mustn't take him to where he stood in an earlier play.
    judgement.Rewind_StartPos = spot;
    judgement.ClearActList();  // a quick pitcher has begun before he stood up
    judgement.SetActList(JudgeSetPosAct{spot});
    judgement.SetActList(JudgeRotateAct{StartBehavTime, spot, look});
}

void JudgementFormationBehaviour::FollowHit() {
    using enum JUDGEMENT_FORMATION_BEHAVIOUR_TYPE;
    bool isOnLeftOfInfield = BehavType <= Infield_Hit_SS && BehavType != Infield_Hit_1B && BehavType != Infield_Hit_2B;
    switch (judgement.playerRole) {
        case ePP_JUDGE_H: judgement.isInside = isOnLeftOfInfield || BehavType == Infield_Hit_1B; break;
        case ePP_JUDGE_1B: judgement.isInside = isOnLeftOfInfield; break;
        case ePP_JUDGE_2B: judgement.isInside = !noRunner(); break;
        default: judgement.isInside = true;
    }
    judgement.Rewind_StartPos = M_StartPos;

    if (Is(ePP_JUDGE_2B) && !IsSecondInside()) {
        judgement.MoveTargetPos = M_StartPos;
        turn_angle = judgement.Calc_Turn_To_Ball_Angle();
        return;
    }
    SetEndPos_Move(judgement.isInside);
    if (Is(ePP_JUDGE_1B) || Is(ePP_JUDGE_3B))
        judgement.SetActList(JudgeRotateAct{StartBehavTime, M_StartPos, judgement.MoveTargetPos, true});
}

// The play is shown again from the bat: he goes the same way once more, now with his eyes on his base.
void JudgementFormationBehaviour::RepeatFromHit() {
    Vec3 start = judgement.Rewind_StartPos;
    judgement.ClearActList();
    judgement.SetActList(JudgeSetPosAct{start});
    SetAnimationParameter();
    if (Is(ePP_JUDGE_2B) && noRunner()) return;
    Set_Rewind_Move(start, M_StartPos);
    Vec3 base = Utility::GetBasePos(BaseOfJudge(judgement.playerRole));
    judgement.SetActList(JudgeRotateAct{StartBehavTime, start, base, true});
}

void JudgementFormationBehaviour::StepAside() {
    if (!Is(ePP_JUDGE_H)) return;
    SetAnimationParameter();
    Set_Rewind_Move(M_StartPos, M_StartPos);
}

void JudgementFormationBehaviour::WatchFly() {
    judgement.Rewind_StartPos = judgement.MoveTargetPos = M_StartPos;
    turn_angle = judgement.Calc_Turn_To_Ball_Angle();
    judgement.SetActList(JudgeRotateAct{StartBehavTime, M_StartPos, Utility::GetBasePos(MBaseType::BaseH)});
}

void JudgementFormationBehaviour::TurnToThrow() {
    auto base = MBaseType(+MBaseType::Base1 + +BehavType - +Type::Rotate_To_1Base);
    turn_angle = judgement.Calc_Target_Base_Angle();
    judgement.SetActList(JudgeRotateAct{StartBehavTime, M_StartPos, Utility::GetBasePos(base), true});
}

void JudgementFormationBehaviour::SetEndPos_Move(bool inside) {
    const JudgeSpots& spots = judgement.spots();
    Vec3 spot = inside ? spots.moveInside : spots.move;
    float speed = inside ? spots.speedInside : DDefine::Judgement_Move_Speed;
    Move(M_StartPos, spot, Utility::CalcDistance_ReachTime(M_StartPos, spot, speed));
}

void JudgementFormationBehaviour::Set_Rewind_Move(Vec3 from, Vec3 to) {
    Move(from, to + StepOf(MotionParameter), judgement.spots().moveMotionTime);
}

void JudgementFormationBehaviour::Move(Vec3 from, Vec3 to, float duration) {
    EndBehavTime = StartBehavTime + duration;
    judgement.MoveTargetPos = to;
    judgement.SetActList(JudgeMoveAct{StartBehavTime, EndBehavTime, from, to});
}

// He faces his base as he will see it from the end of his move.
void JudgementFormationBehaviour::SetRotateTargetBasePos() {
    EndBehavTime = StartBehavTime;
    Vec3 base = Utility::GetBasePos(BaseOfJudge(judgement.playerRole));
    judgement.SetActList(JudgeRotateAct{StartBehavTime, judgement.MoveTargetPos, base});
}

void JudgementFormationBehaviour::StandAndFaceBase() {
    judgement.MoveTargetPos = M_StartPos;
    SetRotateTargetBasePos();
}

void JudgementFormationBehaviour::SetAnimationParameter() {
    MotionParameter = Signal();
    int variant = BehavType == Type::InningEnd ? Chance::look().Int(0, 2) : 0;
    judgement.SetActList(JudgeAnimationAct{StartBehavTime, MotionParameter, turn_angle, variant});
}

AniParam JudgementFormationBehaviour::Signal() const {
    using enum AniParam;
    using Row = std::array<AniParam, 4>;  // plate, first, second, third
    auto his = [&](const Row& row) { return row[JudgeSlot(judgement.playerRole)]; };
    if (IsHitBehaviour(BehavType)) return his({tHit, tMove, IsSecondInside() ? tMove : tHit, tMove});
    switch (BehavType) {
        case Type::Ready_Stand: return tReady_Stand;
        case Type::Ready: return his({bThrow, tThrow, judgement.isInside ? tThrow_2B_Inside : tThrow, tThrow});
        case Type::Additional_Ready: return tThrow;
        case Type::Ready_End:
        case Type::HomeRun: return tHit;
        case Type::Rewind: return RewindSignal();
        case Type::Hold1B: return his({none, tReady, none, none});
        case Type::Hold2B:
        case Type::StealTo2B: return his({none, none, t2B_Turn_Ready, none});
        case Type::Hold3B:
        case Type::StealTo3B: return his({none, none, none, tReady});
        case Type::StealToHB: return M_StartPos == judgement.spots().ready ? tHB_Turn : tReady;
        case Type::Rotate_To_HBase: return his({tReady, none, none, none});
        case Type::WildPitch: {
            bool liesTowardFirst = Instance::DEFENSE_MANAGER().LOSE_BALL_CATCH_MANAGER().CatchPos().x > 0;
            return liesTowardFirst ? tHB_WildPitch_Left : tHB_WildPitch_Right;
        }
        case Type::Strike: return his({tStrike, none, none, none});
        case Type::Ball:
        case Type::BaseOnBall:
        case Type::IBB:
        case Type::HitByPitch: return his({tBall, none, none, none});
        case Type::StrikeOut: return his({tSO, tHit, tHit, tHit});
        case Type::InningEnd: return iInningEndRand;
        case Type::Fair_1B: return his({tHit, tFair_1B, tHit, tHit});
        case Type::Fair_3B: return his({tHit, tHit, tHit, tFair_3B});
        case Type::Foul: return his({tFoul, tHit, tHit, tHit});
        case Type::Inside_Foul_1B: return his({tFoul, tFoul_Common, tHit, tHit});
        case Type::Inside_Foul_3B: return his({tFoul, tHit, tHit, tFoul_Common});
        case Type::Outside_Foul_1B: return his({tFoul, tFoul_1B, tHit, tHit});
        case Type::Outside_Foul_3B: return his({tFoul, tHit, tHit, tFoul_3B});
        case Type::Out: return IsFlyOut ? tFly_Out : tOut_Normal;
        case Type::Safe: return tSafe_Normal;
        case Type::Fly_Out:
        case Type::Rotate_To_1Base:
        case Type::Rotate_To_2Base:
        case Type::Rotate_To_3Base: return fTurn_Angle;
        default: return none;
    }
}

AniParam JudgementFormationBehaviour::RewindSignal() const {
    using enum AniParam;
    if (Is(ePP_JUDGE_2B)) return IsSecondInside() ? t2B_Turn_Ready : tHit;
    if (!Is(ePP_JUDGE_H)) return judgement.isInside ? tLeft_Turn_1B3B : tRight_Turn_1B3B;
    const RunnerAI* onThird = Instance::GetRunner(ePP_RUNNER_3B);
    if (!onThird) return tHit;
    return onThird->runState() == RunDirection::RunToH ? tHB_Turn : none;
}
}  // namespace Tavo::Mechanism

#pragma once
#include "engine/actors/AnimatorTypes.h"
#include "engine/umpires/JudgeTypes.h"
#include "runtime/base/Math.h"

namespace Tavo::Mechanism {
class Judge;

// What one umpire does about one event: where he goes, where he looks, what he signals. Making it gives him the acts.
class JudgementFormationBehaviour {
public:
    using Type = JUDGEMENT_FORMATION_BEHAVIOUR_TYPE;

    JudgementFormationBehaviour(Judge& judge, Type actionType, float startTime, bool isFly);

    const Type BehavType;
    const float StartBehavTime;
    float EndBehavTime;  // of his move
    AniParam MotionParameter = AniParam::none;

    // A call, which a throw to some base mustn't cut short.
    bool Priority() const { return BehavType == Type::Out || BehavType == Type::Safe || BehavType == Type::Fly_Out; }

private:
    void Setup();
    void SetReadyPosition();
    void FollowHit();
    void RepeatFromHit();
    void StepAside();
    void WatchFly();
    void TurnToThrow();
    void SetEndPos_Move(bool inside);
    void Set_Rewind_Move(Vec3 from, Vec3 to);
    void Move(Vec3 from, Vec3 to, float duration);
    void SetRotateTargetBasePos();
    void StandAndFaceBase();

    void SetAnimationParameter();
    AniParam Signal() const;
    AniParam RewindSignal() const;

    bool Is(E_PLAYER_POSITION role) const;
    // With a runner on first or second he works in front of his base.
    bool IsSecondInside() const { return Is(ePP_JUDGE_2B) && (runner1B || runner2B); }
    bool noRunner() const { return !runner1B && !runner2B && !runner3B; }

    Judge& judgement;
    const Vec3 M_StartPos;  // where the event found him
    const bool runner1B, runner2B, runner3B;
    const bool IsFlyOut;
    float turn_angle = 0;
};

namespace JudgementFormationFunction {
JUDGEMENT_FORMATION_BEHAVIOUR_TYPE GetBehaviourType_By_HitCatch();  // by who will field it; NONE when nobody will
}
}  // namespace Tavo::Mechanism

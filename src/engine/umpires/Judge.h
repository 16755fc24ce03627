#pragma once
#include <variant>
#include <vector>

#include "engine/actors/AnimatorTypes.h"
#include "engine/umpires/JudgeTypes.h"
#include "runtime/base/Math.h"
#include "runtime/object/Ref.h"

class SceneObject;

namespace Tavo::Mechanism {
class Animator;

// An umpire's acts. Their times are those of the umpires' own clock.
struct JudgeSetPosAct {
    Vec3 s_OriginalPos;
};
struct JudgeMoveAct {
    float m_StartTime, m_EndTime;  // until the start he is held at the first point
    Vec3 m_StartPos, m_EndPos;
};
struct JudgeRotateAct {
    float r_StartTime;
    Vec3 r_OrigPos, r_TargetPos;
    bool isLerpRotate = false;  // he eases into it, and follows the target until the next plain turn
};
struct JudgeAnimationAct {
    float a_StartTime;
    AniParam a_Parameter;
    float a_TurnAngle = 0;
    int a_Random = 0;
};
using JudgeAct = std::variant<JudgeSetPosAct, JudgeMoveAct, JudgeRotateAct, JudgeAnimationAct>;

// Where an umpire works, from outside of the diamond and from inside.
struct JudgeSpots {
    Vec3 ready, readyInside;  // for the pitch
    Vec3 move, moveInside;    // for a ball in play
    float speedInside;
    float moveMotionTime;  // of his turn back to his base, or his step aside
};

// One umpire: a body of his own and the acts that he has yet to do.
class Judge {
public:
    Judge(E_PLAYER_POSITION role, SceneObject* parent);
    ~Judge();

    const E_PLAYER_POSITION playerRole;
    const Ref<SceneObject> playerObject;
    const Ref<Animator> animator;
    bool isInside = false;    // of the diamond
    Vec3 Rewind_StartPos{0};  // where he stood as the ball was hit
    Vec3 MoveTargetPos{0};    // where his last move ends

    const JudgeSpots& spots() const;
    Vec3 GetPos() const;
    void SetPos(Vec3 position);
    Vec3 forward() const;
    float Calc_Angle(Vec3 targetPos) const;  // positive to his left
    float Calc_Turn_To_Ball_Angle() const;
    float Calc_Target_Base_Angle() const;  // to where the throw goes

    void SetActList(const JudgeAct& act);
    void ClearActList() { ActList.clear(); }
    void Update(float curTime);
    void Reset();

    Vec3 watched() const { return Rotate_target; }  // by him
    void SetActive(bool active);
    void Pause();
    void UnPause();

private:
    // Each answers whether the act is done.
    bool Run(const JudgeSetPosAct& act, float curTime);
    bool Run(const JudgeMoveAct& act, float curTime);
    bool Run(const JudgeRotateAct& act, float curTime);
    bool Run(const JudgeAnimationAct& act, float curTime);
    void Face(Vec3 direction, float share = 1);

    std::vector<JudgeAct> ActList;
    Vec3 Rotate_target{0};
    bool needLerpRotate = false;
};
}  // namespace Tavo::Mechanism

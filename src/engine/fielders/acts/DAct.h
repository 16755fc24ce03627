#pragma once
#include <array>
#include <limits>
#include <variant>

#include "engine/actors/AnimatorTypes.h"
#include "engine/fielders/DPlayerTypes.h"
#include "runtime/base/Math.h"

// A fielder moves only by acts: small values that each do one thing from a moment of the play clock on.
namespace Tavo::Mechanism {
class DPlayer;

struct DAct {
    bool Start = false, End = false;
    float StartTime = 0;
};

// Sets up to two whole-number parameters, then a trigger.
struct DActAnimation : DAct {
    static constexpr D_ACT_TYPE type = D_ACT_TYPE::Animation;
    struct Value {
        AniParam name{};
        int value = 0;
    };
    AniParam Trigger{};
    std::array<Value, 2> Parameter;

    bool Update(DPlayer& player, float time);  // true when it fires
};

struct DActMove : DAct {
    static constexpr D_ACT_TYPE type = D_ACT_TYPE::Move;
    float m_EndTime = 0;
    Vec3 m_StartPos{0}, m_EndPos{0};
    bool m_AtStartTimePos = false;  // from wherever he stands by then
    bool m_Accel = false;

    bool Update(DPlayer& player, float time);  // true when it begins
    Vec3 PositionAt(float time) const;
};

struct DActRotation : DAct {
    static constexpr D_ACT_TYPE type = D_ACT_TYPE::Rotation;
    float fTargetTime = 0;   // its duration until it has begun, then its end
    Vec3 vOrig{0}, vEnd{0};  // vEnd is a point until it has begun, then a direction
    TurnKind kind = TurnKind::Plain;
    float CurTime = 0;
    bool bExistMid = false;
    Quat qStart{1, 0, 0, 0}, qMid{1, 0, 0, 0}, qEnd{1, 0, 0, 0};

    void Update(DPlayer& player, float time);
    // Goes on from how he faces now, for the time that is left.
    void ReCalcRotate(DPlayer& player);

    void Aim(DPlayer& player);
};

// Toward where the ball is when the turn begins.
struct DActRotationToBall : DAct {
    static constexpr D_ACT_TYPE type = D_ACT_TYPE::RotationToBall;
    float fTargetTime = 0;
    Quat qStart{1, 0, 0, 0}, qEnd{1, 0, 0, 0};

    void Update(DPlayer& player, float time, Vec3 ball);
};

// A standing fielder keeps the play in front of him.
struct DActStandTurn : DAct {
    static constexpr D_ACT_TYPE type = D_ACT_TYPE::StandTurn;
    float RecheckTime = std::numeric_limits<float>::lowest();

    bool IsDue(float time);
    void Update(DPlayer& player, float time, Vec3 play);
};

struct DActHeadLook : DAct {
    static constexpr D_ACT_TYPE type = D_ACT_TYPE::HeadLook;
    float EndTime = 0, Weight = 0;

    void Update(DPlayer& player, float time, Vec3 ball);
};

// He steps sideways or backwards to a spot, with his face to home plate.
struct DActCatchWalk : DAct {
    static constexpr D_ACT_TYPE type = D_ACT_TYPE::CatchWalk;
    Vec3 TargetPos{0};
    float RecheckTime = std::numeric_limits<float>::lowest();

    void Update(DPlayer& player, float time);
};

// Gives a parameter its value at the start time, at once or by a ramp up to then.
struct DActParameter : DAct {
    static constexpr D_ACT_TYPE type = D_ACT_TYPE::Parameter;
    AniParam Parameter{};
    float ParameterValue = 0;
    bool Lerp = false;
    float LerpTime = 0, BeforeLerpValue = 0;

    void Update(DPlayer& player, float time);
};

using AnyDAct = std::variant<DActAnimation, DActMove, DActRotation, DActRotationToBall, DActStandTurn, DActHeadLook,
                             DActCatchWalk, DActParameter>;
}  // namespace Tavo::Mechanism

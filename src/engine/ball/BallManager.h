#pragma once
#include "engine/ball/BallPhysics.h"
#include "engine/ball/Spline.h"

struct BallData;

namespace Tavo::Mechanism {
ENUM(BallType, PitchBall, ThrowBall, HitBall, CatchBall, DirectionThrowBall, LoseBall, None)

// The one ball of the match: on a spline while it is pitched, in a glove, or on its computed flight.
class BallManager {
public:
    BallPhysics ballPhysics;
    BallType ballType = BallType::None;
    Spline splineBall;
    Vec2 splineZeroPos{0};  // where the pitch is aimed
    float pitchRatio = 0, pitchTiming = 0;
    double releasedAt = 0;  // in game time: between two steps too, one knows how long a pitch has flown
    float throwDistance = 0;
    float DestroyTime = -1;                 // a throw is taken out of play after that long
    Ref<SceneObject> catchPlayerTransform;  // who holds it

    // "BaseBall" and its children are bare places, shown and hidden here: whoever draws them hangs his meshes below.
    Ref<SceneObject> ballObject, ballParent, ballShadow, ballTrail;
    Ref<SceneObject> ballIndicator;  // marks the ground below a fly; its scale is the marker's size
    bool isSpinning = false;
    int trailKey = 0;  // changes when the trail must begin anew

    ~BallManager();
    void Initialize();
    void CreateBall();  // a statistical game needs none
    void SetReportCallBack(BallReportCallBack report) { ballPhysics.ReportCallback = std::move(report); }

    void FixedStep(float deltaTime) { ballPhysics.UpdatePosition(deltaTime); }
    void FrameStep();

    void SetBallType(BallType type, SceneObject* parent = nullptr);
    Vec3 GetBallPos() const;
    void SetBallPos(Vec3 position);

    // A pitch. The ratio lies between its slowest and its fastest form.
    const Spline& BuildSplinePoint(const BallData& data, float ratio, Vec3 begin, Vec3 end);
    const Spline& BuildSplinePoint_Sample(const BallData& data, float ratio, Vec3 begin, Vec3 end);  // moves no ball
    void UpdateBallLocation(float time, float flightTime);
    void SetThrowDistance(float distance);

    void OnHit(Vec3 position);
    void OnLoseBall(Vec3 position);
    void MakeHitBall(Vec3 position, float lh, float lr, float hitForce, bool slice = false, float sliceAngle = 0,
                     float slicePoint = 0);
    // The force of a throw is its speed times the ball's mass.
    void MakeThrowBall(Vec3 position, Vec3 direction, float lh, float force, bool airResist);
    void MakeDirectionalThrowBall(Vec3 position, Vec3 direction, float lh, float force);
    // The holder is a glove or a hand. The camera follows the catcher, if one is named.
    void CatchTheBall(Ref<SceneObject> holder, Ref<SceneObject> catcher);

    void DestroyBall() { SetBallType(BallType::None); }
    void Reset();
    void ResetPhysics() { ballPhysics.Initialize(); }

private:
    void SetParent(SceneObject* holder);
    void Throw(BallType type, Vec3 position, Vec3 direction, float lh, float force, bool airResist);
    void Aim(Vec3 position, Quat rotation, float lh);
    void Launch(float force, bool isThrow);
};
}  // namespace Tavo::Mechanism

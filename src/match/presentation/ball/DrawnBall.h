#pragma once
#include "match/presentation/ball/BallLook.h"
#include "match/presentation/ball/BallSight.h"
#include "match/presentation/ball/BallTrail.h"
#include "match/presentation/ball/FallingBall.h"
#include "match/presentation/ball/HandOver.h"
#include "match/presentation/ball/WayBack.h"

// The ball as it is seen: in a drawn hand while it is held, never too small to follow, with a trail and a shadow.
class DrawnBall {
public:
    void Step();
    void Draw(float share, float seconds, const SceneObject* drawnHolder, const SceneObject* pitchersGlove);
    void AddTo(RenderScene& scene) const;

    BallSight Sight(float share) const;
    Vec3 place() const { return shown; }
    float bounce() const { return ball.bounced; }            // how fast it has come down in this step, if it did
    Ref<SceneObject> holder() const { return ball.holder; }  // the marker of the game's body that has it
    bool HasThrowPassed(Vec3 glove, float share) const;      // through it, so it has been caught there

private:
    struct Ring {
        float size = 0;
        std::optional<Vec3> landing;  // of a ball that comes down; otherwise it is below it
    };

    bool Fall();  // false where none does
    void Follow(bool wasFree, bool wasPitch);
    void Mark(bool comesDownInTheStands);
    void ThrowBack(Vec3 glove);
    bool isHeld() const { return wayBack.isOn ? wayBack.isOver() : bool(ball.holder); }
    float RadiusAt(Vec3 at) const;

    BallOnField ball;
    std::optional<FallingBall> fall;
    WayBack wayBack;
    HandOver hands;
    Vec3 shown{0};

    BallLook look;
    BallTrail trail;
    Ring ring;
    float amongSpectators = 0;  // by what share it is larger there, to be found at all
};

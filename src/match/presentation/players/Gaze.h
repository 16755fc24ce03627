#pragma once
#include "runtime/base/Math.h"
#include "runtime/object/Ref.h"

namespace Tavo::Mechanism {
class HeadLook;
}
class SceneObject;
struct BallSight;

// Who is to field the ball has his eyes on it, whatever his legs do.
class Gaze {
public:
    explicit Gaze(const SceneObject& body);

    void Turn(SceneObject& head, const BallSight& ball, bool watchesBall, float seconds);

private:
    Ref<Tavo::Mechanism::HeadLook> told;
    Quat look{1, 0, 0, 0};
};

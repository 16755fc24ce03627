#pragma once
#include "runtime/base/Enum.h"
#include "runtime/object/SceneObject.h"

namespace Tavo::Mechanism {
ENUM(MovingPartsState, None, Attach, Fall, Bounce, Ground)

// A cap or a helmet that has come off: it falls, hops up to three times and lies still. It is only for show.
class MovingPartsObject : public Component {
public:
    void SetAttachTo(Ref<SceneObject> hand, float timeToDetach, float momentumZ);
    void DirectDetach(Vec3 position, Vec3 push);
    void Advance(float seconds);
    MovingPartsState state() const { return state_; }

protected:
    void OnFrame() override;

private:
    void Begin(MovingPartsState state, float top, Vec3 push);
    void Fly();
    void NextState();

    MovingPartsState state_ = MovingPartsState::None;
    Ref<SceneObject> AttachTo;
    float MomentumZ = 0;
    int BounceCount = 1;

    // Of the fall or hop that it is in.
    float CurTime = 0, TargetTime = 0, height = 0;
    Vec3 startPos{0}, Momentum{0};
    Quat startQ{1, 0, 0, 0}, targetQ{1, 0, 0, 0};

    FIELDS(Component, MomentumZ)
};
}  // namespace Tavo::Mechanism

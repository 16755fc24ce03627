#pragma once
#include "runtime/body/MotionClip.h"

// Which bones of a pose belong together, so that a part of him can do something else than the rest.
class PoseBones {
public:
    explicit PoseBones(const Skeleton& skeleton);

    void Turn(Pose& pose, float degrees) const;
    void Shift(Pose& pose, Vec3 way) const;
    void PutOnLegs(Pose& pose, const Pose& moving, float weight) const;  // above his belt he goes on
    // An arm that a clip has raised from where it was at first stays there.
    void KeepGestures(Pose& pose, const Pose& gesture, const Pose& first, float weight) const;

    const Skeleton& skeleton;

private:
    size_t pelvis, spine, bat;
    std::vector<size_t> legs;
    std::array<std::vector<size_t>, 3> upperLimbs;  // either arm, and what is above his belt between them
};

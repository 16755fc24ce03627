#pragma once
#include "runtime/body/MotionClip.h"
#include "runtime/object/Shared.h"

// Walks, jogs, sprints, shuffles and backs up, as fast as a body is really moved: its strides follow the ground that
// he covers, so his feet hold it.
class Gait {
public:
    Gait();

    // In his own frame, and for a man of the clips' size. Who is busy above his belt can't turn his back.
    void Advance(Vec3 velocity, float seconds, bool isBusy);
    void Stop() { velocity_ = Vec3(0), turn_ = weight_ = 0; }
    float weight() const { return weight_; }  // 0 while he stands
    float turn() const { return turn_; }      // degrees by which his body should follow where he runs
    void Sample(const Skeleton& skeleton, Pose& pose) const;

private:
    struct Share {
        const MotionClip* clip = nullptr;
        float weight = 0;
    };
    float WantedWeight() const;
    std::array<Share, 4> Shares() const;  // two speeds ahead, aside, back

    std::array<Shared<MotionClip>, 4> ahead;  // from slow to fast
    Shared<MotionClip> aside, back;
    Vec3 velocity_{0};
    float phase = 0, turn_ = 0, weight_ = 0;
};

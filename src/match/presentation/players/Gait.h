#pragma once
#include "runtime/body/MotionClip.h"
#include "runtime/object/Shared.h"

// Walks, jogs, sprints, shuffles and backs up, as fast as a body is really moved: its strides follow the ground that
// he covers, so his feet hold it.
class Gait {
public:
    static constexpr float turnSpeed = 480;  // degrees a second

    Gait();

    // In his own frame, and for a man of the clips' size. Who is busy above his belt can't turn his back.
    void Advance(Vec3 velocity, float seconds, bool isBusy);
    // A cut may show him in full stride
    void Stop() {
        velocity_ = Vec3(0);
        turn_ = weight_ = 0;
        isNew = true;
    }
    float weight() const { return weight_; }  // 0 while he stands
    float speed() const { return glm::length(velocity_); }
    float turn() const { return turn_; }  // degrees by which his body should follow where he runs
    void Sample(const Skeleton& skeleton, Pose& pose) const;

private:
    enum Way { Walk, Jog, Run, Sprint, Right, Left, Back, Ways };

    float WantedWeight() const;
    std::array<float, Ways> WantedShares() const;
    void Mix(float seconds);

    std::array<Shared<MotionClip>, Ways> clips;
    std::array<float, Ways> shares{};  // of each in his stride; who turns back on his heel goes from one to the next
    Vec3 velocity_{0};
    float phase = 0, turn_ = 0, weight_ = 0;
    bool isNew = false;
};

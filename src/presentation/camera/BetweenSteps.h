#pragma once
#include "runtime/world/Camera.h"

// A camera that is moved in fixed steps is drawn from between its last two, so that it is smooth at any frame rate.
class BetweenSteps : public Component {
public:
    // A new shot begins. One that moves with the frames needs no smoothing.
    void Cut(bool movesInSteps);

protected:
    void OnStep() override;
    void OnLateFrame() override;

private:
    bool isOn = false;
    std::optional<Camera::Pose> latest;
    Camera::Pose before;
    int steps = 0;  // since the last frame
    double stepTime = 0;

    FIELDS(Component)
};

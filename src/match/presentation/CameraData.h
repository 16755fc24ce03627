#pragma once
#include <optional>

#include "runtime/base/Enum.h"
#include "runtime/base/Math.h"

// A shot of the match camera.
struct CameraData {
    struct DOF {
        NESTED_ENUM(FocusType, Distance, Position, Object)

        FocusType focusType = FocusType::Distance;
        Vec3 focusPosition{0};
        float focusDistance = 0, aperture = 0, focalLength = 0;  // metres, f-number, millimetres
    };

    std::optional<DOF> dof;
};

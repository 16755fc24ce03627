#pragma once
#include "runtime/base/Enum.h"
#include "runtime/base/Math.h"

// What a shot wants sharp.
struct CameraFocus {
    NESTED_ENUM(FocusType, Distance, Position, Object)

    FocusType focusType = FocusType::Distance;
    Vec3 focusPosition{0};
    float focusDistance = 0, aperture = 0, focalLength = 0;  // metres, f-number, millimetres
};

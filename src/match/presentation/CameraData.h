#pragma once
#include <optional>
#include <string>

#include "foundation/tables/Columns.h"
#include "match/presentation/camera/CameraType.h"
#include "presentation/camera/CameraFocus.h"
#include "runtime/base/Math.h"

// What moves the camera while a shot lasts.
ENUM(CameraActionType, None, TraceTarget, TraceHit, TraceHomerun, BatterLink, WildPitch, StealDefense, NotOut, Max)
ENUM(CameraLevel, _00, _01, _02, _All = 2)

// A shot of the match camera. One that can be mirrored is written for a right-hander.
struct CameraData {
    using DOF = CameraFocus;

    int no = 0;
    CameraActionType action = CameraActionType::None;
    CameraType type = CameraType::None;
    CameraLevel level = CameraLevel::_00;
    Vec3 position{0}, rotation{0};  // degrees down, to the right, and around its view
    float fov = 60, near = 0.3f, far = 1000;
    bool activeName = false;        // the players' names may show
    bool activeCatcherArm = false;  // or the catcher would block the view
    std::string animationClip;      // "-" for none
    Vec3 offset{0};                 // from its target to what it follows
    float damping = 0;
    float shadowDistance = 0;  // 0 for the usual one
    std::optional<DOF> dof;

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        cells.Read(no, Skip(1), action, type, level, position.x, position.y, position.z, rotation.x, rotation.y,
                   rotation.z, fov, near, far, activeName, activeCatcherArm, animationClip, offset.x, offset.y,
                   offset.z, damping);
        if (!cells.isEnd()) cells.Read(shadowDistance);
    }
};

#pragma once
#include <span>
#include <vector>

#include "runtime/base/Math.h"

namespace Tavo::Mechanism {
// The way of a pitch through three or more points: 0 is the release, 1 its end.
class Spline {
public:
    std::vector<Vec3> m_OrigPoints;
    Quat m_Rotation{1, 0, 0, 0};
    Vec3 m_StartPos{0};
    bool m_bApplyRotate = false;
    float m_fRatio = 0;       // between the slowest and the fastest form of the pitch
    float m_fThrowRatio = 1;  // stretches it for another pitching distance

    void Initialize(std::span<const Vec3> points);
    Vec3 FindSplinePoint(float delta) const;  // in its own frame
    Vec3 FindPosition(float delta) const;     // on the field
    Vec3 FindPosition(Quat rotation, Vec3 start, float delta) const {
        return rotation * FindSplinePoint(delta) + start;
    }
};
}  // namespace Tavo::Mechanism

/*
 * Turns a list of points into a smooth path, read by a share from 0 to 1. Each span between two
 * points takes an equal part of that share, whatever its length.
 */
#include "engine/ball/Spline.h"

#include <algorithm>

namespace Tavo::Mechanism {
namespace {
// Between two values, at a pace that leads over into that of the next span.
float PacedBetween(float from, float to, float next, float share) {
    float change = to - from, nextChange = next - to;
    return from + share * (change + (1 - share) * (change - nextChange) / 2);
}
}  // namespace

void Spline::Initialize(std::span<const Vec3> points) {
    m_fRatio = 0;
    m_OrigPoints.assign(points.begin(), points.end());
}

Vec3 Spline::FindSplinePoint(float delta) const {
    const auto& points = m_OrigPoints;
    int last = int(points.size()) - 1;
    if (last < 2) return {};
    float along = float(last) * (delta > 0 ? std::min(delta, 1.0f) : 0);
    // Keeps the end in the last span: with five points, 0.6 is span 2 at 0.4, and 1 is span 3 at
    // 1.
    int span = std::min(int(along), last - 1);
    float u = along - float(span), rest = 1 - u;

    Vec3 from = points[span], to = points[span + 1], next = points[std::min(span + 2, last)];
    Vec3 leaving = (to - points[std::max(span - 1, 0)]) / 2.0f, arriving = (next - from) / 2.0f;
    Vec3 point = rest * rest * ((1 + 2 * u) * from + u * leaving) + u * u * ((3 - 2 * u) * to - rest * arriving);
    // Height and depth follow the cubic only in the last two spans; x does everywhere.
    if (span < last - 2) {
        point.y = PacedBetween(from.y, to.y, next.y, u);
        point.z = PacedBetween(from.z, to.z, next.z, u);
    }
    point.z *= m_fThrowRatio;
    return point;
}

Vec3 Spline::FindPosition(float delta) const {
    return m_bApplyRotate ? FindPosition(m_Rotation, m_StartPos, delta) : FindSplinePoint(delta);
}
}  // namespace Tavo::Mechanism

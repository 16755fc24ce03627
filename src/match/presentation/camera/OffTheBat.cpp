#include "match/presentation/camera/OffTheBat.h"

#include "engine/core/Geometry.h"

namespace Match {
namespace {
// In half heights of the picture, from its middle: above are the scoreboard and the buttons.
constexpr Vec2 calm{1.3f, 0.5f}, edge{1.55f, 0.63f};

Vec3 WayTo(Vec3 ball, const Camera::Pose& pose) { return glm::conjugate(pose.turn) * (ball - pose.at); }

// Tangents, to the right and up.
Vec2 PlaceOf(Vec3 ball, const Camera::Pose& pose) {
    const Vec3 way = WayTo(ball, pose);
    return Vec2(way) / way.z;
}

float HalfHeight(const Camera::Pose& pose) { return std::tan(glm::radians(pose.fieldOfView / 2)); }

// How far beyond those limits the ball is: 1 is on them.
float Beyond(Vec2 place, Vec2 limits) { return std::max(std::abs(place.x) / limits.x, std::abs(place.y) / limits.y); }

Quat TurnedBy(Quat turn, Vec2 rightAndUp) {
    const Vec3 ahead = Engine::Forward(turn);
    return Engine::Euler({-glm::degrees(std::asin(ahead.y)) - rightAndUp.y, Engine::Heading(ahead) + rightAndUp.x, 0});
}

// The lower edge stays: what nobody should see is below it.
void Open(Camera::Pose& pose, float widest, Vec2 place, float share) {
    const float half = HalfHeight(pose), wanted = glm::degrees(2 * std::atan(half * Beyond(place / half, calm)));
    const float more = share * (std::min(wanted, widest) - pose.fieldOfView);
    if (more <= 0) return;
    pose.fieldOfView += more;
    pose.turn = TurnedBy(pose.turn, {0, more / 2});
}

void Turn(Camera::Pose& pose, Vec2 place) {
    const Vec2 reach = edge * HalfHeight(pose);
    pose.turn = TurnedBy(pose.turn, glm::degrees(glm::atan(place) - glm::atan(glm::clamp(place, -reach, reach))));
}
}  // namespace

Camera::Pose OffTheBat::Follow(Camera::Pose pose, float viewOfPitch, Vec3 ball, float seconds) {
    constexpr float wider = 1.8f, widest = 58;  // degrees
    constexpr float softness = 0.12f;           // seconds
    if (WayTo(ball, pose).z <= 0) return pose;  // it has passed him
    Open(pose, std::min(wider * viewOfPitch, widest), PlaceOf(ball, pose), 1 - std::exp(-seconds / softness));
    Turn(pose, PlaceOf(ball, pose));
    return pose;
}

Vec2 OffTheBat::PlaceInPicture(Vec3 ball, const Camera::Pose& pose) {
    return WayTo(ball, pose).z > 0 ? glm::clamp(PlaceOf(ball, pose) / HalfHeight(pose), -edge, edge) : Vec2(0);
}
}  // namespace Match

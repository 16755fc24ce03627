#include "match/presentation/camera/PlayFrame.h"

#include "engine/core/Geometry.h"

namespace Match {
namespace {
// In half heights of the picture, from its middle: how far people are seen clear of the buttons, and a ball at all. The
// buttons are below, so we look a little lower than the middle of what we show.
constexpr Vec2 clearReach{1, 0.75f}, ballReach{1.4f, 0.9f};
constexpr float lookLower = 0.15f;
constexpr float widestForBall = 54, widerForRunner = 1.3f;
constexpr float softness = 0.35f;  // seconds

// To the right and up, in degrees.
Vec2 Bearing(Vec3 from, Vec3 to) {
    const Vec3 way = to - from;
    return {Engine::Heading(way), glm::degrees(std::atan2(way.y, glm::length(Engine::XZ(way))))};
}

Vec2 Aside(const PlayFrame::Scene& scene, Vec3 point) {
    const Vec2 turn = Bearing(scene.eye, point) - Bearing(scene.eye, scene.play);
    return {std::remainder(turn.x, 360.0f), turn.y};
}

// In degrees, for a picture of that field of view.
Vec2 Reach(float view, Vec2 halves) { return glm::degrees(glm::atan(halves * std::tan(glm::radians(view / 2)))); }

// The field of view that shows so many degrees to each side of its middle.
float ViewThatShows(Vec2 reach) {
    const Vec2 halves = glm::tan(glm::radians(glm::min(reach, Vec2(80)))) / clearReach;
    return glm::degrees(2 * std::atan(std::max(halves.x, halves.y)));
}
}  // namespace

void PlayFrame::Keep(const Scene& scene, float seconds) {
    Vec2 low{0}, high{0};
    if (scene.ball) {
        const Vec2 ball = Aside(scene, *scene.ball), room = 2.0f * Reach(widestForBall, clearReach);
        low = glm::max(glm::min(ball, Vec2(0)), ball - room), high = glm::min(glm::max(ball, Vec2(0)), ball + room);
    }
    if (scene.runner) {
        const Vec2 runner = Aside(scene, *scene.runner), lower = glm::min(low, runner), higher = glm::max(high, runner);
        if (ViewThatShows((higher - lower) / 2.0f) <= widerForRunner * closest) low = lower, high = higher;
    }

    const float wanted = std::max(closest, ViewThatShows((high - low) / 2.0f));
    const float share = view > 0 ? 1 - std::exp(-seconds / softness) : 1;
    aside = glm::mix(aside, (low + high) / 2.0f - Vec2(0, lookLower * wanted / 2), share);
    view = glm::mix(view, wanted, share);
    if (scene.ball) {
        const Vec2 ball = Aside(scene, *scene.ball), reach = Reach(view, ballReach);
        aside = glm::clamp(aside, ball - reach, ball + reach);
    }
}

Vec3 PlayFrame::LookAt(const Scene& scene) const {
    const Vec2 turn = Bearing(scene.eye, scene.play) + aside;
    const float distance = glm::distance(scene.eye, scene.play);
    return scene.eye + Engine::Forward(Engine::Euler({-turn.y, turn.x, 0})) * distance;
}
}  // namespace Match

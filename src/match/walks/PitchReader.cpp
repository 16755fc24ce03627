#include "match/walks/PitchReader.h"

#include <algorithm>
#include <numbers>

#include "match/rules/MatchUtility.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Error.h"

namespace Match {
namespace {
constexpr float everything = 9;
constexpr PersonKind personKinds[] = {
    {"reader", 0.03f, 0.15f},  {"beginner", 0.07f, everything}, {"practised", 0.03f, 0.07f},
    {"random", 0, everything}, {"patient", 0.03f, -everything},  // he never swings
    {"picky", 0.03f, -0.12f},  {"hacker", 0.03f, everything},
    {"clumsy", 0.06f, everything, 0.075f, 0.25f},
};

Vec2 Slope(Vec3 from, Vec3 to) { return (Vec2(to) - Vec2(from)) / (to.z - from.z); }
}  // namespace

const PersonKind& PersonKind::Named(std::string_view name) {
    const auto found = std::ranges::find(personKinds, name, &PersonKind::name);
    if (found == std::end(personKinds)) throw Error("there is no such person");
    return *found;
}

void PitchReader::GetReady() {
    constexpr float longestFlight = 0.9f;  // in real seconds
    constexpr float finger = 0.06f;
    seen.clear();
    isDone = kind.sleepy > 0 && chance.Chance(kind.sleepy);
    slip = (kind.hand > 0 ? lateness + kind.lateness + Gauss() * kind.hand : chance.Float(0, longestFlight)) * Clock::TimeScale();
    fingerSlip = Vec2(Gauss(), Gauss()) * finger;
}

std::optional<double> PitchReader::Look(const PitchSight& sight, double now) {
    if (seen.empty()) released = now;
    seen.push_back(sight);
    const PitchSight &first = seen.front(), &before = seen[seen.size() / 2];
    auto growsSince = [&](const PitchSight& then) { return std::log2(sight.growth / then.growth); };
    if (isDone || growsSince(first) <= 0) return {};
    if (sight.ring && before.ring && *before.ring > *sight.ring) {
        ripeness = std::log2(sight.growth) + *sight.ring * growsSince(before) / (*before.ring - *sight.ring);
        lesson = leastLesson;
    }
    const double due = now + (now - released) * (ripeness - std::log2(sight.growth)) / growsSince(first);
    const double press = (kind.hand > 0 ? due : released) + slip;
    if (press > now) return {};
    isDone = true;
    return MatchUtility::DistanceFromZone(crossing()) > kind.chase ? std::nullopt : std::optional(press);
}

void PitchReader::Hear(std::string_view fault) {
    const bool isLate = fault == "Late";
    if (!isLate && fault != "Early") return;
    if (isLate != wasLate) lesson = std::max(lesson / 2, leastLesson);
    wasLate = isLate;
    ripeness += isLate ? -lesson : lesson;
}

Vec2 PitchReader::crossing() const {
    const PitchSight& now = seen.back();
    if (now.spot) return *now.spot;
    // The curve that it has flown so far, drawn on to the plate
    const Vec3 first = seen.front().ball, middle = seen[seen.size() / 2].ball;
    if (first.z <= middle.z || middle.z <= now.ball.z) return Vec2(now.ball);
    const Vec2 slope = Slope(middle, now.ball), bend = (slope - Slope(first, middle)) / (now.ball.z - first.z);
    return Vec2(now.ball) - now.ball.z * (slope - middle.z * bend);
}

float PitchReader::Gauss() {
    const float radius = std::sqrt(-2 * std::log(chance.Float(1e-6f, 1)));
    return radius * std::cos(chance.Float(0, 2 * std::numbers::pi_v<float>));
}
}  // namespace Match

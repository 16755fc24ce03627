#include "match/presentation/ball/HomeRunEnd.h"

#include "engine/core/Geometry.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/Plans.h"
#include "presentation/park/ParkPlan.h"

namespace {
using Tier = ParkPlan::Tier;

bool IsInCentre(float angle) { return std::abs(angle) < ParkPlan::battersEye; }

// The angle and the metres behind the wall of a place there.
Vec2 FromWall(const FieldShape& field, Vec3 place) {
    constexpr int closeEnough = 4;  // steps: what is behind a place at the wall lies at nearly the same angle
    auto polar = [](Vec3 at) { return Vec2(Engine::Heading(at), glm::length(Engine::XZ(at))); };
    const Vec2 sought = polar(place);
    Vec2 found(sought.x, sought.y - field.ToWall(sought.x));
    for (int i = 0; i < closeEnough; ++i) found += sought - polar(field.AtWall(found.x, found.y));
    return found;
}

bool IsInField(const FieldShape& field, Vec3 place) {
    return glm::length(Engine::XZ(place)) < field.ToWall(Engine::Heading(place));
}

// Whose people reach what flies there.
const Tier* TierAt(const ParkPlan& park, float angle, float behind) {
    constexpr float reach = 0.8f;
    for (const Tier* tier : {&park.upper, &park.lower})
        if (tier->Reaches(angle) && behind > tier->behind - reach && behind < tier->behind + tier->depth + reach)
            return tier;
    return nullptr;
}

// Lower than that it is out of sight, behind the last row.
float HiddenAt(const ParkPlan& park, float angle, float behind) {
    const Tier& last = park.upper.Reaches(angle) ? park.upper : park.lower;
    const float toWall = park.shape.ToWall(angle);
    return (last.back + ParkPlan::backWall) * (toWall + behind) / (toWall + last.behind + last.depth);
}

// Of what a falling ball meets there first: hands, the ledge before the first row, or centre field's lawn and screen.
float HeightAt(const ParkPlan& park, float angle, float behind) {
    constexpr float hands = 1;
    if (const Tier* tier = TierAt(park, angle, behind)) return tier->HeightAt(tier->RowAt(behind)) + hands;
    if (behind < park.lower.behind) return FieldShape::wallTop;
    if (!IsInCentre(angle)) return HiddenAt(park, angle, behind);
    return park.lawnHeight() + (behind < ParkPlan::screenBehind ? 0 : ParkPlan::screenSize.y);
}

// A row or two down, or up from the ledge, and away from the stairs.
Vec3 SeatNear(const ParkPlan& park, const Tier& tier, float angle, float behind) {
    constexpr float rowsDown = 2, aside = 1.6f, lap = 0.5f;  // metres
    const float row = std::clamp(std::floor(tier.RowAt(behind)) - rowsDown, 0.0f, float(tier.rows - 1)) + 0.6f;
    const float turn = glm::degrees(aside / park.shape.ToWall(angle));
    const float seat = angle + std::copysign(turn, std::remainder(angle, ParkPlan::aisleEvery));
    return park.shape.AtWall(tier.Reaches(seat) ? seat : angle, tier.BehindAt(row), tier.HeightAt(row) + lap);
}

// So that it flies a little higher than both.
Vec3 VelocityTo(Vec3 to, Vec3 from) {
    constexpr float gravity = 9.81f, above = 1.3f;
    const float top = std::max(from.y, to.y) + above;
    const float up = std::sqrt(2 * gravity * (top - from.y));
    const float seconds = up / gravity + std::sqrt(2 * (top - to.y) / gravity);
    return {(to.x - from.x) / seconds, up, (to.z - from.z) / seconds};
}

HomeRunEnd EndOf(const Engine::BallPhysics& ball) {
    constexpr float interval = 0.02f, onLawn = 6, outOfSight = 4;  // metres: behind the wall, and below the lawn's edge
    const ParkPlan park(Engine::Instance::INFO_CONTAINER().stadiumTID);
    const float onTheGround = ball.GetImpactTime(0);
    HomeRunEnd end;
    for (end.time = ball.GetBallBounceItem(0).Max_Height_Time; end.time < onTheGround; end.time += interval) {
        end.place = ball.GetPosition(end.time);
        if (IsInField(park.shape, end.place)) {
            end.watched = end.place;
            continue;
        }
        const Vec2 spot = FromWall(park.shape, end.place);
        const float angle = spot.x, behind = spot.y;
        const Tier* tier = TierAt(park, angle, std::max(behind, park.lower.behind));
        if (tier) end.watched = SeatNear(park, *tier, angle, behind);
        end.isAtScreen = !tier && IsInCentre(angle);
        if (end.isAtScreen) end.watched = park.screenMiddle();
        if (behind < 0 || end.place.y > HeightAt(park, angle, behind)) continue;
        const bool isOnLawn = !tier && IsInCentre(angle) && end.place.y > park.lawnHeight() - 1;
        if (!tier && !isOnLawn) return end;
        if (tier) end.watched = end.place;
        end.last = tier ? SeatNear(park, *tier, angle, behind)
                        : park.shape.AtWall(angle, onLawn, park.lawnHeight() - outOfSight);
        end.velocity = VelocityTo(end.last, end.place);
        return end;
    }
    return end;
}
}  // namespace

const HomeRunEnd& HomeRunEnd::Now() {
    static HomeRunEnd end;
    static std::pair<int, Vec3> known;  // the ground, and where that ball would land
    const Engine::BallPhysics& ball = Engine::Plans::Ball();
    const std::pair now(Engine::Instance::INFO_CONTAINER().stadiumTID, ball.GetImpactPosition(0));
    if (known != now) {
        known = now;
        end = EndOf(ball);
    }
    return end;
}

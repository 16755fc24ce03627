/*
 * Describes a ballpark as a distance from home plate for each heading, built from three fence
 * distances. Those come from the stadium table, or from the defaults if it has no such stadium.
 * AtWall places points by sampling ToWall, while HeightAt stands apart and gives the slope of the
 * mound.
 */
#include "engine/field/FieldShape.h"

#include "engine/tables/StadiumTBL.h"

FieldShape FieldShape::Of(int stadiumTID) {
    auto stadium = StadiumTBL::GetData(stadiumTID);
    return stadium ? FieldShape{stadium->info.penceL, stadium->info.penceC, stadium->info.penceR} : FieldShape{};
}

float FieldShape::ToWall(float angle) const {
    // Brings any angle into -180 to 180, so 350 becomes -10 and uses the left pole.
    angle = std::remainder(angle, 360.0f);
    float pole = angle < 0 ? left : right;
    angle = std::abs(angle);
    float turn = glm::radians(angle);
    // The cosine is 1 at dead centre and 0 at 45 degrees, which blends the centre distance into
    // the pole distance.
    if (angle <= foulPole) return glm::mix(pole, centre, std::cos(2 * turn));
    // Straight from the pole until it is nearest to home plate, then around behind it.
    constexpr float nearest = 119, backstop = 17;
    float there = pole * std::cos(glm::radians(nearest - foulPole));
    // A straight line in polar form. At the foul pole the two cosines cancel, so it joins the
    // fence without a gap.
    if (angle <= nearest) return there / std::cos(turn - glm::radians(nearest));
    return glm::mix(there, backstop, glm::smoothstep(nearest, 180.0f, angle));
}

Vec3 FieldShape::AtWall(float angle, float behind, float height) const {
    auto at = [&](float angle) {
        float turn = glm::radians(angle);
        return Vec2(std::sin(turn), std::cos(turn)) * ToWall(angle);
    };
    // The wall's direction is taken from points 3 degrees to either side. Its normal points
    // outward, so a positive `behind` lies beyond the wall.
    Vec2 along = glm::normalize(at(angle + 3) - at(angle - 3)), place = at(angle) + Vec2(-along.y, along.x) * behind;
    return {place.x, height, place.y};
}

float FieldShape::HeightAt(float x, float z) {
    float away = glm::distance(Vec2(x, z), Vec2(mound.x, mound.z));
    // Flat around the rubber, then down to the grass.
    return moundHeight * std::clamp((moundRadius - away) / (moundRadius - moundTopRadius), 0.0f, 1.0f);
}

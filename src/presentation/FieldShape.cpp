#include "presentation/FieldShape.h"

float FieldShape::ToWall(float angle) {
    angle = std::abs(std::remainder(angle, 360.0f));
    float turn = glm::radians(angle);
    if (angle <= 45) return 99 + 23 * std::cos(2 * turn);
    // Straight from the pole until it is nearest to home plate, then around behind it.
    constexpr float nearest = 119, there = 27.3f, backstop = 17;
    if (angle <= nearest) return there / std::cos(turn - glm::radians(nearest));
    return glm::mix(there, backstop, glm::smoothstep(nearest, 180.0f, angle));
}

Vec3 FieldShape::AtWall(float angle, float behind, float height) {
    auto at = [](float angle) {
        float turn = glm::radians(angle);
        return Vec2(std::sin(turn), std::cos(turn)) * ToWall(angle);
    };
    Vec2 along = glm::normalize(at(angle + 3) - at(angle - 3)), place = at(angle) + Vec2(-along.y, along.x) * behind;
    return {place.x, height, place.y};
}

float FieldShape::HeightAt(float x, float z) {
    float away = glm::distance(Vec2(x, z), Vec2(mound.x, mound.z));
    // Flat around the rubber, then down to the grass.
    return moundHeight * std::clamp((moundRadius - away) / (moundRadius - 1.2f), 0.0f, 1.0f);
}

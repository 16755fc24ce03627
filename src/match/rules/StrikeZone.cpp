#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "match/rules/RuleValues.h"

namespace Match::MatchUtility {
void CalcStrikeZone() {
    const float halfWidth = Value(Common::Szone_Width) / 2, bottom = Value(Common::Szone_YPos);
    auto& field = Engine::Instance::INFO_CONTAINER();
    field.strikeZoneSize = {{-halfWidth, bottom}, {halfWidth, bottom + Value(Common::Szone_Height)}};
    field.strikeZoneCenter = {field.strikeZoneSize.center(), 0};
}

const Box& strikeZoneSize() { return Engine::Instance::INFO_CONTAINER().strikeZoneSize; }
Vec2 strikeZoneCenter() { return strikeZoneSize().center(); }

bool CheckStrikeZone(Vec2 point) {
    const Box& zone = strikeZoneSize();
    return zone.contains(point) && point.x > zone.min.x && point.y > zone.min.y;
}

float DistanceFromZone(Vec2 point) {
    const Vec2 beyond = glm::abs(point - strikeZoneCenter()) - strikeZoneSize().size() * 0.5f;
    return std::max(beyond.x, beyond.y);
}

bool IsLinePitch(Vec2 point) {
    const Box& zone = strikeZoneSize();
    const Vec2 ninth = zone.size() / 9.0f, corner = zone.min + Vec2(ninth.x, -ninth.y);
    return zone.contains(point) && !Box{corner, corner + ninth * 7.0f}.contains(point);
}

PitchCourse GetPitchCourse(Vec2 point) {
    const Box& zone = strikeZoneSize();
    const Vec2 cell = zone.size() / 3.0f;
    const int row = point.y > zone.max.y - cell.y ? 0 : point.y > zone.min.y + cell.y ? 1 : 2;
    const int column = point.x < zone.min.x + cell.x ? 0 : point.x < zone.max.x - cell.x ? 1 : 2;
    return PitchCourse(row * 3 + column);
}

strikezoneArea GetStrikeZoneArea(Vec2 point) {
    using enum strikezoneArea;
    if (strikeZoneSize().contains(point)) return strikezoneArea(+top_left + +GetPitchCourse(point));
    const bool isLeft = point.x < strikeZoneCenter().x;
    if (point.y > strikeZoneCenter().y) return isLeft ? out_top_left : out_top_right;
    return isLeft ? out_bottom_left : out_bottom_right;
}
}  // namespace Match::MatchUtility

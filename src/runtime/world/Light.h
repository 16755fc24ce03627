#pragma once
#include "runtime/base/Color.h"
#include "runtime/base/Enum.h"
#include "runtime/world/WorldPart.h"

// Shines ahead from its object: the one sun, lamps to all sides, and spotlights.
class Light : public WorldPart {
public:
    NESTED_ENUM(Kind, Sun, Lamp, Spot)

    Kind kind = Kind::Sun;
    Color color = Color::Hex(0x80705A);
    float intensity = 1;
    float shadowStrength = 1;      // of the sun
    float reach = 10, angle = 30;  // of lamps in metres; of a spotlight in degrees to each side

    void AddTo(RenderScene& scene) override;

    FIELDS(WorldPart, kind, color, intensity, shadowStrength, reach, angle)
};

#include "runtime/world/Light.h"

#include "runtime/draw/RenderScene.h"
#include "runtime/object/Reflect.h"

COMPONENT(Light)

void Light::AddTo(RenderScene& scene) {
    Vec3 way = object().WorldRotation() * Vec3(0, 0, 1);
    Color light{color.r * intensity, color.g * intensity, color.b * intensity, 1};
    if (kind == Kind::Sun)
        scene.sun = {way, light, shadowStrength};
    else
        scene.lamps.push_back({object().WorldPosition(), way, light, reach, kind == Kind::Spot ? angle : 180});
}

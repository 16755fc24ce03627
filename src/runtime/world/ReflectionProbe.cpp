#include "runtime/world/ReflectionProbe.h"

#include "runtime/draw/Material.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/World.h"

COMPONENT(ReflectionProbe)

void ReflectionProbe::AddTo(RenderScene& scene) {
    Shared<Texture> shown = baked || !World::sky ? baked : World::sky->GetTexture("_Tex");
    scene.mirror = {shown.get(), intensity};
}

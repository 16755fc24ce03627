#pragma once
#include "runtime/object/Shared.h"
#include "runtime/world/WorldPart.h"

class Texture;

// Lets shiny surfaces mirror a panorama: a wet field, a polished helmet.
class ReflectionProbe : public WorldPart {
public:
    float intensity = 1;
    Shared<Texture> baked;  // none: what the sky shows

    void AddTo(RenderScene& scene) override;

    FIELDS(WorldPart, intensity, baked)
};

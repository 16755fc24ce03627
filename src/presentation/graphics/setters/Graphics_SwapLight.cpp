#include "presentation/graphics/setters/Graphics_SwapLight.h"

#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/ReflectionProbe.h"
#include "runtime/world/World.h"

RECORD(Graphics_SwapLight::Probes)
COMPONENT(Graphics_SwapLight)

void Graphics_SwapLight::Prepare() {
    if (isPrepared) return;
    isPrepared = true;
    brightDatas = World::lightmaps;
    for (size_t i = 0; i < lightMap.size(); ++i)
        darkDatas.push_back({lightMap[i], i < dir.size() ? dir[i] : Shared<Texture>()});
}

void Graphics_SwapLight::Show(Set set) {
    Prepare();
    auto place = size_t(set);
    World::lightmaps = set == Set::Dark ? darkDatas : brightDatas;
    if (place < lightProbe.size()) World::lightProbes = {lightProbe[place].above, lightProbe[place].below};
    if (probeComponent && place < reflectionProbe.size()) probeComponent->baked = reflectionProbe[place];
}

void Graphics_SwapLight::SwapLightmapData() {
    swapLight = !swapLight;
    Show(swapLight ? Set::Dark : Set::Bright);
}

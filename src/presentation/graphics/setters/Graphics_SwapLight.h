#pragma once
#include "runtime/draw/RenderScene.h"
#include "runtime/object/Component.h"
#include "runtime/object/Record.h"

class ReflectionProbe;

// Switches a scene between two sets of baked light: the bright one it came with, and a dark one.
class Graphics_SwapLight : public Component {
public:
    struct Probes : Record {
        Color above, below;

        FIELDS(Record, above, below)
    };

    void SwapLightmapData();
    void DarkLightmap() { Show(Set::Dark); }
    void BrightLightmap() { Show(Set::Bright); }

protected:
    void OnStarted() override { Prepare(); }

private:
    enum class Set { Bright, Dark };
    void Prepare();
    void Show(Set set);

    std::vector<Shared<Texture>> lightMap, dir;  // the dark set's
    std::vector<Probes> lightProbe;              // bright, dark
    std::vector<Shared<Texture>> reflectionProbe;
    Ref<ReflectionProbe> probeComponent;
    bool swapLight = false;  // the dark set is shown

    std::vector<Lightmap> brightDatas, darkDatas;
    bool isPrepared = false;

    FIELDS(Component, lightMap, dir, lightProbe, reflectionProbe, probeComponent, swapLight)
    METHODS(SwapLightmapData, DarkLightmap, BrightLightmap)
};

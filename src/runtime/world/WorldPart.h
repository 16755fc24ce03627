#pragma once
#include "runtime/object/Component.h"

class Renderer;
struct RenderScene;

// What can be seen in the 3D world, or lights it. It adds itself to each picture.
class WorldPart : public Component {
public:
    virtual void AddTo(RenderScene& scene) {}
    virtual void Paint(Renderer& renderer) {}  // textures of its own, before the cameras take their pictures

protected:
    void OnShown() override;
    void OnHidden() override;
    uint32_t layers() const;  // the object's, as cameras choose them

    FIELDS(Component)
};

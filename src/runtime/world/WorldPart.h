#pragma once
#include "runtime/object/Component.h"

struct RenderScene;

// What can be seen in the 3D world, or lights it. It adds itself to each picture.
class WorldPart : public Component {
public:
    virtual void AddTo(RenderScene& scene) {}

protected:
    void OnShown() override;
    void OnHidden() override;
    uint32_t layers() const;  // the object's, as cameras choose them

    FIELDS(Component)
};

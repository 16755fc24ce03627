#pragma once
#include "runtime/object/SceneObject.h"

// Layers over the whole screen, each drawn above those of a lower depth.
class DepthManager : public Component {
public:
    SceneObject& GetDepthObject(int depth);  // made when it is first asked for

private:
    SceneObject& AddDepthObject(int depth, size_t place);

    FIELDS(Component)
};

#pragma once
#include "runtime/object/Component.h"

// The one object on which a developer's log tools stand.
class DevLogManager : public Component {
public:
    static void Active(const Ref<SceneObject>& parent);  // it outlives a scene unless its parent doesn't
    void Initialize();

    static inline Ref<DevLogManager> logTool;

private:
    FIELDS(Component)
};

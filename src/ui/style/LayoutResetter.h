#pragma once
#include <vector>

#include "runtime/object/Component.h"

class LayoutRect;

// Has parts of the interface laid out as soon as the frame's work is done, before anybody draws or measures them.
class LayoutResetter : public Component {
public:
    void Resetting() { isReset = true; }
    // Marks an object; one without a resetter gets its own, or is left alone.
    static void Resetting(const Ref<SceneObject>& object, bool isAddComponent = true);

protected:
    void OnLateFrame() override;

private:
    std::vector<Ref<LayoutRect>> rectTransforms;
    bool isReset = false;

    FIELDS(Component, rectTransforms, isReset)
};

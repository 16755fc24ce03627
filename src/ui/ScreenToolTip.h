#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/ui/Touches.h"

// Explains the element it stands on when that is held for a while.
class ScreenToolTip : public Component, public PointerTarget {
public:
    std::string text;
    Ref<SceneObject> pivot;  // where it opens; without one, under the finger

    bool OnPointerDown(const Pointer&) override;
    bool OnPointerUp(const Pointer&) override;

protected:
    void OnHidden() override;

private:
    void Open();

    float delay = 0.5f;
    bool triggered = false;

    FIELDS(Component, text, delay, pivot)
};

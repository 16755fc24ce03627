#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/ui/Touches.h"

// Explains the element it stands on when a finger holds it for a while, or a mouse rests there.
class ScreenToolTip : public Component, public PointerTarget {
public:
    std::string text;        // or else
    int stringTID = 0;       // the id of one
    Ref<SceneObject> pivot;  // where it opens; without one, beside the finger

    void OnPointerEnter(const Pointer& pointer) override { OnPointerDown(pointer); }
    void OnPointerExit(const Pointer&) override { OnHidden(); }
    bool OnPointerDown(const Pointer&) override;
    bool OnPointerUp(const Pointer&) override;

protected:
    void OnHidden() override;

private:
    void Open();

    float delay = 0.5f;
    bool triggered = false;

    FIELDS(Component, text, stringTID, delay, pivot)
};

#pragma once
#include <optional>

#include "runtime/base/Math.h"
#include "runtime/object/Component.h"
#include "runtime/ui/Tween.h"

// A card sinks while it is pressed, and stands out of its row while it is chosen.
class CardSelect : public Component {
public:
    struct Option {
        bool interactable = true;
    };

    void Init(Option newOption);  // where it lies then is its place
    void OnPressed();
    void OnReleased();
    void SetSelected(bool value);
    void ResetPosition();

private:
    LayoutRect& moved() const;
    Vec2 Place();
    void PlayTween(float y);

    Option option;
    std::optional<Vec2> initPosition;
    bool isSelected = false;
    Tween tween;

    float clickedOffset = -10, selectedOffset = 10;
    Ref<LayoutRect> rectTransform;  // without one, its own

    FIELDS(Component, clickedOffset, selectedOffset, rectTransform)
    METHODS(OnPressed, OnReleased, SetSelected, ResetPosition)
};

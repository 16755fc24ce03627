#pragma once
#include "runtime/base/Enum.h"
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"
#include "runtime/ui/Graphic.h"
#include "runtime/ui/Touches.h"

// A control that can be touched. It shows its state on its target: a panel has a look for each, and any other graphic is
// tinted.
class Selectable : public Component, public PointerTarget {
public:
    NESTED_ENUM(State, Normal, Highlighted, Pressed, Disabled)

    bool Interactable() const { return interactable; }
    void SetInteractable(bool value);
    bool isInteractable() const;  // also as far as the groups above allow it
    Ref<Graphic> targetGraphic;
    Ref<Graphic> label;  // sinks with a pressed button, and pales with a disabled one
    State state() const { return shown; }
    void ClearState();  // as if never touched

    void OnPointerEnter(const Pointer&) override;
    void OnPointerExit(const Pointer&) override;
    bool OnPointerDown(const Pointer&) override;
    bool OnPointerUp(const Pointer&) override;

protected:
    virtual void ShowState(State state);
    void OnShown() override;
    void OnHidden() override;
    void OnLateFrame() override;  // a group above may have locked it
    void Refresh();

    Color normalColor, highlightedColor, pressedColor{0.78f, 0.78f, 0.78f, 1}, disabledColor{0.78f, 0.78f, 0.78f, 0.5f};

private:
    State Current() const;

    bool interactable = true, isOver = false, isDown = false;
    State shown = State::Normal;
    float sunk = 0;
    Color labelColor;

    FIELDS(Component, interactable, targetGraphic, label, normalColor, highlightedColor, pressedColor, disabledColor)
};

class Button : public Selectable {
public:
    Event<> onClick;

    bool OnPointerClick(const Pointer&) override;
    void Click();  // as if touched

    FIELDS(Selectable, onClick)
};

// On or off. Of the toggles in one group only one is on.
class Toggle : public Selectable {
public:
    Event<bool> onChange;
    Ref<SceneObject> onMark, offMark;  // shown in one of the two states
    Ref<SceneObject> group;            // the object whose toggles below exclude each other

    bool isOn() const { return on; }
    void SetOn(bool value);  // raises onChange when it changes
    bool OnPointerClick(const Pointer&) override;

protected:
    void OnCreated() override;

private:
    void ShowMarks();

    bool on = false;

    FIELDS(Selectable, onChange, onMark, offMark, group, on)
};

// A handle that is drawn along a line.
class Slider : public Selectable {
public:
    Event<float> onChange;
    Ref<LayoutRect> fillRect, handleRect;

    float Min() const { return min; }
    float Max() const { return max; }
    void SetRange(float newMin, float newMax);
    float Value() const { return value; }
    void SetValue(float newValue);  // raises onChange when the clamped value differs
    float Fraction() const { return max > min ? (value - min) / (max - min) : 0; }

    bool OnPointerDown(const Pointer& pointer) override;
    bool OnBeginDrag(const Pointer&) override { return isInteractable(); }
    void OnDrag(const Pointer& pointer) override;
    void OnEndDrag(const Pointer& pointer) override { OnPointerUp(pointer); }

protected:
    void OnCreated() override;

private:
    void Follow(const Pointer& pointer);
    void ShowValue();

    float min = 0, max = 1, value = 0;
    bool wholeNumbers = false;

    FIELDS(Selectable, onChange, fillRect, handleRect, min, max, value, wholeNumbers)
};

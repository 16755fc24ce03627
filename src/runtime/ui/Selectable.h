#pragma once
#include "runtime/base/Enum.h"
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"
#include "runtime/ui/Graphic.h"
#include "runtime/ui/Touches.h"

class Image;

// A control that can be touched, or reached with the Tab key. It shows its state on its target and the others: a panel
// has a look for each state, any other graphic pales when the control is disabled.
class Selectable : public Component, public PointerTarget, public KeyTarget {
public:
    NESTED_ENUM(State, Normal, Highlighted, Pressed, Disabled)

    bool Interactable() const { return interactable; }
    void SetInteractable(bool value);
    bool isInteractable() const;  // also as far as the groups above allow it
    Ref<Graphic> targetGraphic;   // one that is no panel is tinted with the four colours
    Ref<Graphic> label;
    Ref<Image> icon;
    std::vector<Ref<Graphic>> others;
    Ref<LayoutRect> content;  // what sinks with a pressed button; without it, the label
    bool leadsAway = false;   // it closes what it stands in: the Tab key comes to it last
    State state() const { return shown; }
    void SetLabelColor(Color value);
    // Of a target that is no panel; a panel takes the normal one and has its own look for the others.
    void SetStateColor(State state, Color value);
    Color StateColor(State state) const { return const_cast<Selectable*>(this)->ColorOf(state); }

    void OnPointerEnter(const Pointer&) override;
    void OnPointerExit(const Pointer&) override;
    bool OnPointerDown(const Pointer&) override;
    bool OnPointerUp(const Pointer&) override;
    void OnSelected() override;
    void OnDeselected() override;
    bool OnKey(std::string_view key, bool control, bool shift) override;

protected:
    virtual void ShowState(State state);
    virtual void Use() {}  // the Enter key does what a touch does
    void OnShown() override;
    void OnHidden() override;
    void OnLateFrame() override;  // a group above may have locked it
    void Refresh();
    void Follow(const Ref<Graphic>& graphic, State state);

    Color normalColor, highlightedColor, pressedColor{0.78f, 0.78f, 0.78f, 1}, disabledColor{0.78f, 0.78f, 0.78f, 0.5f};

private:
    struct Paled {
        Ref<Graphic> graphic;
        Color own;
    };
    State Current() const;
    Color& ColorOf(State state);
    void Pale(const Ref<Graphic>& graphic);
    void Sink(float depth);

    bool interactable = true, isOver = false, isDown = false;
    State shown = State::Normal;
    float sunk = 0;
    std::vector<Paled> paled;

    FIELDS(Component, interactable, targetGraphic, label, icon, others, content, leadsAway, normalColor,
           highlightedColor, pressedColor, disabledColor)
};

class Button : public Selectable {
public:
    Event<> onClick;
    bool takesEnter = false;  // also while nothing is selected: the main button

    bool OnPointerClick(const Pointer&) override;
    void Click();  // as if touched

protected:
    void Use() override { Click(); }

    FIELDS(Selectable, onClick, takesEnter)
};

// Toggles below it exclude each other: tabs, the choices of a list.
class ToggleGroup : public Component {
    FIELDS(Component)
};

// On or off. Of the toggles in one group only one is on.
class Toggle : public Selectable {
public:
    Event<bool> onChange;
    Ref<SceneObject> onMark, offMark;  // shown in one of the two states
    Ref<SceneObject> group;            // by itself, the nearest ToggleGroup above

    bool isOn() const { return on; }
    void SetOn(bool value);  // raises onChange when it changes
    bool OnPointerClick(const Pointer&) override;

protected:
    void OnCreated() override;
    void Use() override;

private:
    void ShowMarks();

    bool on = false;
    Color labelOn = Color::Clear(), labelOff = Color::Clear();  // of the label, where it tells the state

    FIELDS(Selectable, onChange, onMark, offMark, group, on, labelOn, labelOff)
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
    bool OnBeginDrag(const Pointer& pointer) override;
    void OnDrag(const Pointer& pointer) override;
    void OnEndDrag(const Pointer& pointer) override { OnPointerUp(pointer); }
    bool OnKey(std::string_view key, bool control, bool shift) override;

protected:
    void OnCreated() override;
    void ShowState(State state) override;

private:
    void FollowPointer(const Pointer& pointer);
    void ShowValue();

    float min = 0, max = 1, value = 0;
    bool wholeNumbers = false;

    FIELDS(Selectable, onChange, fillRect, handleRect, min, max, value, wholeNumbers)
};

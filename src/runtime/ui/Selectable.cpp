#include "runtime/ui/Selectable.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Panel.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Theme.h"

COMPONENT(Selectable)
COMPONENT(Button)
COMPONENT(Toggle)
COMPONENT(Slider)

void Selectable::SetInteractable(bool value) {
    if (interactable == value) return;
    interactable = value;
    Refresh();
}

bool Selectable::isInteractable() const { return interactable && Screen::isInteractable(object()); }

void Selectable::ClearState() {
    isOver = isDown = false;
    Refresh();
}

Selectable::State Selectable::Current() const {
    if (!isInteractable()) return State::Disabled;
    if (isDown) return State::Pressed;
    return isOver ? State::Highlighted : State::Normal;
}

void Selectable::Refresh() {
    State now = Current();
    if (now == shown || !isShown()) return;
    shown = now;
    ShowState(now);
}

void Selectable::ShowState(State state) {
    auto* panel = dynamic_cast<Panel*>(targetGraphic.get());
    if (panel) panel->SetMood(Panel::Mood(+state));
    else if (targetGraphic) {
        const Color* colors[] = {&normalColor, &highlightedColor, &pressedColor, &disabledColor};
        targetGraphic->SetColor(*colors[+state]);
    }
    if (!label) return;
    float sinks = panel ? panel->sunk() : 0;
    auto& place = label->rect();
    place.SetPosition(place.Position() - Vec2(0, sinks - sunk));
    sunk = sinks;
    label->SetColor(state == State::Disabled ? Theme::FindColor("faint").value_or(labelColor) : labelColor);
}

void Selectable::OnShown() {
    if (label && shown != State::Disabled) labelColor = label->GetColor();
    Refresh();
}

void Selectable::OnHidden() {
    isOver = isDown = false;
    if (shown == State::Disabled) return;
    shown = State::Normal;
    ShowState(shown);
}

void Selectable::OnLateFrame() {
    if (shown != Current()) Refresh();
}

void Selectable::OnPointerEnter(const Pointer&) { isOver = true, Refresh(); }
void Selectable::OnPointerExit(const Pointer&) { isOver = false, Refresh(); }

bool Selectable::OnPointerDown(const Pointer&) {
    isDown = isInteractable();
    Refresh();
    return true;
}

bool Selectable::OnPointerUp(const Pointer&) {
    isDown = false;
    Refresh();
    return true;
}

bool Button::OnPointerClick(const Pointer&) {
    Click();
    return true;
}

void Button::Click() {
    if (isInteractable()) onClick();
}

void Toggle::OnCreated() { ShowMarks(); }

void Toggle::ShowMarks() {
    if (onMark) onMark->SetActive(on);
    if (offMark) offMark->SetActive(!on);
}

void Toggle::SetOn(bool value) {
    if (on == value) return;
    on = value;
    ShowMarks();
    if (on && group)
        for (auto& other : group->GetAllBelow<Toggle>())
            if (other != this && other->group == group) other->SetOn(false);
    onChange(on);
}

bool Toggle::OnPointerClick(const Pointer&) {
    if (isInteractable() && !(on && group)) SetOn(!on);
    return true;
}

void Slider::OnCreated() { ShowValue(); }

void Slider::SetRange(float newMin, float newMax) {
    min = newMin, max = newMax;
    SetValue(value);
    ShowValue();
}

void Slider::SetValue(float newValue) {
    newValue = std::clamp(newValue, min, std::max(min, max));
    if (wholeNumbers) newValue = std::round(newValue);
    if (newValue == value) return;
    value = newValue;
    ShowValue();
    onChange(value);
}

void Slider::ShowValue() {
    float part = Fraction();
    if (fillRect) fillRect->SetAnchors(fillRect->AnchorMin(), {part, fillRect->AnchorMax().y});
    if (handleRect) handleRect->SetAnchors({part, handleRect->AnchorMin().y}, {part, handleRect->AnchorMax().y});
}

void Slider::Follow(const Pointer& pointer) {
    LayoutRect& rect = *object().rect();
    Box box = rect.LocalBox();
    float part = (rect.ToLocal(pointer.position).x - box.min.x) / std::max(box.size().x, 1.0f);
    SetValue(min + (max - min) * std::clamp(part, 0.0f, 1.0f));
}

bool Slider::OnPointerDown(const Pointer& pointer) {
    Selectable::OnPointerDown(pointer);
    if (isInteractable()) Follow(pointer);
    return true;
}

void Slider::OnDrag(const Pointer& pointer) {
    if (isInteractable()) Follow(pointer);
}

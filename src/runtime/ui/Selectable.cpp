/*
 * Keeps touchable controls and their looks in step. Pointer methods set flags, Current reduces
 * them to one state, Refresh compares it with the shown one, and ShowState passes it on to the
 * graphics. OnLateFrame repeats the comparison for changes that no pointer brought. Button, Toggle
 * and Slider add what a use does; touches and keys ask isInteractable first, while SetOn and
 * SetValue called from code don't.
 */
#include "runtime/ui/Selectable.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Panel.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Theme.h"

COMPONENT(Selectable)
COMPONENT(Button)
COMPONENT(ToggleGroup)
COMPONENT(Toggle)
COMPONENT(Slider)

namespace {
Color PaleColor() { return Theme::FindColor("faint").value_or(Color::Hex(0x808080)); }
}  // namespace

void Selectable::SetInteractable(bool value) {
    if (interactable == value) return;
    interactable = value;
    Refresh();
}

bool Selectable::isInteractable() const { return interactable && Screen::isInteractable(object()); }

// The order decides: disabled beats pressed, and pressed beats highlighted, so a control locked
// under the finger looks disabled.
Selectable::State Selectable::Current() const {
    if (!isInteractable()) return State::Disabled;
    if (isDown) return State::Pressed;
    return isOver ? State::Highlighted : State::Normal;
}

void Selectable::Refresh() {
    State now = Current();
    // While it isn't shown, the old state is kept, so the Refresh from OnShown still sees the
    // difference.
    if (now == shown || !isShown()) return;
    shown = now;
    ShowState(now);
}

void Selectable::ShowState(State state) {
    auto* panel = dynamic_cast<Panel*>(targetGraphic.get());
    if (panel) {
        panel->SetMood(Panel::Mood(+state));
    } else if (targetGraphic) {
        targetGraphic->SetColor(ColorOf(state));
    }
    // Whoever gave it another colour meanwhile meant it.
    for (const Paled& graphic : std::exchange(paled, {}))
        if (graphic.graphic && graphic.graphic->GetColor() == PaleColor()) graphic.graphic->SetColor(graphic.own);
    // Only after the loop has given back the own colours: Pale remembers the colour it finds, and
    // would otherwise take the pale one for the graphic's own.
    Follow(label, state);
    Follow(icon ? Ref<Graphic>(icon.get()) : Ref<Graphic>(), state);
    for (const Ref<Graphic>& other : others) Follow(other, state);
    Sink(panel ? panel->sunk() : 0);
}

Color& Selectable::ColorOf(State state) {
    Color* colors[] = {&normalColor, &highlightedColor, &pressedColor, &disabledColor};
    return *colors[+state];
}

void Selectable::SetStateColor(State state, Color value) {
    ColorOf(state) = value;
    bool isPanel = dynamic_cast<Panel*>(targetGraphic.get());
    if (targetGraphic && state == (isPanel ? State::Normal : shown)) targetGraphic->SetColor(value);
}

// For a graphic that is no panel only Disabled does something here; the loop in ShowState undoes
// it at the next change.
void Selectable::Follow(const Ref<Graphic>& graphic, State state) {
    if (auto* panel = dynamic_cast<Panel*>(graphic.get()))
        panel->SetMood(Panel::Mood(+state));
    else if (graphic && state == State::Disabled)
        Pale(graphic);
}

void Selectable::Pale(const Ref<Graphic>& graphic) {
    paled.push_back({graphic, graphic->GetColor()});
    graphic->SetColor(PaleColor());
}

void Selectable::Sink(float depth) {
    if (depth == sunk) return;
    LayoutRect* place = content ? content.get() : label ? &label->rect() : nullptr;
    // Moves by the difference alone, so a place given from outside survives: from 0 to 3 it goes
    // down 3, back to 0 it goes up 3.
    if (place) place->SetPosition(place->Position() - Vec2(0, depth - sunk));
    sunk = depth;
}

void Selectable::SetLabelColor(Color value) {
    if (!label) return;
    // While the label is pale the colour is only stored, and comes out when ShowState gives back
    // the own colours.
    for (Paled& graphic : paled)
        if (graphic.graphic == label) return void(graphic.own = value);
    label->SetColor(value);
}

void Selectable::OnShown() { Refresh(); }

void Selectable::OnHidden() {
    isOver = isDown = false;
    if (Touches::Selected() == &object()) {
        OnDeselected();  // keys don't reach what is hidden
        Touches::Select({});
    }
    if (shown == State::Disabled) return;
    // Set without Refresh, which does nothing for a control that isn't shown.
    shown = State::Normal;
    ShowState(shown);
}

void Selectable::OnLateFrame() {
    if (shown != Current()) Refresh();
}

void Selectable::OnSelected() {
    if (auto* panel = dynamic_cast<Panel*>(targetGraphic.get())) panel->SetRing(true);
}

void Selectable::OnDeselected() {
    if (auto* panel = dynamic_cast<Panel*>(targetGraphic.get())) panel->SetRing(false);
}

bool Selectable::OnKey(std::string_view key, bool, bool) {
    if (key != "Return" && key != "Space") return false;
    if (isInteractable()) Use();
    return true;
}

void Selectable::OnPointerEnter(const Pointer&) {
    isOver = true;
    Refresh();
}
void Selectable::OnPointerExit(const Pointer&) {
    isOver = false;
    Refresh();
}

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

void Toggle::OnCreated() {
    auto above = object().GetAbove<ToggleGroup>();
    if (!group && above) group = &above->object();
    ShowMarks();
}

void Toggle::ShowMarks() {
    if (onMark) onMark->SetActive(on);
    if (offMark) offMark->SetActive(!on);
    Color tone = on ? labelOn : labelOff;
    // An alpha of 0, as by default, means that the label keeps its colour.
    if (tone.a > 0) SetLabelColor(tone);
}

void Toggle::SetOn(bool value) {
    if (on == value) return;
    on = value;
    ShowMarks();
    // The others go off first: when B takes over from A, A raises false before B raises true.
    // Their SetOn(false) skips this loop, so the calls don't go round in circles.
    if (on && group)
        for (auto& other : group->GetAllBelow<Toggle>())
            if (other != this && other->group == group) other->SetOn(false);
    onChange(on);
}

void Toggle::Use() {
    // A touch can't switch off the chosen one of a group; SetOn(false) can.
    if (!(on && group)) SetOn(!on);
}

bool Toggle::OnPointerClick(const Pointer&) {
    if (isInteractable()) Use();
    return true;
}

void Slider::OnCreated() {
    if (!targetGraphic && handleRect) targetGraphic = handleRect->object().Get<Graphic>();
    ShowValue();
}

void Slider::ShowState(State state) {
    // The base comes first because it gives back pale colours: a fill paled before it would get
    // its own colour again at once.
    Selectable::ShowState(state);
    if (fillRect) Follow(fillRect->object().Get<Graphic>(), state);
}

void Slider::SetRange(float newMin, float newMax) {
    min = newMin;
    max = newMax;
    SetValue(value);
    // Needed even if the value stayed: 5 is half of 0 to 10 but a quarter of 0 to 20.
    ShowValue();
}

void Slider::SetValue(float newValue) {
    // std::clamp needs an upper bound that isn't below the lower; in a reversed range the result
    // is min.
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

void Slider::FollowPointer(const Pointer& pointer) {
    LayoutRect& rect = *object().rect();
    Box box = rect.LocalBox();
    float part = (rect.ToLocal(pointer.position).x - box.min.x) / std::max(box.size().x, 1.0f);
    // From 10 to 20, a pointer at a quarter of the width gives 12.5, which SetValue makes 13 with
    // wholeNumbers.
    SetValue(min + (max - min) * std::clamp(part, 0.0f, 1.0f));
}

bool Slider::OnPointerDown(const Pointer& pointer) {
    Selectable::OnPointerDown(pointer);
    if (isInteractable()) FollowPointer(pointer);
    return true;
}

// A list that it stands in scrolls the other way.
bool Slider::OnBeginDrag(const Pointer& pointer) {
    Vec2 way = glm::abs(pointer.position - pointer.pressedAt);
    return isInteractable() && way.x >= way.y;
}

bool Slider::OnKey(std::string_view key, bool, bool) {
    if (!isInteractable() || (key != "Left" && key != "Right")) return false;
    float step = wholeNumbers ? 1 : (max - min) / 20;
    SetValue(value + (key == "Right" ? step : -step));
    return true;
}

void Slider::OnDrag(const Pointer& pointer) {
    if (isInteractable()) FollowPointer(pointer);
}

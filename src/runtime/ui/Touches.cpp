#include "runtime/ui/Touches.h"

#include "runtime/object/Guard.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/Keyboard.h"
#include "runtime/ui/PressEvents.h"
#include "runtime/ui/Screen.h"

int Touches::dragThreshold = 8;

namespace {
Pointer now;
Ref<SceneObject> selected;
Ref<SceneObject> underPress;  // what lay there when the finger came down
Ref<SceneObject> underSecond;
std::vector<std::string> keys;
bool pressedNow = false, releasedNow = false;
int presses = 0;

// All components of an object hear of it: a button, and what explains the button.
template <class Target, class F>
bool CallOn(SceneObject& object, F&& call) {
    Ref<SceneObject> ref = &object;
    bool taken = false;
    for (size_t i = 0; ref && i < object.components().size(); ++i) {
        Component& component = *object.components()[i];
        auto* target = component.isShown() ? dynamic_cast<Target*>(&component) : nullptr;
        if (target) Guarded(component.type().name, "a touch", [&] { taken |= call(*target); });
    }
    return taken;
}

// The first object, from this one upwards, that takes the call.
template <class F>
Ref<SceneObject> Bubble(Ref<SceneObject> from, F&& call) {
    while (from) {
        Ref<SceneObject> above = from->parent();
        if (CallOn<PointerTarget>(*from, call)) return from;
        from = above;
    }
    return {};
}

bool IsBelow(const SceneObject* object, const SceneObject* above) {
    for (; object; object = object->parent())
        if (object == above) return true;
    return false;
}

void Hover() {
    Ref<SceneObject> over = Screen::At(now.position);
    if (over == now.over) return;
    Ref<SceneObject> before = std::exchange(now.over, over);
    for (Ref<SceneObject> at = before; at; at = at->parent())
        if (!IsBelow(over.get(), at.get()))
            CallOn<PointerTarget>(*at, [](PointerTarget& target) {
                target.OnPointerExit(now);
                return false;
            });
    for (Ref<SceneObject> at = over; at; at = at->parent())
        if (!IsBelow(before.get(), at.get()))
            CallOn<PointerTarget>(*at, [](PointerTarget& target) {
                target.OnPointerEnter(now);
                return false;
            });
}

void Drag() {
    if (now.dragged) {
        CallOn<PointerTarget>(*now.dragged, [](PointerTarget& target) {
            target.OnDrag(now);
            return true;
        });
        return;
    }
    if (glm::distance(now.position, now.pressedAt) < float(Touches::dragThreshold)) return;
    now.dragged =
        Bubble(now.pressed ? now.pressed : underPress, [](PointerTarget& target) { return target.OnBeginDrag(now); });
    // A list that starts to scroll takes the press from the button below the finger.
    if (now.dragged && now.pressed && now.dragged != now.pressed) {
        CallOn<PointerTarget>(*now.pressed, [](PointerTarget& target) { return target.OnPointerUp(now); });
        now.pressed = nullptr;
    }
}
}  // namespace

void Touches::Move(Vec2 position) {
    now.delta = position - now.position;
    now.position = position;
    Hover();
    if (now.isDown && now.delta != Vec2(0)) Drag();
}

void Touches::Press(int button) {
    ++presses;
    Hover();
    pressedNow = true;
    now.isDown = true;
    now.button = button;
    now.pressedAt = now.position;
    now.delta = Vec2(0);
    underPress = now.over;
    if (selected && !IsBelow(now.over.get(), selected.get())) Select({});
    now.pressed = Bubble(now.over, [](PointerTarget& target) { return target.OnPointerDown(now); });
}

void Touches::Release(int button) {
    if (!now.isDown) return;
    Hover();
    releasedNow = true;
    now.isDown = false;
    Ref<SceneObject> pressed = std::exchange(now.pressed, {}), dragged = std::exchange(now.dragged, {});
    if (pressed) CallOn<PointerTarget>(*pressed, [](PointerTarget& target) { return target.OnPointerUp(now); });
    if (dragged)
        CallOn<PointerTarget>(*dragged, [](PointerTarget& target) {
            target.OnEndDrag(now);
            return true;
        });
    else if (pressed && IsBelow(now.over.get(), pressed.get()))
        Bubble(pressed, [](PointerTarget& target) { return target.OnPointerClick(now); });
}

bool Touches::PressSecond() {
    ++presses;
    ReleaseSecond();
    for (auto& control : Stage::All<PressEvents>()) {
        if (!control->secondFinger || !control->isShown() || !Screen::isWithinReach(control->object())) continue;
        underSecond = &control->object();
        return CallOn<PointerTarget>(*underSecond, [](PointerTarget& target) { return target.OnPointerDown(now); });
    }
    return false;
}

void Touches::ReleaseSecond() {
    if (Ref<SceneObject> pressed = std::exchange(underSecond, {}))
        CallOn<PointerTarget>(*pressed, [](PointerTarget& target) { return target.OnPointerUp(now); });
}

void Touches::LongTouch() {
    ++presses;
    Hover();
    Bubble(now.over, [](PointerTarget& target) { return target.OnLongTouch(now); });
}

void Touches::Wheel(Vec2 by) {
    Hover();
    now.wheel = by;
    Bubble(now.over, [](PointerTarget& target) { return target.OnWheel(now); });
}

void Touches::Text(std::string_view text) {
    if (selected) CallOn<KeyTarget>(*selected, [text](KeyTarget& target) { return target.OnText(text); });
}

void Touches::Key(std::string_view key, bool control, bool shift) {
    ++presses;
    if (key == "Return" && selected && !Screen::isWithinReach(*selected)) Select({});  // a box has opened over it
    auto press = [=](KeyTarget& target) { return target.OnKey(key, control, shift); };
    for (Ref<SceneObject> at = selected; at;) {
        Ref<SceneObject> above = at->parent();
        if (CallOn<KeyTarget>(*at, press)) return;
        at = above;
    }
    keys.emplace_back(key);
    Keyboard::Press(key, shift);
}

void Touches::BeginFrame() {
    keys.clear();
    pressedNow = releasedNow = false;
    now.wheel = now.delta = Vec2(0);
}

const Pointer& Touches::pointer() { return now; }
int Touches::count() { return int(now.isDown) + int(bool(underSecond)); }
int Touches::pressCount() { return presses; }
bool Touches::wasPressed() { return pressedNow; }
bool Touches::wasReleased() { return releasedNow; }
bool Touches::wasKeyPressed(std::string_view key) { return std::find(keys.begin(), keys.end(), key) != keys.end(); }
Ref<SceneObject> Touches::Selected() { return selected; }

void Touches::Select(Ref<SceneObject> object) {
    if (selected == object) return;
    Ref<SceneObject> before = std::exchange(selected, object);
    if (before)
        CallOn<KeyTarget>(*before, [](KeyTarget& target) {
            target.OnDeselected();
            return false;
        });
    if (object)
        CallOn<KeyTarget>(*object, [](KeyTarget& target) {
            target.OnSelected();
            return false;
        });
}

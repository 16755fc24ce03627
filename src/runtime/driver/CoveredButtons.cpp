#include "runtime/driver/CoveredButtons.h"

#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/Touches.h"

namespace {
bool IsWithin(const SceneObject* at, const SceneObject& above) {
    while (at && at != &above) at = at->parent();
    return at;
}

// It is no control, nor a part of one that the button isn't a part of too.
bool IsOnlySeen(const SceneObject& top, const SceneObject& button) {
    for (auto* at = &top; at && !IsWithin(&button, *at); at = at->parent())
        if (at->Get<PointerTarget>()) return false;
    return top.Get<Text>() || top.Get<Image>();
}

std::vector<Vec2> PlacesOn(const SceneObject& button) {
    constexpr int columns = 12, rows = 6;
    const Box box = button.rect()->WorldBox();
    std::vector<Vec2> places;
    for (int x = 1; x < columns; ++x)
        for (int y = 1; y < rows; ++y)
            places.push_back(glm::mix(box.min, box.max, Vec2(float(x) / columns, float(y) / rows)));
    return places;
}

void LetThrough(Graphic& graphic, bool value) {
    graphic.receivesTouches = !value;
    Screen::Changed();
}

// Whether the button would be touched there, were it not for what is only seen.
bool LiesBehind(const SceneObject& button, Vec2 place) {
    std::vector<Ref<Graphic>> passed;
    auto top = Screen::At(place);
    for (; top && !IsWithin(top.get(), button) && IsOnlySeen(*top, button); top = Screen::At(place)) {
        passed.push_back(top->Get<Graphic>());
        LetThrough(*passed.back(), true);
    }
    for (auto& graphic : passed) LetThrough(*graphic, false);
    return top && IsWithin(top.get(), button);
}
}  // namespace

Ref<SceneObject> WhatCovers(const Selectable& control, const SceneObject* within) {
    const SceneObject& button = control.object();
    const auto places = PlacesOn(button);
    auto isFree = [&](Vec2 place) { return IsWithin(Screen::At(place).get(), button); };
    if (std::ranges::none_of(places, isFree)) return {};  // something else is open
    for (Vec2 place : places) {
        auto top = Screen::At(place);
        if (!top || IsWithin(top.get(), button) || (within && !IsWithin(top.get(), *within))) continue;
        if (IsOnlySeen(*top, button) && LiesBehind(button, place)) return top;
    }
    return {};
}

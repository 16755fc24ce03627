/*
 * Passes a colour state on to sprites, labels and textures: those of a group's elements, of one
 * object, or of an object and everything below it.
 */
#include "ui/style/UIColorGroup.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(UIColorGroup)

void UIColorGroup::Set(ColorUnit::State state) {
    for (int i = 0; i < int(uis.size()); ++i) Set(state, i);
}

void UIColorGroup::Set(ColorUnit::State state, int index) {
    auto element = (*this)[index];
    if (!element) return;
    // All three kinds are tried, so an element with a sprite and a label has both coloured.
    ColorUnitUtility::SetColorUnit(element->object().Get<UISprite>(), state);
    ColorUnitUtility::SetColorUnit(element->object().Get<UILabel>(), state);
    ColorUnitUtility::SetColorUnit(element->object().Get<UITexture>(), state);
}

void UIColorGroupUtil::SetColorOptionGroup(const Ref<SceneObject>& object, ColorUnit::State state) {
    if (auto group = object ? object->Get<UIColorGroup>() : Ref<UIColorGroup>()) group->Set(state);
}

void ColorUnitUtility::SetColorUnit(const Ref<SceneObject>& object, ColorUnit::State state) {
    if (!object) return;
    // Here one part at most is coloured: the sprite goes before the label, and the label before
    // the texture.
    if (auto sprite = object->Get<UISprite>())
        sprite->SetColorOption(state);
    else if (auto label = object->Get<UILabel>())
        label->SetColorOption(state);
    else
        SetColorUnit(object->Get<UITexture>(), state);
}

void ColorUnitUtility::SetAllColorUnits(const Ref<SceneObject>& object, ColorUnit::State state) {
    if (!object) return;
    SetColorUnit(object, state);
    // The descent goes on below a child that has no coloured part of its own.
    for (auto& child : object->children()) SetAllColorUnits(child.get(), state);
}

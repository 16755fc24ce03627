/*
 * Adds, sets up and switches the effect components of an object. The Show functions write a
 * complete look and enable the component; the Switch functions touch nothing but the enabled flag,
 * so a look is still there when its effect comes back.
 */
#include "ui/style/TextEffects.h"

#include "runtime/object/SceneObject.h"
#include "runtime/ui/Gradient.h"
#include "runtime/ui/Shadow.h"

namespace {
void Show(Shadow& effect, const TextEffects::Look& look) {
    effect.SetColor(look.color);
    effect.SetDistance(look.distance);
    effect.SetUsesGraphicAlpha(look.usesGraphicAlpha);
    effect.SetEnabled(true);
}

void Switch(const Ref<GraphicEffect>& effect, bool on) {
    if (effect) effect->SetEnabled(on);
}
}  // namespace

Ref<Shadow> Manage::Utility::GetShadow(const Ref<SceneObject>& object) {
    if (!object) return {};
    // An outline is a kind of shadow too, so a match on Shadow alone would accept it. Going
    // through the components one by one lets the second check pass over outlines.
    for (auto& component : object->components())
        if (component->type().Is(Shadow::StaticType()) && !component->type().Is(Outline::StaticType()))
            return static_cast<Shadow*>(component.get());
    return {};
}

Ref<Outline> Manage::Utility::GetOutline(const Ref<SceneObject>& object) {
    return object ? object->Get<Outline>() : Ref<Outline>();
}

void TextEffects::ShowShadow(SceneObject& object, const Look& look) {
    auto effect = Manage::Utility::GetShadow(&object);
    // GetShadow has to do the search: taking an outline for the shadow here would overwrite the
    // outline's look.
    Show(effect ? *effect : *object.Add<Shadow>(), look);
}

void TextEffects::ShowOutline(SceneObject& object, const Look& look) { Show(*object.GetOrAdd<Outline>(), look); }

void TextEffects::SwitchShadow(const Ref<SceneObject>& object, bool on) {
    Switch(Manage::Utility::GetShadow(object), on);
}

void TextEffects::SwitchOutline(const Ref<SceneObject>& object, bool on) {
    Switch(Manage::Utility::GetOutline(object), on);
}

void TextEffects::SwitchGradient(const Ref<SceneObject>& object, bool on) {
    if (object) Switch(object->Get<Gradient>(), on);
}

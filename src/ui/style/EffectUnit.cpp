/*
 * Shows or hides the one effect that a unit names. Switching it on adds the component where it is
 * missing and writes colour and distance or direction anew; switching it off only disables what is
 * there.
 */
#include "ui/style/EffectUnit.h"

#include "runtime/object/Reflect.h"
#include "ui/style/ColorRegister.h"
#include "ui/style/TextEffects.h"

RECORD(EffectUnit)

// Without a skin the gap is easy to see.
Color EffectUnit::Get(int id, int alpha) {
    // The bright colour is for an empty register only; an id that a filled one lacks comes out
    // white.
    return ColorRegister::colorSize() ? ColorRegister::GetColor(id).WithAlpha(float(alpha) / 255) : Color{1, 0, 1, 1};
}

void EffectUnit::SetColor(int color01, int color02) {
    // Each is checked by itself, so SetColor(0, 7) changes the second and keeps the first.
    if (color01 > 0) mColorID01 = color01;
    if (color02 > 0) mColorID02 = color02;
}

void EffectUnit::Set(const Ref<SceneObject>& target, bool isOn) const {
    if (!target) return;
    if (isOn) return Show(*target);
    switch (mEffect) {
        case TextEffect::None: break;
        case TextEffect::Shadow: TextEffects::SwitchShadow(target, false); break;
        case TextEffect::Outline: TextEffects::SwitchOutline(target, false); break;
        case TextEffect::Gradient: TextEffects::SwitchGradient(target, false); break;
    }
}

void EffectUnit::Show(SceneObject& target) const {
    switch (mEffect) {
        case TextEffect::None: break;
        // The look's third field is left out and stays false, so the graphic's alpha isn't used.
        case TextEffect::Shadow: TextEffects::ShowShadow(target, {color01(), mDistance}); break;
        case TextEffect::Outline: TextEffects::ShowOutline(target, {color01(), mDistance}); break;
        case TextEffect::Gradient: {
            auto gradient = target.GetOrAdd<Gradient>();
            gradient->SetColors(color01(), color02());
            gradient->SetDirection(mDirection);
            gradient->SetEnabled(true);
        }
    }
}

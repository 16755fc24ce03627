/*
 * Turns one unit of a ColorSetter into what is seen on its target. The colour is the unit's own or
 * comes from ColorRegister by id, and Apply gives it to a control, else to a graphic, else to a
 * canvas group. The effect comes along with a control or a graphic, the font only through Apply.
 * Read fills a unit from template text.
 */
#include "runtime/object/Reflect.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/style/ColorRegister.h"
#include "ui/style/ColorSetter.h"
#include "ui/style/TextEffects.h"

RECORD(ColorSetter::ColorUnit)

Color ColorSetter::ColorUnit::GetColor() const {
    // mAlpha runs to 255, so 127.5 becomes 0.5. With an empty register even a unit with an id
    // falls back to mColor; an id that a filled register lacks gives white with this alpha.
    return mIsRegColor && ColorRegister::colorSize() ? ColorRegister::GetColor(mID).WithAlpha(mAlpha / 255) : mColor;
}

Color ColorSetter::ColorUnit::SetColor(const Color& color) {
    // The colour returned may be another one: while the unit uses a registered colour, this one is
    // stored but doesn't show.
    mColor = color;
    return GetColor();
}

Color ColorSetter::ColorUnit::SetColor(int id) {
    mID = id;
    return GetColor();
}

void ColorSetter::ColorUnit::Apply() const {
    // ApplySelectable does its work inside this condition. When the target is a control,
    // everything ends here and no font is set.
    if (!ColorRegister::colorSize() || !mTarget || ApplySelectable()) return;
    if (auto text = mTarget->Get<Text>()) ApplyFont(*text);
    if (!ApplyGraphic()) ApplyCanvasGroup();
}

bool ColorSetter::ColorUnit::ApplySelectable() const {
    if (!mTarget) return false;
    auto toggle = mTarget->Get<Toggle>();
    Ref<Selectable> control = toggle ? Ref<Selectable>(toggle) : mTarget->Get<Button>();
    if (!control) return false;
    // A custom state is how the control looks when nobody touches it.
    control->SetStateColor(mState < State::Custom0 ? Selectable::State(+mState) : Selectable::State::Normal,
                           GetColor());
    ApplyEffect(control->targetGraphic);
    return true;
}

bool ColorSetter::ColorUnit::ApplyGraphic() const {
    auto graphic = mTarget ? mTarget->Get<Graphic>() : Ref<Graphic>();
    if (!graphic) return false;
    graphic->SetColor(GetColor());
    ApplyEffect(graphic);
    return true;
}

bool ColorSetter::ColorUnit::ApplyCanvasGroup() const {
    auto group = mTarget ? mTarget->Get<CanvasGroup>() : Ref<CanvasGroup>();
    // A group takes the alpha alone; red, green and blue have no use here.
    if (group) group->SetAlpha(GetColor().a);
    return bool(group);
}

void ColorSetter::ColorUnit::ApplyFont(Text& text) const {
    if (auto font = ColorRegister::GetFont(mFont); !font.empty()) text.SetFont(font);
    if (mFontSize > 0) text.SetFontSize(float(mFontSize));
}

void ColorSetter::ColorUnit::ApplyEffect(const Ref<Graphic>& graphic) const {
    if (!graphic) return;
    Effect effect = mEffect;
    TextEffects::Look look{mEffectColor, mEffectDistance, mGraphicAlpha};
    // A registered effect replaces the unit's own look as a whole. An id that isn't registered
    // counts as None, which switches both effects off below.
    if (mIsRegEffect) {
        auto* registered = ColorRegister::GetEffectData(mEffectID);
        effect = registered ? registered->effectType : Effect::None;
        if (registered) look = {registered->color, registered->distance, registered->isGraphicAlpha};
    }
    SceneObject& object = graphic->object();
    if (effect == Effect::Shadow) return TextEffects::ShowShadow(object, look);
    if (effect == Effect::Outline) return TextEffects::ShowOutline(object, look);
    TextEffects::SwitchShadow(&object, false);
    TextEffects::SwitchOutline(&object, false);
}

bool ColorSetter::ColorUnit::Read(std::string_view text) {
    // "Custom0 6/0.5" gives state Custom0, mID 6 and mAlpha 127.5. In "Custom0 lamp" the second
    // part is no number, so mIsRegColor becomes false and it is read as a colour. Without a blank
    // the state stays as it was.
    if (size_t blank = text.find(' '); blank != text.npos) {
        auto named = FromName<State>(text.substr(0, blank));
        if (!named) return false;
        mState = *named;
        text.remove_prefix(blank + 1);
    }
    // Without a slash, find gives npos; the minimum makes that the length, so that the whole text
    // is the id.
    size_t slash = std::min(text.find('/'), text.size());
    mIsRegColor = FieldText::Read(mID, text.substr(0, slash));
    if (!mIsRegColor) return FieldText::Read(mColor, text);
    float alpha = 1;
    bool isFine = slash == text.size() || FieldText::Read(alpha, text.substr(slash + 1));
    mAlpha = alpha * 255;
    return isFine;
}

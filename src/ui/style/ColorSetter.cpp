/*
 * Goes through a list of units and applies those whose state is the one asked for. Each showing
 * starts with Normal or Disable; after that OnLateFrame compares the control's state with
 * mFollowed and recolours when they differ. The static versions look for the setter on an object
 * and do nothing where there is none.
 */
#include "ui/style/ColorSetter.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "ui/style/ColorRegister.h"

COMPONENT(ColorSetter)

namespace {
template <class Call>
void OnSetterOf(const Ref<SceneObject>& object, Call&& call) {
    if (auto setter = object ? object->Get<ColorSetter>() : Ref<ColorSetter>()) call(*setter);
}
}  // namespace

void ColorSetter::OnCreated() {
    for (ColorUnit& unit : mList)
        if (!unit.mTarget) unit.mTarget = &object();
}

void ColorSetter::Init() {
    // OnShown calls ShowStart directly and so begins again at each showing; this one keeps a state
    // that was set since the first.
    if (!mInit) ShowStart();
}

void ColorSetter::ShowStart() {
    mInit = true;
    auto toggle = object().Get<Toggle>();
    // With a toggle and a button on the same object, the toggle is the one followed.
    mControl = toggle ? Ref<Selectable>(toggle) : object().Get<Button>();
    // Highlight and Press aren't looked at here; the next OnLateFrame finds the difference and
    // shows them.
    mFollowed = mIsInteractable && mControl && !mControl->isInteractable() ? State::Disable : State::Normal;
    SetColor(mFollowed);
}

ColorSetter::State ColorSetter::StateOfControl() const {
    // The cast goes by number, so the states of Selectable must keep the same order as the first
    // ones here.
    auto state = State(+mControl->state());
    // Being selected counts only while the control is at rest: a press or a disabled control goes
    // before it.
    return state == State::Normal && Touches::Selected() == &object() ? State::Highlight : state;
}

void ColorSetter::OnLateFrame() {
    if (!mIsInteractable || !mControl || mFollowed == StateOfControl()) return;
    mFollowed = StateOfControl();
    // A full Apply would end at a target that is itself a control and set its state colour, where
    // this paints the graphic directly.
    SetColorGraphics(mFollowed);
}

void ColorSetter::SetColor(State state) {
    for (ColorUnit& unit : mList)
        if (unit.mState == state) unit.Apply();
}

void ColorSetter::SetColor(const std::vector<Ref<ColorUnit>>& units) {
    for (auto& unit : units)
        if (unit) unit->Apply();
}

void ColorSetter::SetColorGraphics(State state) {
    for (ColorUnit& unit : mList)
        if (unit.mState == state) unit.ApplyGraphic();
}

void ColorSetter::SetColorSelectable(State state) {
    for (ColorUnit& unit : mList)
        if (unit.mState == state) unit.ApplySelectable();
}

void ColorSetter::SetColorCanvasGroup(State state) {
    for (ColorUnit& unit : mList)
        if (unit.mState == state) unit.ApplyCanvasGroup();
}

void ColorSetter::SetColor(const Ref<SceneObject>& object, State state) {
    OnSetterOf(object, [state](ColorSetter& setter) { setter.SetColor(state); });
}

void ColorSetter::SetColorGraphics(const Ref<SceneObject>& object, State state) {
    OnSetterOf(object, [state](ColorSetter& setter) { setter.SetColorGraphics(state); });
}

void ColorSetter::SetColorSelectable(const Ref<SceneObject>& object, State state) {
    OnSetterOf(object, [state](ColorSetter& setter) { setter.SetColorSelectable(state); });
}

void ColorSetter::SetColorCanvasGroup(const Ref<SceneObject>& object, State state) {
    OnSetterOf(object, [state](ColorSetter& setter) { setter.SetColorCanvasGroup(state); });
}

std::vector<Ref<ColorSetter::ColorUnit>> ColorSetter::FindUnits(State state) {
    std::vector<Ref<ColorUnit>> found;
    for (ColorUnit& unit : mList)
        if (unit.mState == state) found.push_back(&unit);
    return found;
}

Ref<ColorSetter::ColorUnit> ColorSetter::FindUnit(State state) {
    // When several units share the state, the first in the list is returned; FindUnits has them
    // all.
    for (ColorUnit& unit : mList)
        if (unit.mState == state) return &unit;
    return {};
}

void ColorSetter::SetRegistedColorAll(bool isUse) {
    // This changes only where the colours come from. Nothing is repainted until the units are
    // applied again.
    for (ColorUnit& unit : mList) unit.SetRegisterColor(isUse);
}

void ColorSetter::SetRegistedEffectAll(bool isUse) {
    for (ColorUnit& unit : mList) unit.SetRegisterEffect(isUse);
}

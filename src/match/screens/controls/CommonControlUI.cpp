/*
 * Lets control panels change the numbered parts of a button or toggle without knowing how many it
 * has. The setters look a part up by index and pass it on to the shared UI helpers. On entering a
 * state, the items settle their own visibility before the panel does its work.
 */
#include "match/screens/controls/CommonControlUI.h"

#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(CommonControlItemUI)
COMPONENT(CommonControlUI)

namespace {
// An index past the end gives an empty reference instead of reading outside the list.
template <class T>
Ref<T> PartOf(const std::vector<Ref<T>>& parts, size_t index) {
    return index < parts.size() ? parts[index] : Ref<T>();
}
}  // namespace

void CommonControlItemUI::SetButtonEnable(bool value) { UIUtil::SetButtonEnabled(button_Object, value); }
// A toggle is switched through the same helper as a button.
void CommonControlItemUI::SetToggleEnable(bool value) { UIUtil::SetButtonEnabled(toggle_Object, value); }

void CommonControlItemUI::SetSprite(const Shared<Sprite>& sprite, size_t index) {
    UIUtil::SetImage(PartOf(img_image, index), sprite);
}

void CommonControlItemUI::SetText(int stringID, size_t index) { UIUtil::SetText(PartOf(txt_text, index), stringID); }

void CommonControlItemUI::SetText(std::string_view text, size_t index) {
    UIUtil::SetText(PartOf(txt_text, index), text);
}

void CommonControlItemUI::SetImageColor(const Color& color, size_t index) {
    UIUtil::SetColor(PartOf(img_image, index), color);
}

void CommonControlItemUI::SetColorSetter(size_t index, ColorSetter::State state) {
    // Called directly on the part, so an empty reference must be ruled out here.
    if (auto setter = PartOf(cs_color, index)) setter->SetColor(state);
}

void CommonControlItemUI::SetActiveItemObject(bool value, size_t index) {
    UIUtil::SetActive(PartOf(obj_object, index), value);
}

void CommonControlItemUI::SetActiveItemObjectAll(bool value) {
    for (auto& decoration : obj_object) UIUtil::SetActive(decoration, value);
}

void CommonControlItemUI::OnEnter(State state) {
    // Without a callback the visibility is left alone.
    if (onActive) SetActive(onActive(state));
}

void CommonControlUI::OnEnter(State state) {
    // Items go first, so that what the panel sets in its Apply is not overwritten; empty slots are
    // skipped.
    for (auto& item : button_Objects)
        if (item) item->OnEnter(state);
    StatePanel::OnEnter(state);
}

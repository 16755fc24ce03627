/*
 * Gives a dropdown a shared look and adds a locked option to the base class's list handling.
 * Creation, or a click if that failed, fetches the parts. An opening list passes through MakeList
 * and then MakeItem, where addIndex counts along, and RemoveList restores the closed look and the
 * count.
 */
#include "ui/controls/DropdownEx.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/controls/DropdownContent.h"
#include "ui/widgets/UnitScrollArrowUI.h"

COMPONENT(DropdownEx)

void DropdownEx::OnCreated() {
    // Runs before the base class, so that it finds the graphic, list template and texts already
    // set.
    CreateContent();
    Dropdown::OnCreated();
}

void DropdownEx::CreateContent() {
    // isValid is set only once all parts are taken over, so a failed load is tried again on the
    // next click.
    if (isValid) return;
    UIUtil::DestroyChildren(&object());
    auto content = UIBase::MakeUI<DropdownContent>(&object(), UIResc(1048));
    if (!content) return;
    mBG = content->BG;
    mOpenBG = content->openBG;
    mTextColor = content->textColor;
    targetGraphic = mBG->Get<Graphic>();
    listTemplate = content->listTemplate;
    captionText = content->captionText;
    itemText = content->itemText;
    ShowOpen(false);
    isValid = true;
}

void DropdownEx::ShowOpen(bool isOpen) {
    UIUtil::SetActive(mBG, !isOpen);
    UIUtil::SetActive(mOpenBG, isOpen);
    if (mTextColor) mTextColor->SetColor(isOpen ? ColorSetter::State::Custom1 : ColorSetter::State::Custom0);
}

bool DropdownEx::OnPointerClick(const Pointer& pointer) {
    CreateContent();
    Dropdown::OnPointerClick(pointer);
    auto arrows = dropdownList ? dropdownList->GetBelow<UnitScrollArrowUI>() : Ref<UnitScrollArrowUI>();
    if (arrows) arrows->Init();
    return true;
}

bool DropdownEx::OnKey(std::string_view key, bool control, bool shift) {
    int step = key == "Down" ? 1 : key == "Up" ? -1 : 0;
    if (!step || !isInteractable() || !isLocked(Value() + step)) return Dropdown::OnKey(key, control, shift);
    // Steps over the locked option: with 0 chosen and 1 locked, Down goes to 2. If nothing lies
    // beyond, the key is used up and the value stays.
    int beyond = Value() + 2 * step;
    if (beyond >= 0 && beyond < int(Options().size())) SetValue(beyond);
    return true;
}

Ref<SceneObject> DropdownEx::MakeList(SceneObject& original, SceneObject& parent) {
    ShowOpen(true);
    return dropdownList = Dropdown::MakeList(original, parent);
}

Ref<Toggle> DropdownEx::MakeItem(Toggle& original, SceneObject& parent) {
    if (!lockIndices.empty()) {
        // The template itself is switched before the base makes an item from it. With index 2
        // locked, the third item gets the lock and the fourth call lifts it again.
        original.SetInteractable(!isLocked(addIndex));
        if (auto ground = original.object().Get<DropdownItemBG>()) ground->Block(isLocked(addIndex));
    }
    ++addIndex;
    return Dropdown::MakeItem(original, parent);
}

void DropdownEx::RemoveList(const Ref<SceneObject>& list) {
    AppSound::PlayUISound(UIEffectSound::Select);
    ShowOpen(false);
    Dropdown::RemoveList(list);
    addIndex = 0;
}

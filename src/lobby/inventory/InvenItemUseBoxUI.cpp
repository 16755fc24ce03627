#include "lobby/inventory/InvenItemUseBoxUI.h"

#include "lobby/shop/screens/CardFilterBoxUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MailBox.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

RECORD(InvenItemUseBoxUI::CountItem)
COMPONENT(InvenItemUseBoxUI)
POPUP(InvenItemUseBoxUI, 23, Popup::Page, 970, UIResc(1022))

void InvenItemUseBoxUI::CountItem::Apply(int64_t owned) {
    const bool isEnough = owned >= minCount;
    count = isEnough ? int(std::min<int64_t>(owned, maxCount)) : maxCount;
    UIUtil::SetButtonName(button_Object, Texts::piecesOfItem, count);
    UIUtil::SetButtonEnabled(button_Object, isEnough);
}

void InvenItemUseBoxUI::Open(const Shared<ItemBase>& item, OnUse onUse) {
    if (!item) return Close();
    auto box = MainUI::Open<InvenItemUseBoxUI>(UI::InvenItemUseBoxUI);
    if (!box) return;
    box->itemBase = item;
    box->onUse = std::move(onUse);
    box->Apply();
}

void InvenItemUseBoxUI::Close() { MainUI::InactiveUI(UI::InvenItemUseBoxUI); }

void InvenItemUseBoxUI::Apply() {
    unit_Item->Apply(itemBase->itemUnit, UnitItemUI::NameType::NAME);
    UIUtil::SetText(label_ItemCount, Texts::piecesOfItem, itemBase->itemCount());
    for (auto& choice : ui_CountItems) choice.Apply(itemBase->itemCount());
    SelectUseCount(0);
}

void InvenItemUseBoxUI::SelectUseCount(int no) {
    for (int i = 0; auto& choice : ui_CountItems) UIUtil::SetActive(choice.go_Selected, i++ == no);
    useCount = ui_CountItems.at(size_t(no)).count;
}

void InvenItemUseBoxUI::OnClickSelectUseCount(int no) {
    AppSound::PlayUISound(UIEffectSound::Select);
    SelectUseCount(no);
}

void InvenItemUseBoxUI::OnClickItemUse() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (!CardFilterBoxUI::HasChoices(itemBase->itemTID())) return onUse(itemBase, useCount);
    SetActive(false);
    CardFilterBoxUI::Open(itemBase->itemUID, useCount, false);
}

void InvenItemUseBoxUI::OnClickCancel() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}

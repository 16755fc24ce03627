#include "lobby/exchange/ItemExchangeBoxUI.h"

#include "facts/mail/ItemExchange.h"
#include "foundation/app/DataCenter.h"
#include "lobby/exchange/ItemExchangeSlotUI.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(ItemExchangeBoxUI)

void ItemExchangeBoxUI::Apply() {
    Refresh();
    slotGroupUI->ResetPosition();
}

void ItemExchangeBoxUI::Refresh() {
    auto& slots = DataCenter::Inst::itemExchangeMgr->slots;
    UIUtil::SetActive(go_Empty, slots.empty());
    if (slotGroupUI->count() > int(slots.size())) slotGroupUI->RemoveAll();
    while (slotGroupUI->count() < int(slots.size()) && slotGroupUI->AddItem()) continue;
    for (int i = 0; auto& slot : slots) slotGroupUI->FindItem<ItemExchangeSlotUI>(i++)->Apply(slot);
}

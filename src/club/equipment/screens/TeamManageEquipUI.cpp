#include "club/equipment/screens/TeamManageEquipUI.h"

#include "club/equipment/screens/TeamManageEquipSlotUI.h"
#include "facts/club/equipment/TeamEquip.h"
#include "facts/shop/ShopEntryTables.h"
#include "runtime/object/Reflect.h"
#include "ui/app/ShopEntry.h"

COMPONENT(TeamManageEquipUI)

using MyClub::EquipType;

void TeamManageEquipUI::Init() {
    for (auto& slot : {uiUniform, uiPatch}) {
        slot->onClickEquip = Bind(this, [this](int uID, EquipType type) { onClickEquip(uID, type); });
        slot->onClickDelete = Bind(this, [this](int uID, EquipType type) { onClickDelete(uID, type); });
        slot->onExpire = Bind(this, [this](int uID, EquipType type) { onExpireEquipped(uID, type); });
    }
}

void TeamManageEquipUI::Apply(const MyClub::TeamWear& patch, const MyClub::TeamWear& uniform) {
    auto show = [](TeamManageEquipSlotUI& slot, const MyClub::TeamWear& wear, EquipType type) {
        auto item = wear.itemBase();
        slot.Apply(item ? item->itemUID : 0, item ? item->itemTID() : 0, wear.effectTID(), wear.remainTimer(), type);
    };
    show(*uiPatch, patch, EquipType::Patch);
    show(*uiUniform, uniform, EquipType::Uniform);
}

void TeamManageEquipUI::OnClickShop() { Shop::Utility::Enter(+ShopIntro::MyClub_Main); }

#pragma once
#include "facts/club/equipment/EquipType.h"
#include "ui/UIBase.h"

class TeamManageEquipSlotUI;
namespace MyClub {
class TeamWear;
}

// The page of what the club wears.
class TeamManageEquipUI : public UIBase {
public:
    void Init() override;
    void Apply(const MyClub::TeamWear& patch, const MyClub::TeamWear& uniform);

    Action<int, MyClub::EquipType> onClickEquip, onClickDelete, onExpireEquipped;  // with the item's number

private:
    void OnClickShop();

    Ref<TeamManageEquipSlotUI> uiUniform, uiPatch;

    FIELDS(UIBase, uiUniform, uiPatch)
    METHODS(OnClickShop)
};

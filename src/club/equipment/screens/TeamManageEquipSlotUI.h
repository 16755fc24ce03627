#pragma once
#include "facts/club/equipment/EquipType.h"
#include "ui/UIBase.h"
#include "ui/widgets/Countdown.h"

class Button;
class Image;
class Text;

// The uniform or the patch that a team wears: what it adds, and for how long.
class TeamManageEquipSlotUI : public UIBase {
public:
    // Empty for an item number below 1.
    void Apply(int itemUID, int itemTID, int effectTID, const ExpireTimer& expiry, MyClub::EquipType newType);

    bool isReadOnly = false;                                               // somebody else's, or only looked at
    Action<int, MyClub::EquipType> onClickEquip, onClickDelete, onExpire;  // with the item's number

protected:
    void OnFrame() override;

private:
    bool isPatch() const { return type == MyClub::EquipType::Patch; }
    void SetStaticUIs();
    void SetRemainTime();
    void OnClickEquip();
    void OnClickChange();
    void OnClickDelete();

    Ref<Text> text_Title, text_Empty, text_ItemName, text_Eff, text_Remain;
    Ref<Button> button_Equip;
    Ref<Image> image_Item, image_Empty;
    Ref<SceneObject> go_Empty, go_Equipped, go_Remain, go_WornButtons;
    int uID = -1;
    MyClub::EquipType type = MyClub::EquipType::None;
    Countdown remainTime;

    FIELDS(UIBase, isReadOnly, text_Title, text_Empty, button_Equip, text_ItemName, text_Eff, text_Remain, image_Item,
           image_Empty, go_Empty, go_Equipped, go_Remain, go_WornButtons)
    METHODS(OnClickEquip, OnClickChange, OnClickDelete)
};

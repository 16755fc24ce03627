#pragma once
#include "cards/items/ItemManager.h"
#include "ui/UIBase.h"
#include "ui/widgets/Countdown.h"

class Image;
class Text;
class Toggle;

// A uniform or a patch in the list to choose from.
class MyClubTeamManageEquipListItemUI : public UIBase {
public:
    static std::string TimeOf(const ItemBase& item);  // what is left of it; all its hours until it is first worn

    void Apply(const Shared<ItemBase>& item, bool isEquipped);
    void Select();

    Action<Shared<ItemBase>> onClickItem;

protected:
    void OnFrame() override;

private:
    void OnClickItem(bool on);

    Ref<Toggle> toggle;
    Ref<Image> image_Icon;
    Ref<Text> text_Name, text_Time;
    Ref<SceneObject> go_Equip;
    Shared<ItemBase> data;
    Countdown remainTime;

    FIELDS(UIBase, toggle, image_Icon, text_Name, text_Time, go_Equip)
    METHODS(OnClickItem)
};

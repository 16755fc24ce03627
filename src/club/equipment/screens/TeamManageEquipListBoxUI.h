#pragma once
#include "cards/items/ItemManager.h"
#include "facts/club/equipment/EquipType.h"
#include "ui/UIBase.h"
#include "ui/widgets/Countdown.h"

class Button;
class Image;
class PopupFrameUI;
class Text;
class UnitScrollRectUI;

// The player's uniforms or patches, to choose the one that the team wears.
class TeamManageEquipListBoxUI : public UIBase {
public:
    // When he has none, a message says so.
    static void Open(MyClub::EquipType type, Action<int> onClickEquip);

    void OnBackKey() override { SetActive(false); }

protected:
    void OnFrame() override;

private:
    void Refresh();
    void WatchNextEnd(const std::vector<Shared<ItemBase>>& items);
    void OnClickItem(Shared<ItemBase> item);
    void ShowTime();
    int equipUID() const;
    void OnClickEquip();
    void OnClickShop();
    void OnClickClose() { SetActive(false); }

    Ref<PopupFrameUI> uiFrame;
    Ref<UnitScrollRectUI> uiScrollRect;
    Ref<Button> button_Equip;
    Ref<Image> image_Icon;
    Ref<Text> text_Hint, text_ItemName, text_Desc, text_Eff, text_RemainTime;
    Ref<SceneObject> goEquipState;
    MyClub::EquipType type = MyClub::EquipType::None;
    Shared<ItemBase> selItem;
    Countdown remainTime, nextEnd;  // of the chosen one; of the one that runs out first
    Action<int> onClickEquip;       // the item's number

    FIELDS(UIBase, uiFrame, uiScrollRect, button_Equip, image_Icon, text_Hint, text_ItemName, text_Desc, text_Eff,
           text_RemainTime, goEquipState)
    METHODS(OnClickEquip, OnClickShop, OnClickClose)
};

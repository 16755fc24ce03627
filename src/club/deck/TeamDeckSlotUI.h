#pragma once
#include <optional>

#include "ui/UIBase.h"

class BuffStatItemUI;
class Button;
class Image;
class TeamDeckSlot;
class TeamDeckStorageItem;
class Text;

namespace TeamDeck {
// What the player asks for, each with the slot's number first.
struct SlotActions {
    Action<int, int> onEquip;  // and the deck
    Action<int> onUnequip, onExtend;
};
}  // namespace TeamDeck

// One slot: with its deck, with one that is recommended, free, or locked.
class TeamDeckSlotUI : public UIBase {
public:
    void Apply(const TeamDeckSlot& shown, const TeamDeck::SlotActions& newActions);
    const TeamDeckSlot& slot() const { return *teamColorSlot; }

    void OnClickInteract();  // buys the slot, or lets choose its deck

protected:
    void OnHidden() override;

private:
    void ApplyDeck(const TeamDeckStorageItem* deck);
    void ApplyCustom(bool isLit);
    void ApplyButton();
    void ApplyContentsLockOverlap();
    void CelebrateNewDeck();

    void OnClickRecommand();
    void OnClickUnequip();

    Ref<SceneObject> case_Base, case_Deck, case_Equip, case_Recommand, case_Applied, group_Lock, go_Burst;
    Ref<Text> text_Order, text_Name, text_State, text_Desc, text_Recommand, text_Applied, text_Better, text_Condition,
        text_Lock_Desc;
    Ref<Image> image_Grade, image_Lock, image_Free, image_Active_Bg, image_Active_Border, image_Num_Bg,
        image_Num_Border;
    Ref<BuffStatItemUI> statItemUI;
    Ref<SceneObject> button_InteractParent, button_Recommand, button_Unequip;
    Ref<Button> button_Intract;
    Ref<Image> image_Cost;
    Ref<Text> text_Button;

    const TeamDeckSlot* teamColorSlot = nullptr;
    TeamDeck::SlotActions actions;
    std::optional<int> shownDeckTID;  // since it came on the screen

    FIELDS(UIBase, case_Base, case_Deck, case_Equip, case_Recommand, case_Applied, group_Lock, go_Burst, text_Order,
           text_Name, text_State, text_Desc, text_Recommand, text_Applied, text_Better, text_Condition, text_Lock_Desc,
           image_Grade, image_Lock, image_Free, image_Active_Bg, image_Active_Border, image_Num_Bg, image_Num_Border,
           statItemUI, button_InteractParent, button_Recommand, button_Unequip, button_Intract, image_Cost, text_Button)
    METHODS(OnClickInteract, OnClickRecommand, OnClickUnequip)
};

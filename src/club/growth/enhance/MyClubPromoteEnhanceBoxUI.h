#pragma once
#include "runtime/base/Enum.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class PlayerBase;
class Text;
class Toggle;

// One way to go into the attempt, and its price.
class ToggleEnhance : public Component {
public:
    void Apply(bool isOffered, std::string_view cost);

    Ref<Toggle> toggle;
    Ref<SceneObject> objEmpty;
    Ref<Text> txtCost;

    FIELDS(Component, toggle, objEmpty, txtCost)
};

// Asks before an enhancement whether the card shall keep its level if it fails, and what is paid for that.
class MyClubPromoteEnhanceBoxUI : public UIBase {
public:
    NESTED_ENUM(ItemType, UnUse, Ticket, Cash, Max)
    using OnOK = Action<ItemType, int>;  // with the ticket's UID, else 0

    static void Open(const Shared<PlayerBase>& card, bool isCertain, OnOK onClick);
    static void ClosePopup();

    void Init() override;
    void OnBackKey() override { OnClickClose(); }

private:
    void Initialize(const PlayerBase& card, bool isCertain);
    void Refresh(ItemType type);
    ToggleEnhance& ChoiceOf(ItemType type) { return *toggles.at(size_t(+type)); }
    void OnClickOK();
    void OnClickClose() { SetActive(false); }

    OnOK onClickOK;
    ItemType itemType = ItemType::UnUse;  // stays for the next attempt
    std::vector<Ref<ToggleEnhance>> toggles;
    Ref<Text> txt_Desc, txt_Level;

    FIELDS(UIBase, toggles, txt_Desc, txt_Level)
    METHODS(OnClickOK, OnClickClose)
};

#pragma once
#include "ui/UIBase.h"

class Button;
class MyClubPromoteSelectCardUI;
class MyClubRecruitTradeOptionUI;
class UnitButton;

namespace MyClub {
struct RecruitTradeData;
}

// Three cards on one side, what they may bring on the other.
class MyClubRecruitTradeSceneUI : public UIBase {
public:
    void Init() override;
    void Refresh(const MyClub::RecruitTradeData& trade);

    Ref<MyClubRecruitTradeOptionUI> uiOption;
    Action<> onSlotSelect, onAuto, onReset, onTrade;

private:
    void OnClickAuto() { onAuto(); }
    void OnClickReset() { onReset(); }

    std::vector<Ref<MyClubPromoteSelectCardUI>> ui_SlotItems;
    Ref<UnitButton> unit_TradeButton;
    Ref<Button> button_Reset;

    FIELDS(UIBase, uiOption, ui_SlotItems, unit_TradeButton, button_Reset)
    METHODS(OnClickAuto, OnClickReset)
};

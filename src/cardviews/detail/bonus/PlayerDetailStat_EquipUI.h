#pragma once
#include "cardviews/detail/bonus/BonusPanelUI.h"

// What the whole team has for a time: head coach, uniform and patch.
class PlayerDetailStat_EquipUI : public BonusPanelUI {
public:
    Action<int> onExpire;  // one of them ran out on the screen: a PlayerDetailStat_BuffSlotUI::Type

private:
    void ApplySlots() override;
    StatUnit AddedBy(size_t slot) const override;

    FIELDS(BonusPanelUI)
};

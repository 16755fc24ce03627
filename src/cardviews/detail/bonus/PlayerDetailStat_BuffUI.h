#pragma once
#include "cardviews/detail/bonus/BonusPanelUI.h"

// What the card itself has grown by: enhancement, training and skills.
class PlayerDetailStat_BuffUI : public BonusPanelUI {
    void ApplySlots() override;
    StatUnit AddedBy(size_t slot) const override;

    FIELDS(BonusPanelUI)
};

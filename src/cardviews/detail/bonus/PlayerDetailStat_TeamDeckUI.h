/*
 * Adapts the bonus panel to team decks, with a slot view that adds a lock and a grade picture to
 * the common one.
 */
#pragma once
#include "cardviews/detail/bonus/BonusPanelUI.h"

class Image;
struct TeamDeckListTBLData;

class PlayerDetailStat_TeamDeckSlotUI : public BonusSlotUI {
public:
    void Apply(Row<TeamDeckListTBLData> deck, int slotNum, bool isLock);

private:
    Ref<SceneObject> obj_Equip, obj_Lock;
    Ref<Image> img_Grade;

    FIELDS(BonusSlotUI, obj_Equip, obj_Lock, img_Grade)
};

// The decks that the card gains from, slot by slot.
class PlayerDetailStat_TeamDeckUI : public BonusPanelUI {
    // Replaces the base's test of the club info, so a card that fails it gets the panel too.
    bool HasBonuses(const PlayerBase&) const override { return true; }
    void ApplySlots() override;
    StatUnit AddedBy(size_t slot) const override;

    FIELDS(BonusPanelUI)
};

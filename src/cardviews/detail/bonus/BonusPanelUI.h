#pragma once
#include <optional>

#include "cards/StatUnit.h"
#include "cardviews/detail/bonus/BonusSlotUI.h"
#include "runtime/object/Record.h"
#include "runtime/object/Shared.h"

class PlayerBase;

// The twelve detail ratings of a card, each with what one source adds to it.
class BonusDescUI : public UIBase {
public:
    struct DetailStatDescUI : Record {
        Ref<UILabel> text_Name, text_AddStat;

        void Apply(PlayerDetailStat stat, int value) const;
        FIELDS(Record, text_Name, text_AddStat)
    };

    void Apply(const PlayerBase& card, const StatUnit& added);

private:
    std::vector<DetailStatDescUI> uiDetail;

    FIELDS(UIBase, uiDetail)
};

// A row of the sources that add to a card. A tap on one lists what it adds, a second one puts the list away.
class BonusPanelUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& card);

protected:
    virtual bool HasBonuses(const PlayerBase& card) const;
    virtual void ApplySlots() {}
    virtual StatUnit AddedBy(size_t slot) const { return {}; }

    template <class SlotUI>
    SlotUI& Slot(size_t index) const {
        return dynamic_cast<SlotUI&>(*uiSlots.at(index));
    }

    Shared<PlayerBase> pBase;
    std::vector<Ref<BonusSlotUI>> uiSlots;

private:
    void OnClickSlot(size_t index);
    void Select(std::optional<size_t> index);

    Ref<BonusDescUI> uiStatDesc;
    std::optional<size_t> selected;

    FIELDS(UIBase, uiSlots, uiStatDesc)
};

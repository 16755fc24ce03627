/*
 * Shows a row of bonus slots and, for the selected one, a list of what it adds to each detail
 * rating. Apply stores the card and wires the slots, a click goes to OnClickSlot, and Select alone
 * changes the selection, the list and the look of the slots. AddedBy supplies the ratings for a
 * slot.
 */
#include "cards/detail/bonus/BonusPanelUI.h"

#include "cards/PlayerBase.h"
#include "cards/utility/PlayerUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

RECORD(BonusDescUI::DetailStatDescUI)
COMPONENT(BonusDescUI)
COMPONENT(BonusPanelUI)

// Eight of his own trade, then the four of the field.
void BonusDescUI::Apply(const PlayerBase& card, const StatUnit& added) {
    constexpr int ofHisTrade = 8;
    const int first = +(card.isPitcher() ? PlayerDetailStat::P_Command_Normal : PlayerDetailStat::B_ContactHit);
    for (int row = 0; auto& line : uiDetail) {
        // Row 7 is the last counted from first; row 8 starts again at D_STABILITY, and row 11 is
        // three past it.
        auto stat =
            PlayerDetailStat(row < ofHisTrade ? first + row : +PlayerDetailStat::D_STABILITY + row - ofHisTrade);
        line.Apply(stat, added.Get(stat));
        ++row;
    }
}

void BonusDescUI::DetailStatDescUI::Apply(PlayerDetailStat stat, int value) const {
    UIUtil::SetText(text_Name, Manage::Utility::GetStatName(stat));
    UIUtil::SetText(text_AddStat, value < 1 ? "-" : Format("+{0}", value));
    text_AddStat->SetColorOption(value > 0 ? ColorUnit::State::Custom0 : ColorUnit::State::Normal);
}

bool BonusPanelUI::HasBonuses(const PlayerBase& card) const { return card.IsValidMyClubInfo(); }

void BonusPanelUI::Apply(const Shared<PlayerBase>& card) {
    SetActive(card && HasBonuses(*card));
    if (!isActive()) return;
    // Select reads pBase when a slot is chosen, so the card is stored before any click can arrive.
    pBase = card;
    for (size_t i = 0; i < uiSlots.size(); ++i) uiSlots[i]->onClickSlot = Bind(this, [this, i] { OnClickSlot(i); });
    ApplySlots();
    Select({});
}

// A second click on the selected slot clears the selection.
void BonusPanelUI::OnClickSlot(size_t index) {
    Select(selected == index ? std::optional<size_t>() : index);
    AppSound::PlayUISound(selected ? UIEffectSound::Select : UIEffectSound::UnSelect);
}

void BonusPanelUI::Select(std::optional<size_t> index) {
    selected = index;
    uiStatDesc->SetActive(bool(selected));
    if (selected) uiStatDesc->Apply(*pBase, AddedBy(*selected));
    // An empty selection equals no index, so every slot is then shown as unselected.
    for (size_t i = 0; i < uiSlots.size(); ++i) uiSlots[i]->Adjust(selected == i);
}

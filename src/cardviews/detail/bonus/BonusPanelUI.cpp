/*
 * Lays out the sources of a card's bonuses and lists what the chosen one adds. BonusPanelUI::Apply
 * stores the card, wires the taps, has the subclass fill the slots through ApplySlots and starts
 * with none chosen. A tap reaches Select, which takes the figures from AddedBy and passes them to
 * BonusDescUI. The card must be in pBase before either hook runs, because the subclasses read it
 * there.
 */
#include "cardviews/detail/bonus/BonusPanelUI.h"

#include "cards/PlayerBase.h"
#include "cards/growth/GrowthRules.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/StatUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

RECORD(BonusDescUI::DetailStatDescUI)
COMPONENT(BonusDescUI)
COMPONENT(BonusPanelUI)

// Two rows for each of his ratings.
void BonusDescUI::Apply(const PlayerBase& card, const StatUnit& added) {
    auto& ratings = MyClub::Growth::MainStats(card.isPitcher());
    for (size_t row = 0; row < uiDetail.size(); ++row) {
        // Rows go in pairs: row 5 takes rating 5 / 2 = 2 and its detail 5 % 2 = 1.
        auto stat = Manage::Utility::GetDetailStatByStat(ratings.at(row / 2), int(row % 2));
        uiDetail[row].Apply(stat, added.Get(stat));
    }
}

void BonusDescUI::DetailStatDescUI::Apply(PlayerDetailStat stat, int value) const {
    UIUtil::SetText(text_Name, Manage::Utility::GetStatName(stat));
    UIUtil::SetText(text_AddStat, value < 1 ? "-" : Format("+{0}", value));
    text_AddStat->SetColorOption(value > 0 ? ColorUnit::State::Custom0 : ColorUnit::State::Normal);
}

bool BonusPanelUI::HasBonuses(const PlayerBase& card) const { return card.IsValidMyClubInfo(); }

void BonusPanelUI::Apply(const Shared<PlayerBase>& card) {
    // A null card hides the panel, and pBase then keeps the card from before.
    SetActive(card && HasBonuses(*card));
    if (!isActive()) return;
    pBase = card;
    for (size_t i = 0; i < uiSlots.size(); ++i) uiSlots[i]->onClickSlot = Bind(this, [this, i] { OnClickSlot(i); });
    ApplySlots();
    Select({});
}

void BonusPanelUI::OnClickSlot(size_t index) {
    Select(selected == index ? std::optional<size_t>() : index);
    AppSound::PlayUISound(selected ? UIEffectSound::Select : UIEffectSound::UnSelect);
}

void BonusPanelUI::Select(std::optional<size_t> index) {
    selected = index;
    uiStatDesc->SetActive(bool(selected));
    if (selected) uiStatDesc->Apply(*pBase, AddedBy(*selected));
    // An empty choice equals no index, so this also clears the marks.
    for (size_t i = 0; i < uiSlots.size(); ++i) uiSlots[i]->Adjust(selected == i);
}

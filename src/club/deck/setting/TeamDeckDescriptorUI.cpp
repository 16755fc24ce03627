/*
 * Shows a deck's name, its conditions with their counts, and a slider for the share of the needed
 * cards that the lineup has.
 */
#include "club/deck/setting/TeamDeckDescriptorUI.h"

#include "facts/decks/TeamDeckStorage.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(TeamDeckDescriptorUI)

namespace {
float ShareOfCardsOwned(const TeamDeckStorageItem& deck) {
    int owned = 0, needed = 0;
    for (size_t i = 0; auto& condition : deck.tblData->conditions) {
        if (!condition.isActive() || i >= deck.targetCounts.size()) continue;
        // The cap keeps a surplus in one condition from hiding a lack in another: 5 of 3 and 1 of
        // 3 give 4/6, not 6/6. The index moves only past active conditions, as targetCounts is
        // read without a place for the others.
        owned += std::min(deck.targetCounts[i++], condition.leastPlayer);
        needed += condition.leastPlayer;
    }
    // With nothing needed there is no share to divide, so the slider is simply full or empty.
    return needed > 0 ? float(owned) / float(needed) : float(deck.isSatisfied);
}
}  // namespace

void TeamDeckDescriptorUI::Apply(const TeamDeckStorageItem& deck) {
    UIUtil::SetText(text_Name, deck.name());
    UIUtil::SetText(text_Description, deck.conditionDescWithCount());
    UIUtil::SetSlider(slider_Progress, ShareOfCardsOwned(deck));
}

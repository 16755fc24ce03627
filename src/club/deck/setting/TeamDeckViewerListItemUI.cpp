/*
 * Draws one row of the deck list with its name, slot mark and a chain of grades joined by bars.
 * Apply stores the group that the other methods read, so it has to come first, and the group must
 * outlive the row's use. Refresh touches only the selection mark, so choosing another row needs no
 * full redraw.
 */
#include "club/deck/setting/TeamDeckViewerListItemUI.h"

#include "club/deck/setting/TeamDeckSlotMarkUI.h"
#include "facts/decks/TeamDeckStorage.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/style/UISprite.h"

COMPONENT(TeamDeckGradeTreeUnitUI)
COMPONENT(TeamDeckViewerListItemUI)

void TeamDeckGradeTreeUnitUI::Apply(const TeamDeckStorageItem& grade, bool isLast, bool isLastSatisfied) {
    constexpr auto dark = ColorUnit::State::Custom0, lit = ColorUnit::State::Custom1;
    const auto state = grade.isSatisfied ? lit : dark;
    // A last grade that isn't satisfied yet keeps the plain background, in dark.
    const bool isTop = isLast && grade.isSatisfied;
    UIUtil::SetActive(case_Last, isTop);
    UIUtil::SetActive(image_Bg_Default, !isTop);
    image_Bg_Default->SetColorOption(state);
    UIUtil::SetActive(image_Bar, !isLast);
    // The bar leads on to the next grade, so it is dark after the last satisfied one. With grades
    // 1 and 2 of 4 satisfied, and 2 passed as the last of them, the bar after 1 is lit and the one
    // after 2 is dark.
    image_Bar->SetColorOption(isLastSatisfied ? dark : state);
    UIUtil::SetText(text_Grade, grade.gradeText());
    text_Grade->SetColorOption(state);
}

void TeamDeckViewerListItemUI::Apply(const TeamDeckStorageGroupItem& shown, int order) {
    using enum ColorUnit::State;
    group = &shown;
    const TeamDeckStorageItem& deck = *group->shownItem();
    object().name = "Deck" + std::to_string(group->uiGroupTID);
    image_Bg->SetColorOption(order % 2 == 0 ? Custom0 : Custom1);
    UIUtil::SetActive(image_New, deck.isNew);
    UIUtil::SetText(text_Name, deck.name());
    text_Name->SetColorOption(group->isSatisfied() ? Custom1 : Custom0);
    slotMark->Apply(deck.equippedSlot);
    ApplyGradeTree();
}

void TeamDeckViewerListItemUI::ApplyGradeTree() {
    // The group must have a valid grade, as back() on an empty list is undefined.
    const auto *last = group->validItems.back(), *lastSatisfied = group->GetFarthestEquipableItem(false);
    for (size_t i = 0; i < gradeTree.size(); ++i) {
        // A row used again may still show units of a longer group, so those without a grade are
        // switched off: with 5 units and 3 grades, the last 2. Grades beyond the units are not
        // drawn.
        const TeamDeckStorageItem* grade = i < group->items.size() ? group->items[i] : nullptr;
        gradeTree[i]->SetActive(grade);
        if (grade) gradeTree[i]->Apply(*grade, grade == last, grade == lastSatisfied);
    }
}

void TeamDeckViewerListItemUI::Refresh(const TeamDeckStorageGroupItem* selected) {
    UIUtil::SetActive(image_Select, group == selected);
}

void TeamDeckViewerListItemUI::OnClickSelf() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onClickSelf(*group);
}

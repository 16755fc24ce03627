/*
 * Builds one button for each valid grade of a deck and keeps one of them current. A click leads
 * through the item's callback to Choose, which sets currItem, moves the mark and only then calls
 * onChangeGrade, so the listener can read currItem. The group and its grades are held by plain
 * pointers and must outlive their display.
 */
#include "club/deck/setting/TeamDeckGradeChangeUI.h"

#include "club/deck/setting/TeamDeckSlotMarkUI.h"
#include "facts/decks/TeamDeckStorage.h"
#include "facts/decks/TeamDeckUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"
#include "ui/style/UISprite.h"
#include "ui/widgets/UnitPoolUI.h"

COMPONENT(TeamDeckGradeChangeItemUI)
COMPONENT(TeamDeckGradeChangeUI)

void TeamDeckGradeChangeItemUI::Apply(const TeamDeckStorageItem& deck, Action<> onChosen) {
    onClickSelf = std::move(onChosen);
    object().name = "Grade" + deck.gradeText();
    TeamDeckUtility::SetGradeImage(image_Grade, deck.grade());
    image_Grade->SetColorOption(deck.isSatisfied ? ColorUnit::State::Custom0 : ColorUnit::State::Custom1);
    // Just one of the three cases shows: not satisfied, satisfied but not equipped, or satisfied
    // and equipped.
    UIUtil::SetActive(case_NoItem, !deck.isSatisfied);
    UIUtil::SetActive(case_NoEquiped, deck.isSatisfied && !deck.isEquip());
    UIUtil::SetActive(case_Equiped, deck.isSatisfied && deck.isEquip());
    slotMark->Apply(deck.equippedSlot);
}

void TeamDeckGradeChangeItemUI::SetChosen(bool isChosen) { UIUtil::SetActive(go_Chosen, isChosen); }

void TeamDeckGradeChangeItemUI::OnClick() {
    AppSound::PlayUISound(UIEffectSound::CommonSide);
    onClickSelf();
}

void TeamDeckGradeChangeUI::Apply(const TeamDeckStorageGroupItem& group) {
    groupItem = &group;
    poolUI->ClearItem();
    for (const TeamDeckStorageItem* deck : group.validItems)
        poolUI->AddItem<TeamDeckGradeChangeItemUI>()->Apply(*deck, Bind(this, [this, deck] { Choose(*deck); }));
    // This already calls onChangeGrade, so the listener has to be set before Apply. The group must
    // have a shown item, as it is dereferenced untested.
    Choose(*group.shownItem());
}

void TeamDeckGradeChangeUI::Choose(const TeamDeckStorageItem& deck) {
    currItem = &deck;
    // The buttons were added in the order of validItems, so the same index finds the button of
    // each grade.
    for (int i = 0; auto* grade : groupItem->validItems)
        poolUI->FindItem<TeamDeckGradeChangeItemUI>(i++)->SetChosen(grade == currItem);
    onChangeGrade();
}

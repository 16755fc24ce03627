#include "club/deck/TeamDeckSlotUI.h"

#include "cardviews/teamdeck/BuffStatItemUI.h"
#include "club/deck/setting/TeamDeckSettingBoxUI.h"
#include "facts/club/BuffManager.h"
#include "facts/decks/TeamDeckSlot.h"
#include "facts/decks/TeamDeckUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/MatchOpening.h"
#include "texts/TeamDecks.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"

COMPONENT(TeamDeckSlotUI)

void TeamDeckSlotUI::Apply(const TeamDeckSlot& shown, const TeamDeck::SlotActions& newActions) {
    teamColorSlot = &shown;
    actions = newActions;
    const bool isRecommending = !shown.isEquipped() && !shown.isContentsLock() && shown.recommendExists();
    const TeamDeckStorageItem* deck = shown.isEquipped() ? shown.item : isRecommending ? shown.recommendItem : nullptr;

    UIUtil::SetText(text_Order, std::to_string(shown.slotNum()));
    UIUtil::SetActive(case_Base, !deck);
    UIUtil::SetText(text_State, shown.isLock() ? Texts::slotLocked : Texts::emptySlot);
    UIUtil::SetText(text_Desc, shown.conditionLockDesc());
    UIUtil::SetActive(image_Lock, shown.isRequirementLock());
    UIUtil::SetActive(image_Free, !shown.isLock());
    UIUtil::SetActive(case_Equip, shown.isEquipped());
    UIUtil::SetActive(button_Unequip, shown.isEquipped());
    UIUtil::SetActive(case_Recommand, isRecommending);
    UIUtil::SetActive(button_Recommand, isRecommending);
    ApplyDeck(deck);
    ApplyCustom(deck);
    ApplyButton();
    ApplyContentsLockOverlap();
    CelebrateNewDeck();
}

void TeamDeckSlotUI::ApplyDeck(const TeamDeckStorageItem* deck) {
    UIUtil::SetActive(case_Deck, deck);
    statItemUI->Apply(deck && deck->statUnit() ? *deck->statUnit() : StatUnit());
    if (!deck) return;
    TeamDeckUtility::SetGradeImage(image_Grade, deck->grade());
    UIUtil::SetText(text_Name, deck->name());
    UIUtil::SetText(text_Recommand, Texts::yourLineupFulfils, deck->name());
    UIUtil::SetText(text_Applied, Texts::playersOfDeck, int(deck->targetPlayers.size()));
    UIUtil::SetText(text_Condition, deck->appliedDesc());

    const auto* better = slot().isEquipped() ? BuffManager::Decks().storage.BetterGradeOf(*deck) : nullptr;
    UIUtil::SetActive(case_Applied, !better);
    UIUtil::SetActive(text_Better, better);
    if (better) UIUtil::SetText(text_Better, Texts::yourLineupFulfils, better->name());
}

void TeamDeckSlotUI::ApplyCustom(bool isLit) {
    using enum TeamDeck::SlotResourceType;
    for (auto [image, layer] : {std::pair(image_Active_Bg, Background), std::pair(image_Active_Border, Outer),
                                std::pair(image_Num_Bg, Inner), std::pair(image_Num_Border, Outer)})
        isLit ? TeamDeckUtility::SetSlotImage(image, layer, slot().slotNum())
              : TeamDeckUtility::SetDefaultSlotImage(image, layer);
}

void TeamDeckSlotUI::ApplyButton() {
    UIUtil::SetActive(image_Cost, slot().isPurchaseLock());
    if (slot().isPurchaseLock()) {
        Manage::Utility::SetMoneyIcon(image_Cost, slot().tblData->costType);
        UIUtil::SetText(text_Button, Texts::priceOfSlot, slot().tblData->costValue);
    } else {
        UIUtil::SetText(text_Button, slot().isEquipped() ? Texts::changeDeck : Texts::chooseDeck);
    }
    UIUtil::SetButtonEnabled(button_Intract, !slot().isLevelLock());
}

void TeamDeckSlotUI::ApplyContentsLockOverlap() {
    UIUtil::SetActive(group_Lock, slot().isContentsLock());
    UIUtil::SetActive(button_InteractParent, !slot().isContentsLock());
    UIUtil::SetActive(text_Desc, !slot().isContentsLock());
    UIUtil::SetText(text_Lock_Desc, slot().contentsLockDesc());
}

void TeamDeckSlotUI::CelebrateNewDeck() {
    const int deckTID = slot().isEquipped() ? slot().item->TID() : 0;
    const bool isNew = deckTID != 0 && shownDeckTID && *shownDeckTID != deckTID;
    shownDeckTID = deckTID;
    if (!isNew) return;
    UIUtil::SetActive(go_Burst, false);  // it plays each time it is shown
    UIUtil::SetActive(go_Burst, true);
    AppSound::PlayUISound(UIEffectSound::SkillNewSkillIcon);
}

void TeamDeckSlotUI::OnHidden() {
    shownDeckTID.reset();
    UIUtil::SetActive(go_Burst, false);
}

void TeamDeckSlotUI::OnClickInteract() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (slot().isPurchaseLock()) return actions.onExtend(slot().slotNum());
    TeamDeckSettingBoxUI::Open(
        {teamColorSlot, Bind(this, [this](int deckTID) { actions.onEquip(slot().slotNum(), deckTID); })});
}

void TeamDeckSlotUI::OnClickRecommand() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    actions.onEquip(slot().slotNum(), slot().recommendItem->TID());
}

void TeamDeckSlotUI::OnClickUnequip() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    actions.onUnequip(slot().slotNum());
}

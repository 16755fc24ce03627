/*
 * Draws one team deck slot in one of three states: filled, empty, or empty and locked. The outer
 * Apply handles the cover over the whole slot and leaves the rest to SlotUI, which picks the
 * pictures first, then the tint, number and lock icon. The table row decides: without one the slot
 * counts as empty.
 */
#include "ui/widgets/cards/UnitTeamDeckUI.h"

#include "cards/teamdeck/TeamDeckListTBL.h"
#include "cards/utility/TextUtility.h"
#include "facts/decks/TeamDeckUtility.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"
#include "ui/style/UILabel.h"
#include "ui/style/UISprite.h"

RECORD(UnitTeamDeckUI::SlotUI)
COMPONENT(UnitTeamDeckUI)

using enum TeamDeck::SlotResourceType;

void UnitTeamDeckUI::Apply(int slotNum, const Row<TeamDeckListTBLData>& tblData, bool isRequirementLock,
                           bool isContentsLock) {
    // This cover doesn't depend on the row, so it can lie over a filled slot too.
    UIUtil::SetActive(goContentLock, isContentsLock);
    slotUI.Apply(slotNum, isRequirementLock, tblData);
}

void UnitTeamDeckUI::SlotUI::Apply(int slotNum, bool isRequirementLock, const Row<TeamDeckListTBLData>& tblData) const {
    // Written even for an empty slot, where the number is hidden below.
    UIUtil::SetText(txtSlotIndex, Manage::Utility::GetString(slotNum));
    if (tblData)
        ApplyDeck(slotNum, tblData->grade);
    else
        ApplyEmpty();
    // Both states are set outright, so a slot emptied later loses its tint.
    if (imgTopBG) imgTopBG->SetColorOption(tblData ? ColorUnit::State::Custom0 : ColorUnit::State::Normal);
    UIUtil::SetActive(txtSlotIndex, bool(tblData));
    // A deck outweighs the lock: a filled slot shows no icon even when isRequirementLock is true.
    UIUtil::SetActive(imgLcokIcon, !tblData && isRequirementLock);
}

// The main and sub lines share the Outer picture; the slot number picks the frame and the grade
// just its own image.
void UnitTeamDeckUI::SlotUI::ApplyDeck(int slotNum, int grade) const {
    TeamDeckUtility::SetGradeImage(imgGrade, grade);
    TeamDeckUtility::SetSlotImage(imgTopBG, Background, slotNum);
    TeamDeckUtility::SetSlotImage(imgMainLine, Outer, slotNum);
    TeamDeckUtility::SetSlotImage(imgSubLine, Outer, slotNum);
    TeamDeckUtility::SetSlotImage(imgBox, Inner, slotNum);
}

void UnitTeamDeckUI::SlotUI::ApplyEmpty() const {
    // The grade has no default picture, unlike the frame, so it is hidden.
    UIUtil::SetActive(imgGrade, false);
    TeamDeckUtility::SetDefaultSlotImage(imgTopBG, Background);
    TeamDeckUtility::SetDefaultSlotImage(imgMainLine, Outer);
    TeamDeckUtility::SetDefaultSlotImage(imgSubLine, Outer);
    TeamDeckUtility::SetDefaultSlotImage(imgBox, Inner);
}

/*
 * Runs the page on which a deck is picked for one slot. The two dropdowns narrow the viewer's
 * list, the deck chosen there fills the row of grades, and the chosen grade ends in OnChangeGrade,
 * which redraws stats, description, hint and equip button. Init links these steps by callbacks and
 * must come before Apply. Open stores the slot first, because the first selection already reads
 * it.
 */
#include "club/deck/setting/TeamDeckSettingBoxUI.h"

#include "cards/teamdeck/TeamDeckFilterTBL.h"
#include "cardviews/teamdeck/BuffStatItemUI.h"
#include "club/deck/setting/TeamDeckAppliedUI.h"
#include "club/deck/setting/TeamDeckDescriptorUI.h"
#include "club/deck/setting/TeamDeckGradeChangeUI.h"
#include "club/deck/setting/TeamDeckViewerUI.h"
#include "facts/decks/TeamDeckSlot.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "runtime/ui/Text.h"
#include "texts/TeamDecks.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(TeamDeckSettingBoxUI)
POPUP(TeamDeckSettingBoxUI, 122, Popup::Page, 950, UIResc(10067))

namespace {

std::vector<std::string> NamesOfFilters(RowList<TeamDeckFilterTBLData> entries) {
    std::vector<std::string> names;
    for (auto& entry : entries) names.push_back(entry.name);
    return names;
}
}  // namespace

void TeamDeckSettingBoxUI::Open(SetInfo info) {
    auto box = MainUI::Open<TeamDeckSettingBoxUI>(UI::TeamDeckSettingBoxUI);
    if (!box) return;
    box->setInfo = std::move(info);
    box->Apply();
}

void TeamDeckSettingBoxUI::Close() { MainUI::InactiveUI(UI::TeamDeckSettingBoxUI); }

void TeamDeckSettingBoxUI::Init() {
    dropdown_Main->SetOptions(NamesOfFilters(TeamDeckFilterTBL::GetParents()));
    // This runs for a click in the viewer and also for the deck that the viewer selects by itself
    // after a change of filter.
    viewerUI->onClickItem = Bind(this, [this](const TeamDeckStorageGroupItem& group) { gradeChangeUI->Apply(group); });
    gradeChangeUI->onChangeGrade = Bind(this, &TeamDeckSettingBoxUI::OnChangeGrade);
}

void TeamDeckSettingBoxUI::Apply() {
    viewerUI->Apply();
    dropdown_Main->SetValue(0);
    // The handler is called directly, so the first category is applied without relying on SetValue
    // to report it.
    OnMainDropdownChanged(0);
}

void TeamDeckSettingBoxUI::OnMainDropdownChanged(int index) {
    auto parents = TeamDeckFilterTBL::GetParents();
    // A negative index becomes a huge size_t and fails this test too.
    if (size_t(index) < parents.size()) ApplySubDropdownList(parents[size_t(index)].TID);
}

void TeamDeckSettingBoxUI::ApplySubDropdownList(int parentTID) {
    auto children = TeamDeckFilterTBL::GetChild(parentTID);
    // Cleared before the dropdown is touched: if SetValue reports back, OnSubDropdownChanged finds
    // no category of the former parent to filter by.
    filterSubIndices.clear();
    dropdown_Sub->SetOptions(NamesOfFilters(children));
    dropdown_Sub->SetValue(0);
    UIUtil::SetActive(dropdown_Sub, !children.empty());
    for (auto& child : children) filterSubIndices.push_back(child.TID);
    // If the parent for all decks has no children, it becomes the only entry itself, so that index
    // 0 still leads to a filter.
    if (children.empty() && parentTID == TeamDeckFilterTBL::all) filterSubIndices = {parentTID};
    OnSubDropdownChanged(0);
}

void TeamDeckSettingBoxUI::OnSubDropdownChanged(int index) {
    if (size_t(index) < filterSubIndices.size()) viewerUI->Filter(filterSubIndices[size_t(index)]);
}

void TeamDeckSettingBoxUI::OnChangeGrade() {
    const TeamDeckStorageItem& deck = *gradeChangeUI->currItem;
    // A deck without stats gets a default StatUnit, or the numbers of the deck before would stay
    // on display.
    buffstatUI->Apply(deck.statUnit() ? *deck.statUnit() : StatUnit());
    descriptorUI->Apply(deck);
    UIUtil::SetText(text_Applied, deck.appliedDesc());
    // Each new grade starts with its description. The view of the cards can be switched on only
    // for a satisfied grade.
    toggle_View_Applied_Option->SetOn(false);
    toggle_View_Applied_Option->SetInteractable(deck.isSatisfied);
    // Called here as well as by the toggle's handler, so the centre is right even if SetOn reports
    // nothing.
    ShowCentre();
    button_Equip->SetInteractable(setInfo.teamDeckSlot->AbleChange(deck));
    UIUtil::SetText(text_Hint, HintFor(deck), setInfo.teamDeckSlot->slotNum());
}

// The first reason that fits wins. A deck that isn't satisfied is told so even if the slot would
// refuse it too, and the family is named as the obstacle only for a satisfied deck that is not
// equipped yet.
int TeamDeckSettingBoxUI::HintFor(const TeamDeckStorageItem& deck) const {
    if (!deck.isSatisfied) return Texts::gradeNotFulfilled;
    if (deck.isEquip()) return Texts::thisDeckIsInForce;
    return setInfo.teamDeckSlot->AbleChange(deck) ? Texts::goesOnSlot : Texts::oneDeckPerFamily;
}

void TeamDeckSettingBoxUI::OnToggleAppliedViewOption(bool) {
    AppSound::PlayUISound(UIEffectSound::Select);
    ShowCentre();
}

void TeamDeckSettingBoxUI::ShowCentre() {
    // Until a grade has been chosen there are no cards to list, so the description stays even if
    // the toggle is on.
    const bool showsCards = toggle_View_Applied_Option->isOn() && gradeChangeUI->currItem;
    appliedUI->SetActive(showsCards);
    descriptorUI->SetActive(!showsCards);
    if (showsCards) appliedUI->Apply(gradeChangeUI->currItem->targetPlayers);
}

void TeamDeckSettingBoxUI::OnClickSetting() {
    // Without a chosen grade only the sound plays. The page stays open after onEquip; the caller
    // ends it with Close.
    if (gradeChangeUI->currItem) setInfo.onEquip(gradeChangeUI->currItem->TID());
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void TeamDeckSettingBoxUI::ClosePopup() {
    AppSound::PlayUISound(UIEffectSound::Select);
    SetActive(false);
}

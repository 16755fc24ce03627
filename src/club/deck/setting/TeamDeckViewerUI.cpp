/*
 * Keeps a filtered list of deck groups and the one selected. Category and toggle both lead to
 * RefreshList, which rebuilds viewItems from BuffManager, fills the rows and selects the first.
 * Select marks the row and reports the group through onClickItem, so a new filter also changes
 * what the owner shows.
 */
#include "club/deck/setting/TeamDeckViewerUI.h"

#include "cards/teamdeck/TeamDeckFilterTBL.h"
#include "club/deck/setting/TeamDeckViewerListItemUI.h"
#include "facts/club/BuffManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/TeamDecks.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(TeamDeckViewerUI)

void TeamDeckViewerUI::Apply() {
    toggle_Option->SetOn(false);
    Filter(TeamDeckFilterTBL::all);
}

void TeamDeckViewerUI::Filter(int categoryTID) {
    category = categoryTID;
    RefreshList();
}

void TeamDeckViewerUI::OnToggleOption(bool) {
    AppSound::PlayUISound(UIEffectSound::Select);
    RefreshList();
}

void TeamDeckViewerUI::RefreshList() {
    const bool onlySatisfied = toggle_Option->isOn();
    UIUtil::SetText(text_Head_Title, onlySatisfied ? Texts::fulfilledDecks : Texts::allDecks);
    viewItems.clear();
    for (auto* group : BuffManager::Decks().storage.groupItems) {
        const bool isInCategory = category == TeamDeckFilterTBL::all || group->categoryTID() == category;
        // Groups without a shown item are left out, because the rows and the choice of grade
        // dereference it.
        if (isInCategory && group->shownItem() && (!onlySatisfied || group->isSatisfied())) viewItems.push_back(group);
    }
    // Forgotten before the first row is selected, or Select would return early and report nothing
    // when the same group comes first again.
    selected = nullptr;
    listUI->ShowList<TeamDeckViewerListItemUI>(int(viewItems.size()), Bind(this, &TeamDeckViewerUI::FillRow));
    UIUtil::SetActive(go_Empty, viewItems.empty());
    if (!viewItems.empty()) Select(*viewItems.front());
}

void TeamDeckViewerUI::FillRow(TeamDeckViewerListItemUI& row, int index) {
    row.Apply(*viewItems.at(size_t(index)), index);
    // A row can be filled again for another group, so its mark is set along with its content.
    row.Refresh(selected);
    row.onClickSelf = Bind(this, &TeamDeckViewerUI::Select);
}

void TeamDeckViewerUI::Select(const TeamDeckStorageGroupItem& group) {
    // A second click on the same deck isn't reported; it would send the grade row back to the
    // shown grade and lose the player's choice there.
    if (selected == &group) return;
    selected = &group;
    for (int i = 0; i < listUI->count(); ++i) listUI->FindItem<TeamDeckViewerListItemUI>(i)->Refresh(selected);
    onClickItem(group);
}

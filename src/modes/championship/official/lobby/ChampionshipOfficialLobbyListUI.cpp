/*
 * Keeps one page for each official championship and follows the player's place among them. Apply
 * fits the number of pages to the new list, fills them and goes to the cup he was looking at.
 * OnPageSelect then brings the marks and side buttons in line and tells the owner through
 * onSelectItem. The buttons only ask ui_ScrollSnap to turn the page.
 */
#include "modes/championship/official/lobby/ChampionshipOfficialLobbyListUI.h"

#include "modes/championship/official/lobby/ChampionshipOfficialLobbyListItemUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/PageSnap.h"
#include "ui/UIUtil.h"
#include "ui/widgets/PaginationParentUI.h"
#include "ui/widgets/UnitPaginationUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(ChampionshipOfficialLobbyListUI)

void ChampionshipOfficialLobbyListUI::Init() { unit_RoomList->Init(); }

// He goes on looking at the same cup, wherever it stands now.
void ChampionshipOfficialLobbyListUI::Apply(const Championship::RoomList& rooms, bool isNew) {
    const int pages = rooms.Count(), before = unit_RoomList->count();
    // Has to be read before officialIDs is refilled, while the page number still belongs to the
    // old list.
    const int seen = !isNew && size_t(page()) < officialIDs.size() ? officialIDs[size_t(page())] : 0;
    officialIDs.clear();
    for (auto& room : rooms.roomList) officialIDs.push_back(room->tryout.UID);
    const auto found = std::ranges::find(officialIDs, seen);
    // If he was on cup 12, page 1 of 11, 12, 13, and the new list is 12, 13, he goes to page 0. A
    // cup that has left the list also leads to page 0.
    const int next = found == officialIDs.end() ? 0 : int(found - officialIDs.begin());
    for (int i = before; i < pages; ++i) unit_RoomList->AddItem();
    // Removed from the end, so the other pages keep their indexes: from 5 to 3, number 4 goes
    // first and then 3.
    for (int i = before; i > pages; --i) unit_RoomList->RemoveItem(i - 1);
    for (int i = 0; i < pages; ++i)
        unit_RoomList->FindItem<ChampionshipOfficialLobbyListItemUI>(i)->Apply(rooms.Get(i));
    if (pages != before) {
        ui_ScrollSnap->Measure();
        ShowMarks(pages);
    }
    if (isNew || page() != next) ui_ScrollSnap->GoToPage(next, true);
    // Called even if the page stays, because the number of pages or the cup on it may have
    // changed.
    OnPageSelect(page());
}

void ChampionshipOfficialLobbyListUI::ShowMarks(int pages) {
    UIUtil::SetActive(go_Marks, pages > 1);
    unit_Pool = PaginationParentUI::Make(marksTemplate, go_Marks, pages);
}

int ChampionshipOfficialLobbyListUI::page() const { return ui_ScrollSnap->Page(); }

void ChampionshipOfficialLobbyListUI::OnPageSelect(int page) {
    // There are no marks until ShowMarks has run for the first time.
    if (unit_Pool) unit_Pool->Select(page);
    UIUtil::SetActive(button_Prev, page > 0);
    UIUtil::SetActive(button_Next, page + 1 < unit_RoomList->count());
    onSelectItem(page);
}

void ChampionshipOfficialLobbyListUI::OnClickPrev() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    ui_ScrollSnap->PreviousPage();
}
void ChampionshipOfficialLobbyListUI::OnClickNext() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    ui_ScrollSnap->NextPage();
}

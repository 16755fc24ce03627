#include "lobby/dashboard/DashBoardContentUI.h"

#include <algorithm>

#include "facts/lobby/DashBoardManager.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/PageSnap.h"

COMPONENT(DashBoardContentUI)

void DashBoardContentUI::Init() { scrollSnap->onPageChanged.Add(Bind(this, &DashBoardContentUI::OnPlaceChanged)); }

void DashBoardContentUI::SetContents() {
    for (size_t i = 0; i < pageObjects.size(); ++i)
        pageObjects[i]->SetActive(!DataCenter::Inst::dashboardMgr->IsLocked(contentsIDs.at(i)));
    FitPages();
}

bool DashBoardContentUI::FitPages() {
    const float height = scrollSnap->object().rect()->MeasuredSize().y;
    if (height == pageHeight) return false;
    pageHeight = height;
    for (auto& page : pageObjects) page->rect()->SetHeight(height);
    return true;
}

void DashBoardContentUI::OnFrame() {
    if (!FitPages()) return;
    scrollSnap->Measure();
    scrollSnap->GoToPage(scrollSnap->Page(), true);
}

int DashBoardContentUI::ChangePage(int page, int destination) {
    int next = NextOpen(destination, destination < page ? -1 : 1);
    if (next == none) return page;
    scrollSnap->GoToPage(PlaceOf(next));
    return next;
}

void DashBoardContentUI::ResetPage() {
    scrollSnap->Reset();
    onCenterOn(std::max(NextOpen(0, 1), 0));
}

int DashBoardContentUI::NextOpen(int page, int step) const {
    while (isPage(page) && !pageObjects[size_t(page)]->Active()) page += step;
    return isPage(page) ? page : none;
}

int DashBoardContentUI::PlaceOf(int page) const {
    return int(
        std::count_if(pageObjects.begin(), pageObjects.begin() + page, [](auto& before) { return before->Active(); }));
}

void DashBoardContentUI::OnPlaceChanged(int place) {
    int page = NextOpen(0, 1);
    while (place-- > 0) page = NextOpen(page + 1, 1);
    onCenterOn(page);
}

#include "lobby/dashboard/DashBoardBookMarkGroupUI.h"

#include "runtime/object/Reflect.h"

COMPONENT(DashBoardBookMarkGroupUI)

void DashBoardBookMarkGroupUI::Init() {
    for (size_t i = 0; i < menuItems.size(); ++i) {
        auto& item = *menuItems[i];
        item.order = int(i);
        item.onClick = Bind(this, &DashBoardBookMarkGroupUI::OnContent);
        item.onBookMark = Bind(this, [this](int content, int page) { onBookMark(content, page); });
        item.Init();
    }
}

void DashBoardBookMarkGroupUI::Apply() {
    currentOrder = none;
    for (auto& item : menuItems) {
        item->Apply();
        item->Unfold(false);
    }
}

void DashBoardBookMarkGroupUI::OnContent(int content) {
    onContent(content);
    currentOrder = currentOrder == content ? none : content;
    for (auto& item : menuItems) item->Unfold(item->order == currentOrder);
}

void DashBoardBookMarkGroupUI::Highlight(int content, int page) {
    for (auto& item : menuItems) item->Highlight(item->order == content ? page : none);
}

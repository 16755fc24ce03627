#include "lobby/profile/boards/UserInfoPlayBoardUI.h"

#include "runtime/object/Reflect.h"

COMPONENT(UserInfoPlayBoardUI)

void UserInfoPlayBoardUI::Clear() {
    for (auto& page : tgModeTab->pages)
        if (page) page->Clear();
}

// It always begins with its first mode.
void UserInfoPlayBoardUI::SetActive(bool value) {
    PageUnit::SetActive(value);
    if (value) tgModeTab->currPage = 0;
}

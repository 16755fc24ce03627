#include "lobby/notification/GameNotiIconUIManager.h"

#include "lobby/notification/GameNotiIconUI.h"

void GameNotiIconUIManager::Refresh() {
    auto& icons = Inst().iconUIs;
    std::erase_if(icons, [](auto& icon) { return !icon; });
    for (size_t i = 0; i < icons.size(); ++i)
        if (icons[i]) icons[i]->Refresh();
}

#include "ui/notification/GameNotiIconUI.h"

#include <algorithm>

#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "ui/notification/GameNotiIconRC.h"
#include "ui/notification/GameNotiIconUIManager.h"

COMPONENT(GameNotiIconUI)

void GameNotiIconUI::Initialize() {
    GameNotiIconUIManager::AddNotiIcon(*this);
    Refresh();
}

void GameNotiIconUI::OnRemoved() { GameNotiIconUIManager::DelNotiIcon(*this); }

void GameNotiIconUI::AddType(Notification::Type notiType) {
    if (std::ranges::find(notiTypes, notiType) == notiTypes.end()) notiTypes.push_back(notiType);
}

// The number is what the player can do there. New cards only want to be seen: they light the dot.
void GameNotiIconUI::Refresh() {
    auto& news = DataCenter::Inst::notificationMgr;
    if (type == Type::Custom || !news) return;
    int count = 0;
    bool hasNewCards = false;
    for (auto notiType : notiTypes) {
        auto* data = news->GetData(notiType);
        if (!data) continue;
        if (notiType == Notification::Type::C_NewCard)
            hasNewCards = true;
        else
            count += data->count;
    }
    Show(std::max(count, int(hasNewCards)));
}

void GameNotiIconUI::Show(int count) {
    if (count < 1) return GameNotiIconUIManager::DeleteIcon(*this);
    GameNotiIconUIManager::SettingIcon(*this);
    if (iconRC) iconRC->Apply(count);
}

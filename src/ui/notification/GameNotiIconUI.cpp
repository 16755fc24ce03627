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

void GameNotiIconUI::Refresh() {
    auto& news = DataCenter::Inst::notificationMgr;
    if (type == Type::Custom || !news) return;
    int count = 0;
    for (auto notiType : notiTypes)
        if (auto* data = news->GetData(notiType)) count += data->count;
    Show(count);
}

void GameNotiIconUI::Show(int count) {
    if (count < 1) return GameNotiIconUIManager::DeleteIcon(*this);
    GameNotiIconUIManager::SettingIcon(*this);
    if (iconRC) iconRC->Apply(count);
}

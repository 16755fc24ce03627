#include "ui/notification/GameNotiIconUIManager.h"

#include "facts/notification/Notification.h"
#include "foundation/app/AppData.h"
#include "ui/IconPool.h"
#include "ui/notification/GameNotiIconRC.h"

namespace {
IconPool dots(UIResc(1029), 8);
const bool areIconsAdded = AppData::Add("GameNotiIconUIManager", {.destroy = [] { dots.Destroy(); }});
const bool followsNews = FollowAlways(GameNotiIconUIManager::Refresh, Notification::Instance::changed);
}  // namespace

void GameNotiIconUIManager::AddNotiIcon(GameNotiIconUI& icon) { iconUIs.Add(icon); }

void GameNotiIconUIManager::DelNotiIcon(GameNotiIconUI& icon) {
    iconUIs.Remove(icon);
    DeleteIcon(icon);
}

void GameNotiIconUIManager::SettingIcon(GameNotiIconUI& icon) {
    if (!icon.iconRC) icon.iconRC = dots.Lend<GameNotiIconRC>(icon.object());
}

void GameNotiIconUIManager::DeleteIcon(GameNotiIconUI& icon) { dots.TakeBack(icon.iconRC); }

void GameNotiIconUIManager::Refresh() { iconUIs.Refresh(); }

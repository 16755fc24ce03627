#include "ui/tags/BusinessEventTagUIManager.h"

#include "facts/lobby/BusinessEvent.h"
#include "foundation/app/AppData.h"
#include "ui/IconPool.h"
#include "ui/tags/BusinessEventTagUI.h"

namespace {
IconPool goPools[] = {{UIResc("Common", "BusinessEventTagRC"), 4}, {UIResc("Common", "HotTimeTagRC"), 4}};

void DestroyPools() {
    for (auto& pool : goPools) pool.Destroy();
}
const bool businessEventTagAdded = AppData::Add("BusinessEventTagUIManager", {.destroy = DestroyPools});
const bool followsHotTimes = FollowAlways(BusinessEventTagUIManager::Refresh, BusinessEvent::Instance::changed);
}  // namespace

void BusinessEventTagUIManager::AddIcon(BusinessEventTagUI& tag) { iconUIs.Add(tag); }

void BusinessEventTagUIManager::DelIcon(BusinessEventTagUI& tag) {
    iconUIs.Remove(tag);
    DeleteIcon(tag);
}

void BusinessEventTagUIManager::SettingIcon(BusinessEventTagUI& tag) {
    if (!tag.iconRC) tag.iconRC = goPools[+tag.GetTagType()].Lend<UIBase>(tag.object());
}

void BusinessEventTagUIManager::DeleteIcon(BusinessEventTagUI& tag) { goPools[+tag.GetTagType()].TakeBack(tag.iconRC); }

void BusinessEventTagUIManager::Refresh() { iconUIs.Refresh(); }

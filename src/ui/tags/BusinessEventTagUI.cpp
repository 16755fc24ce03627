#include "ui/tags/BusinessEventTagUI.h"

#include <algorithm>

#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "ui/tags/HotTimeTagRC.h"

COMPONENT(BusinessEventTagUI)

void BusinessEventTagUI::Initialize() {
    BusinessEventTagUIManager::AddIcon(*this);
    Refresh();
}

void BusinessEventTagUI::AddType(BusinessEvent::Type type) {
    if (std::ranges::find(eventTypes, type) == eventTypes.end()) eventTypes.push_back(type);
}

void BusinessEventTagUI::Refresh() {
    auto& events = DataCenter::Inst::eventMgr;
    auto runs = [&](BusinessEvent::Type type) {
        auto* event = events ? events->Get(type) : nullptr;
        return event && event->isValid();
    };
    auto running = std::ranges::find_if(eventTypes, runs);
    if (running == eventTypes.end()) return BusinessEventTagUIManager::DeleteIcon(*this);
    BusinessEventTagUIManager::SettingIcon(*this);
    if (auto hotTime = iconRC ? iconRC->object().Get<HotTimeTagRC>() : nullptr) hotTime->Refresh(*running);
}

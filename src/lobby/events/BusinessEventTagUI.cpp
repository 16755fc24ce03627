#include "lobby/events/BusinessEventTagUI.h"

#include <algorithm>

#include "foundation/app/DataCenter.h"
#include "lobby/events/BusinessEventTagUIManager.h"
#include "lobby/events/HotTimeTagRC.h"
#include "runtime/object/Reflect.h"

COMPONENT(BusinessEventTagUI)

void BusinessEventTagUI::OnCreated() {
    BusinessEventTagUIManager::Add(this);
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
    if (iconRC) iconRC->SetActive(false);
    if (running != eventTypes.end()) Show(*running);
}

void BusinessEventTagUI::Show(BusinessEvent::Type type) {
    UIResc resc("Common", tagType == TagType::HotTime ? "HotTimeTagRC" : "BusinessEventTagRC");
    if (!iconRC) iconRC = MakeUI<UIBase>(&object(), resc);
    if (!iconRC) return;
    iconRC->SetActive(true);
    if (auto hotTime = iconRC->object().Get<HotTimeTagRC>()) hotTime->Refresh(type);
}

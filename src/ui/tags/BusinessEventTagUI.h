#pragma once
#include "ui/UIBase.h"
#include "ui/tags/BusinessEventTagUIManager.h"

// A tag on whatever leads to matches that pay more just now:
//
//     <BusinessEventTagUI tagType="HotTime" eventTypes="HotTime_VersusAction_Gold" right="8" top="8"/>
class BusinessEventTagUI : public UIBase {
public:
    using TagType = BusinessEventTagUIManager::TagType;

    void Initialize();  // by itself when it is first shown
    void AddType(BusinessEvent::Type type);
    void ClearType() { eventTypes.clear(); }
    void Refresh();
    TagType GetTagType() const { return tagType; }

    Ref<UIBase> iconRC;  // the manager's

protected:
    void OnCreated() override { Initialize(); }
    void OnRemoved() override { BusinessEventTagUIManager::DelIcon(*this); }

private:
    TagType tagType = TagType::Common;
    std::vector<BusinessEvent::Type> eventTypes;  // the first one that runs is shown

    FIELDS(UIBase, tagType, eventTypes)
};

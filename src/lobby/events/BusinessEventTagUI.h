#pragma once
#include "lobby/events/BusinessEvent.h"
#include "ui/UIBase.h"

// A tag on whatever leads to matches that pay more just now:
//
//     <BusinessEventTagUI tagType="HotTime" eventTypes="HotTime_VersusAction_Gold" right="8" top="8"/>
class BusinessEventTagUI : public UIBase {
public:
    NESTED_ENUM(TagType, Common, HotTime)  // only that there is something, or how much more

    void AddType(BusinessEvent::Type type);
    void ClearType() { eventTypes.clear(); }
    void Refresh();
    TagType GetTagType() const { return tagType; }

protected:
    void OnCreated() override;

private:
    void Show(BusinessEvent::Type type);

    TagType tagType = TagType::Common;
    std::vector<BusinessEvent::Type> eventTypes;  // the first one that runs is shown
    Ref<UIBase> iconRC;                           // made when it is first needed

    FIELDS(UIBase, tagType, eventTypes)
};

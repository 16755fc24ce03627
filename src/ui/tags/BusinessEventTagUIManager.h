#pragma once
#include "facts/lobby/BusinessEvent.h"
#include "ui/RefreshEach.h"

class BusinessEventTagUI;

// The tags of all events. A tag holds an icon only while it shows it.
class BusinessEventTagUIManager {
public:
    NESTED_ENUM(TagType, Common, HotTime)  // only that there is something, or how much more

    static void AddIcon(BusinessEventTagUI& tag);
    static void DelIcon(BusinessEventTagUI& tag);
    static void SettingIcon(BusinessEventTagUI& tag);  // lends it the icon of its type
    static void DeleteIcon(BusinessEventTagUI& tag);   // takes that back
    static void Refresh();                             // the service has told of events

private:
    static inline RefreshEach<BusinessEventTagUI> iconUIs;
};

#pragma once
#include "ui/UIBase.h"

// A tab of the mission box. Its template fills the page: 1128 by 520.
class MissionUI : public UIBase {
public:
    virtual void Apply(int /*subTab*/) {}  // it has become the current tab; Refresh follows
    virtual void Refresh() {}              // draws what the missions are now
    int TitleID() const { return titleID; }

private:
    int titleID = 0;  // of the box, while this tab shows

    FIELDS(UIBase, titleID)
};

#pragma once
#include "facts/championship/data/ChampionshipUser.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class PageButtons;
class UnitPoolUI;

// Who is in a room while it waits for others.
class ChampionshipCustomUserPageUI : public UIBase {
public:
    void Init() override;
    // `places`: how many the cup has. A new room begins on the first page.
    void Apply(const Championship::UserList& users, int places, bool isNew);

    Action<int> onUserDetail;

private:
    void RefreshList();

    Ref<UnitPoolUI> unit_PoolUI;
    Ref<PageButtons> pages;
    int itemCount = 10, places = 0;
    Championship::UserList userList;

    FIELDS(UIBase, unit_PoolUI, pages, itemCount)
};

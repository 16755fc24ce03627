#pragma once
#include "facts/championship/data/ChampionshipSchedule.h"
#include "facts/championship/data/ChampionshipUser.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class PageButtons;
class UnitPoolUI;

// The matches of the round that is being played.
class ChampionshipRoomRoundPageUI : public UIBase {
public:
    void Init() override;
    // A new round begins on its first page, its last two matches on the one with the player's own.
    void Apply(const Championship::UserList& users, const Shared<Championship::Round>& round, bool isNew);

    Action<int> onUserDetail;

private:
    void RefreshList();

    Ref<UnitPoolUI> unit_PoolUI;
    Ref<PageButtons> pages;
    int itemCount = 4;
    Championship::UserList userList;
    Shared<Championship::Round> roundInfo;

    FIELDS(UIBase, unit_PoolUI, pages, itemCount)
};

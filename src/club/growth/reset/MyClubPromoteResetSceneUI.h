#pragma once
#include "cards/RosterType.h"
#include "ui/UIBase.h"

class MyClubPromoteLineupUI;
class MyClubPromoteResetUI;

// The cards that have been trained, and beside them what a reset takes from the picked one.
class MyClubPromoteResetSceneUI : public UIBase {
public:
    void Init() override;
    void Apply();

    RosterType selRosterType = RosterType::Lineup;
    Ref<MyClubPromoteResetUI> uiReset;

private:
    void OnGrown();
    void Refresh();

    Ref<MyClubPromoteLineupUI> uiLineup;

    FIELDS(UIBase, uiLineup, uiReset)
};

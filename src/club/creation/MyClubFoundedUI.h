#pragma once
#include <vector>

#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class PlayerCard_Large;
class UnitTeamUI;

// A club is founded: its colours, its ballpark, and the first of its people.
class MyClubFoundedUI : public UIBase {
public:
    void Apply(int teamTID);
    bool Shuts() override;

    Action<> onEnter;

protected:
    void OnShown() override;

private:
    void OnClickEnter();

    Ref<UnitTeamUI> unitTeamUI;
    std::vector<Ref<PlayerCard_Large>> cards;

    FIELDS(UIBase, unitTeamUI, cards)
    METHODS(OnClickEnter)
};

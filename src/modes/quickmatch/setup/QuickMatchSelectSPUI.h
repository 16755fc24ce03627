#pragma once
#include "cards/PlayerBaseList.h"
#include "facts/quickmatch/QuickMatchInfo.h"
#include "runtime/object/Action.h"
#include "ui/widgets/UnitPoolUI.h"

// A team's rotation, to choose who begins.
class QuickMatchSelectSPUI : public UIBase {
public:
    static void Open(const QuickMatch::Team& team, Action<Shared<PlayerBase>> onSelect);
    void OnBackKey() override { SetActive(false); }

private:
    void Select(int index);
    void OnClickChange();
    void OnClickClose();

    Ref<UnitPoolUI> pool_Starters;
    PlayerList starters;
    Shared<PlayerBase> chosen;
    Action<Shared<PlayerBase>> onSelectSP;

    FIELDS(UIBase, pool_Starters)
    METHODS(OnClickChange, OnClickClose)
};

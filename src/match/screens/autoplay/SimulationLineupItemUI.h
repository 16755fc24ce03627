#pragma once
#include "match/data/Player.h"
#include "ui/UIBase.h"

class Text;
class UnitPlayerUI;

class SimulationLineupItemUI : public UIBase {
public:
    void Apply(const Match::Player& player, int battingOrder);  // -1 for the pitcher

private:
    Ref<UnitPlayerUI> playerUI;
    Ref<Text> txt_order, txt_hand;

    FIELDS(UIBase, playerUI, txt_order, txt_hand)
};

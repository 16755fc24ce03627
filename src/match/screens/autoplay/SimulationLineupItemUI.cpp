#include "match/screens/autoplay/SimulationLineupItemUI.h"

#include "cardviews/card/CardUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitPlayerUI.h"

COMPONENT(SimulationLineupItemUI)

void SimulationLineupItemUI::Apply(const Match::Player& player, int battingOrder) {
    UIUtil::SetText(txt_order, battingOrder < 0 ? "" : ToText(battingOrder + 1));
    UIUtil::SetText(txt_hand, Card::Utility::GetHandName(*player.playerBase));
    playerUI->Apply(player.playerBase);
}

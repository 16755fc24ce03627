/*
 * Shows the winner of each glove by looking up the award of an item's type, and then the player
 * its record names.
 */
#include "club/season/finale/pages/SeasonSeriesResultGoldenGlovesUI.h"

#include "cardviews/card/UnitCardUI.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitPlayerUI.h"

COMPONENT(SeasonSeriesResultGGItemUI)
COMPONENT(SeasonSeriesResultGoldenGlovesUI)

void SeasonSeriesResultGGItemUI::Apply() {
    auto& league = MyClub::Utility::scheduleMgr();
    auto award = league.playerAwardMgr().GetPlayerAwardInfo(awardType);
    // Null if the award has not been given or its player cannot be found; the name and the
    // own-team mark are then hidden.
    auto card = award ? league.teamMgr.FindPlayer(award->record->teamTID, award->record->uniqueID) : nullptr;
    unit_Card->Apply(card);
    UIUtil::SetActive(unit_Player, bool(card));
    // The card is tested first, because award may be null without one.
    UIUtil::SetActive(go_MyTeamGroup, card && award->record->teamTID == league.userTeamTID());
    if (card) unit_Player->Apply(card);
}

void SeasonSeriesResultGoldenGlovesUI::Apply() {
    for (auto& item : uiItems) item->Apply();
}

/*
 * Fills the page with two real card designs that can be compared. It picks two shortstops from
 * different team groups, builds a new card of each, and hands these to the player, team, stat,
 * position, record and comparison widgets. The item widgets get fixed sums of money and one empty
 * slot.
 */
#include "gallery/GalleryCards.h"

#include "cards/PlayerFactory.h"
#include "cards/records/RealRecord.h"
#include "runtime/object/Reflect.h"
#include "ui/widgets/UnitItemUI.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitPosStatUI.h"
#include "ui/widgets/cards/UnitRecordUI.h"
#include "ui/widgets/cards/UnitStatCompareUI.h"
#include "ui/widgets/cards/UnitStatUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(GalleryCards)

void GalleryCards::OnStarted() {
    std::vector<Shared<PlayerBase>> shortstops;
    for (auto& design : PlayerTBL::GetDatas()) {
        if (design.mainposition != PlayerPosition::SS) continue;
        // Comparing with the first card is enough, since the search stops at two: if the first is
        // of group 4, later designs of group 4 are passed over.
        if (!shortstops.empty() && shortstops[0]->teamGroupTID() == design.teamGroupTID) continue;
        shortstops.push_back(PlayerFactory::BuildNewCard(design.cardTID));
        if (shortstops.size() == 2) break;
    }
    // With fewer than two cards nothing on the page is filled, not even the items, which need no
    // card.
    if (shortstops.size() < 2) return;
    for (size_t i : {0, 1}) {
        players[i]->Apply(shortstops[i]);
        teams[i]->Apply(shortstops[i]->teamTID());
    }
    stats->Apply(shortstops[0], UnitEnum::Length::Short);
    positions->Apply(shortstops[0]);
    record->Apply(shortstops[0]->realRecord().get());
    compare->Apply(shortstops[0], shortstops[1], UnitEnum::Length::Short);
    items[0]->ApplyMoney(MoneyType::Gold, 1500, UnitItemUI::NameType::COUNT);
    items[1]->ApplyMoney(MoneyType::Cash, 30, UnitItemUI::NameType::COUNT);
    items[2]->SetEmpty("Empty");
}

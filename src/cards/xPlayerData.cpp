/*
 * Collects bonuses to a player's ratings and turns the transmitted values back into a card. The
 * setters fill addStats, one set of ratings per key, and BuildPlayer copies these sets onto a new
 * card after its state, places and club values.
 */
#include "cards/xPlayerData.h"

#include "cards/PlayerFactory.h"
#include "cards/club/MyClubInfo.h"

namespace Match {
namespace {
// The service sends 255 for none.
int SlotOrNone(int slot) { return slot >= 0 && slot < 255 ? slot : -1; }
}  // namespace

void xPlayerData::SetAddStat(int key, PlayerDetailStat stat, int value) {
    // Creates the set with zeros when the key is new, even if the rating is then refused.
    Stats& stats = addStats[key];
    // Only the low byte is kept: 300 becomes 44.
    if (size_t(stat) < stats.size()) stats[size_t(stat)] = value & 0xFF;
}

void xPlayerData::AddAddStat(int key, PlayerDetailStat stat, int value) {
    Stats& stats = addStats[key];
    if (size_t(stat) < stats.size()) stats[size_t(stat)] += value & 0xFF;
}

Shared<PlayerBase> xPlayerData::BuildPlayer() const {
    auto card = PlayerFactory::BuildNewCard(cardTID);
    if (!card) return {};
    if (uniqueID > 0) card->cardUID = uniqueID;
    card->useStamina = useStamina;
    card->fatigue = fatigue;
    card->SetCondition(ConditionState(condition));
    card->batterPosition = PlayerPosition(batter_pos);
    card->batterIndex = SlotOrNone(batter_idx);
    card->pitcherPosition = PlayerPosition(pitcher_pos);
    card->pitcherIndex = SlotOrNone(pitcher_idx);

    if (trainingCount >= 0) {
        // Has to come before the lines below, which write into myClubInfo.
        card->MyClubInfoInit();
        card->myClubInfo->training.SetCount(trainingCount);
        card->myClubInfo->enhance.Build(enhance, 0);
        for (int i = 0; i < int(attributes.size()); ++i) card->myClubInfo->attribute.Build(i, attributes[size_t(i)]);
    }
    for (auto& [key, stats] : addStats) {
        // The layer has to be added before it is fetched and filled.
        card->playerStatus.Add(key, true, false);
        StatUnit& layer = *card->playerStatus[key];
        for (int i = 0; i < int(stats.size()); ++i) layer.Set(PlayerDetailStat(i), stats[size_t(i)]);
    }
    return card;
}
}  // namespace Match

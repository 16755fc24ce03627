#include "service/matches/Entries.h"

#include <set>

#include "cards/PlayerBase.h"
#include "facts/club/LineupRules.h"
#include "service/club/Club.h"
#include "service/shop/Items.h"

namespace Service::Matches {
Net::MATCH_PLAYER Enter(const PlayerBase& card) {
    return {.cardUID = card.cardUID,
            .cardTID = card.cardTID(),
            .condition = uint8_t(card.conditionState()),
            .places = {uint8_t(card.pitcherPosition), uint8_t(card.pitcherIndex), uint8_t(card.batterPosition),
                       uint8_t(card.batterIndex)}};
}

Net::MATCH_PLAYER Enter(const Cards::Owned& card) {
    auto entry = Enter(*card.ToPlayer());
    const Cards::Growth& growth = card.growth;
    entry.exp = growth.exp;
    entry.trainingCount = uint8_t(growth.trainingCount);
    entry.trainingStats = growth.trainingStats;
    entry.skillTIDs = growth.skillTIDs;
    entry.enhance = uint8_t(growth.enhanceCount);
    entry.usedStamina = uint8_t(card.usedStamina);
    entry.fatigue = uint8_t(card.fatigue);
    return entry;
}

bool IsLineup(const PlayerList& cards) {
    std::set<std::pair<bool, int>> slots;
    std::set<PlayerPosition> field;
    std::set<int> persons;
    for (auto& card : cards) {
        const int slot = card->slotIndex();
        const bool starts = !card->isPitcher() && slot < LineupRules::starters;
        const bool isPlaced =
            slot >= 0 && slot < (card->isPitcher() ? LineupRules::pitchers : LineupRules::batters) &&
            slots.emplace(card->isPitcher(), slot).second &&
            (!starts || (LineupRules::IsStartingPosition(card->position()) && field.insert(card->position()).second));
        if (!isPlaced || !persons.insert(card->playerTID()).second) return false;
    }
    return cards.size() == LineupRules::batters + LineupRules::pitchers;
}

Gear GearOf(Session& player) {
    Club::Require(player);
    const Net::MYCLUB_INFO club = Club::Info(player).value();
    auto worn = [&](int itemUID) { return itemUID ? Items::Find(player, itemUID) : Items::Owned(); };
    const auto uniform = worn(club.uniformUID), patch = worn(club.patchUID);
    Gear gear{.uniformTID = uniform.effectTID, .patchTID = patch.effectTID, .patchItemTID = patch.tid};
    for (auto& member : club.staff)
        if (member.expireTime > 0) gear.staff.push_back({member.kind, member.uniqueID, member.grade});
    for (auto& slot : club.teamDecks) gear.decks.push_back({slot.slotNumber, slot.isOpen, slot.deckTID});
    return gear;
}
}  // namespace Service::Matches

/*
 * Searches the card designs through a copy of their names, folded once so that each search needs
 * to fold only the wanted name. Action() calls Setting() first, which refills that copy when the
 * table has changed.
 */
#include "cards/PlayerSearch.h"

#include "cards/tables/MyClubAuctionKindSearchTBL.h"
#include "cards/tables/PlayerTBL.h"
#include "runtime/base/Utf.h"

void PlayerSearch::Setting() {
    auto players = PlayerTBL::GetDatas();
    // Same size and same first row count as the same table. The sizes are compared first, so
    // lstPlayer[0] is read only when it exists.
    if (lstPlayer.size() == players.size() && (players.empty() || lstPlayer[0].player.get() == players.data())) return;
    lstPlayer.clear();
    for (auto& player : players) lstPlayer.push_back({&player, Utf::Fold(player.name)});
}

bool PlayerSearch::Action(const Filter& filter, std::vector<int>& res) {
    Inst().Setting();
    std::string name = Utf::Fold(filter.name);
    auto isMatch = [](int wanted, int value) { return !wanted || wanted == value; };
    for (auto& [player, playerName] : Inst().lstPlayer) {
        // An empty name is found at position 0 of every name, so it lets all pass.
        if (playerName.find(name) != std::string::npos && isMatch(filter.year, player->year) &&
            isMatch(filter.kind, player->cardKindTID) && isMatch(filter.team, player->teamTID) &&
            std::ranges::find(filter.lstPosition, player->mainposition) != filter.lstPosition.end() &&
            MyClubAuctionKindSearchTBL::IsActive(player->cardKindTID))
            res.push_back(player->cardTID);
    }
    return !res.empty();
}

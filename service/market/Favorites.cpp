/*
 * Keeps, per account, a list of the card designs a player looks for, and answers the requests that
 * add to it and take from it. Adding reads the stored list through Favorites first, so the checks
 * for duplicates and for the limit judge the same rows.
 */
#include "service/market/Favorites.h"

#include "cards/tables/PlayerTBL.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "protocol/packets/AuctionPackets.h"
#include "service/server/Handler.h"

namespace Service::Market {
namespace {
const Schema favorites("marketFavorites",
                       {"CREATE TABLE marketFavorite (id INTEGER PRIMARY KEY AUTOINCREMENT, account INTEGER NOT NULL,"
                        " tid INTEGER NOT NULL, UNIQUE (account, tid))"});

const Handler addFavorite([](Session& player, const Net::R_AUCTION_FAVORITE_PLAYER_ADD& asked,
                             Net::A_AUCTION_FAVORITE_PLAYER_ADD& answer) {
    const auto before = Favorites(player);
    if (!PlayerTBL::GetData(asked.cardTID) || std::ranges::count(before, asked.cardTID)) return E_PLAYER_IS_INVALID;
    // Compares the count before the insertion: with a limit of 10, the tenth card still goes in
    // and the eleventh is refused.
    if (std::ssize(before) >= MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::AuctionFavoriteMax))
        return E_AUCTION_OVERFLOW_FAVORITE_PLAYER;
    player.store().Run("INSERT INTO marketFavorite (account, tid) VALUES (?, ?)", player.account, asked.cardTID);
    answer.cardTID = asked.cardTID;
    return S_SUCCESS;
});

const Handler removeFavorite([](Session& player, const Net::R_AUCTION_FAVORITE_PLAYER_REMOVE& asked,
                                Net::A_AUCTION_FAVORITE_PLAYER_REMOVE& answer) {
    // A card that isn't in the list deletes no row, and the answer is a success all the same.
    player.store().Run("DELETE FROM marketFavorite WHERE account = ? AND tid = ?", player.account, asked.cardTID);
    answer.cardTID = asked.cardTID;
    return S_SUCCESS;
});
}  // namespace

// Ids only grow, so a card that was removed and added again moves to the end.
std::vector<int32_t> Favorites(Session& player) {
    std::vector<int32_t> cards;
    for (auto [tid] :
         player.store().Rows<int32_t>("SELECT tid FROM marketFavorite WHERE account = ? ORDER BY id", player.account))
        cards.push_back(tid);
    return cards;
}
}  // namespace Service::Market

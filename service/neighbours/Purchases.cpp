/*
 * Remembers the cards that neighbours have bought from players, together with the moment at which
 * each is to be sold again. Note fixes that moment when the card is bought, Of lists what a
 * neighbour holds at a given time, and TakeDue hands out and deletes what is due. A card leaves Of
 * at the same second at which TakeDue may take it, so it is never in both.
 */
#include "service/neighbours/Purchases.h"

#include "runtime/base/Random.h"
#include "service/neighbours/NeighbourClubs.h"
#include "service/neighbours/Newcomers.h"
#include "service/server/Handler.h"

namespace Service::Neighbours::Purchases {
namespace {
constexpr int secondsOfADay = 24 * 3600;

// The card's UID is the key, so a card has one purchase at most. The column sold holds a moment
// planned ahead, not a sale that has happened.
const Schema purchases("neighbourPurchases",
                       {"CREATE TABLE neighbourPurchase (card INTEGER PRIMARY KEY, account INTEGER NOT NULL,"
                        " tid INTEGER NOT NULL, growth TEXT NOT NULL, bought INTEGER NOT NULL, sold INTEGER NOT NULL);"
                        "CREATE INDEX purchasesOfNeighbour ON neighbourPurchase (account);"
                        "CREATE INDEX purchasesToSell ON neighbourPurchase (sold)"});

// Card 57 of a player becomes 1,200,000,057. UIDs must stay below about 947 million for the sum to
// fit an int.
Cards::Owned ToCard(int uid, int tid, const std::string& growth) {
    constexpr int firstCardUID = 1'200'000'000;  // no player's card has these
    Cards::Owned card;
    card.uid = firstCardUID + uid;
    card.tid = tid;
    card.growth = Cards::GrowthOf(growth);
    return card;
}
}  // namespace

// The club is looked at as it is now, earlier purchases included, while the times count from
// `when`. A card that finds no place there goes back after an hour to three days; its UID seeds
// the draw, so the same card always waits equally long.
void Note(Session& player, int account, Cards::Owned card, int64_t when) {
    constexpr int daysInClub = 28, longestUnused = 3;
    const int seconds =
        PlaceFor(card, ClubOf(player.store(), account).lineup)
            ? daysInClub * secondsOfADay
            : Random(uint64_t(card.uid), "sales of neighbours").Int(3600, longestUnused * secondsOfADay);
    player.store().Run(
        "INSERT OR REPLACE INTO neighbourPurchase (card, account, tid, growth, bought, sold) VALUES (?, ?, ?, ?, ?, ?)",
        card.uid, account, card.tid, Cards::ToText(card.growth), when, when + seconds);
}

// Includes cards that are only waiting for resale; TakePlace turns those away. The fixed order
// matters, because places are given one after another.
std::vector<Cards::Owned> Of(Store& store, int account, int64_t when) {
    std::vector<Cards::Owned> cards;
    for (auto& [uid, tid, growth] : store.Rows<int, int, std::string>(
             "SELECT card, tid, growth FROM neighbourPurchase WHERE account = ?1 AND bought <= ?2 AND sold > ?2"
             " ORDER BY bought, card",
             account, when))
        cards.push_back(ToCard(uid, tid, growth));
    return cards;
}

// Reading and deleting use the same condition and the same `now`, so exactly the rows handed out
// are deleted. The caller then has the only record of them.
std::vector<Resale> TakeDue(Store& store, int64_t now) {
    std::vector<Resale> due;
    for (auto& [account, uid, tid, growth, sold] : store.Rows<int, int, int, std::string, int64_t>(
             "SELECT account, card, tid, growth, sold FROM neighbourPurchase WHERE sold <= ? ORDER BY sold, card", now))
        due.push_back({account, ToCard(uid, tid, growth), sold});
    store.Run("DELETE FROM neighbourPurchase WHERE sold <= ?", now);
    return due;
}

// Drops purchases that lie later than the given moment; one made at that very second stays.
void ForgetAfter(Store& store, int64_t when) { store.Run("DELETE FROM neighbourPurchase WHERE bought > ?", when); }
}  // namespace Service::Neighbours::Purchases

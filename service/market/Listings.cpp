/*
 * Keeps listings and their bids in two tables and settles each listing once it is due. Add and
 * AddBid only write rows; the column `due`, set by the one and pulled forward by the other,
 * decides when Now hands a listing to Close. Now first lets the registered callbacks add what
 * happened meanwhile, then closes, tells the parties and forgets old rows, in that order. Requests
 * call it, and so does a clock that looks each second whether something is due.
 */
#include "service/market/Listings.h"

#include "service/lobby/Announcements.h"
#include "service/lobby/Badges.h"
#include "service/neighbours/NeighbourClubs.h"
#include "service/neighbours/Neighbours.h"
#include "service/neighbours/Purchases.h"
#include "service/neighbours/Stars.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/server/Server.h"

namespace Service::Market {
namespace {
// `due` is when a listing is over: at its end, or with the first purchase. `card` is 0 when it no longer holds one, and
// `isTaken` tells that a seller or bidder has nothing to collect any more.
const Schema market(
    "market",
    {"CREATE TABLE listing (tradeNo INTEGER PRIMARY KEY AUTOINCREMENT, seller INTEGER NOT NULL,"
     " sellType INTEGER NOT NULL, price INTEGER NOT NULL, opens INTEGER NOT NULL, ends INTEGER NOT NULL,"
     " due INTEGER NOT NULL, tid INTEGER NOT NULL, growth TEXT NOT NULL, card INTEGER NOT NULL,"
     " closed INTEGER NOT NULL DEFAULT 0, buyer INTEGER NOT NULL DEFAULT 0, soldFor INTEGER NOT NULL DEFAULT 0,"
     " isTaken INTEGER NOT NULL DEFAULT 0);"
     "CREATE INDEX dueListings ON listing (due) WHERE closed = 0;"
     "CREATE INDEX runningByCard ON listing (tid) WHERE closed = 0;"
     "CREATE INDEX soldByCard ON listing (tid, soldFor) WHERE soldFor > 0;"
     "CREATE INDEX closedListings ON listing (closed) WHERE closed > 0;"
     "CREATE INDEX listingsOfSeller ON listing (seller);"
     "CREATE TABLE bid (tradeNo INTEGER, account INTEGER, price INTEGER NOT NULL, placed INTEGER NOT NULL,"
     " isTaken INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (tradeNo, account)) WITHOUT ROWID;"
     "CREATE TRIGGER bidsAreForgotten AFTER DELETE ON listing BEGIN DELETE FROM bid WHERE tradeNo = old.tradeNo; END;"
     "CREATE INDEX bidsOfAccount ON bid (account)",
     // A search stops when it has found enough.
     "DROP INDEX runningByCard; CREATE INDEX runningByEnd ON listing (ends, tid, sellType) WHERE closed = 0"});

// Longer than the four weeks that PricesOf looks back, so that Forget doesn't take sales away from
// under it.
constexpr int64_t memory = 5 * 7 * 24 * 3600;  // what was sold this week and in the four before it
constexpr int64_t newsForSeconds = 10 * 60;

// Passing objects are made as statics in other source files, in no fixed order. A static inside
// the function exists from its first use on, so whichever registers first finds the vector ready.
auto& PassingTopics() {
    static std::vector<void (*)(Session&)> topics;
    return topics;
}

// Who is here sees at once that something waits for him.
void TellParties(Session& player, int64_t tradeNo) {
    // UNION drops duplicates, so each account is told once. Find gives a null pointer for those
    // who aren't here.
    for (auto [account] : player.store().Rows<int64_t>(
             "SELECT seller FROM listing WHERE tradeNo = ?1 UNION SELECT account FROM bid WHERE tradeNo = ?1", tradeNo))
        if (auto* party = player.server.Find(account)) Badge::Tell(*party);
}

// Whoever wanted him as the star of his club, from the midnight on at which the sale ends, has to do without.
void TakeStar(Store& store, const Listing& bought) {
    // Only a sale that ends exactly at midnight goes on from here: one second earlier it is still
    // another day. One that ends at 00:00:01 has the same day on both sides and returns.
    const int day = Neighbours::DayOf(bought.ends);
    if (Neighbours::DayOf(bought.ends - 1) == day) return;
    for (auto& star : Neighbours::Star::ComingOn(day))
        if (star.card.tid == bought.cardTID) star.Lose(store);
}

void Close(Session& player, int64_t tradeNo, int64_t due) {
    auto& store = player.store();
    // Bids may be entered ahead of time, so some can lie after the end. One placed exactly at
    // `due` stays, which a purchase needs, as its own time has become `due`.
    store.Run("DELETE FROM bid WHERE tradeNo = ? AND placed > ?", tradeNo, due);  // they came too late
    // Both stay 0 without a bid, which marks the listing as unsold. With bids of 500 at time 900,
    // 500 at 950 and 700 at 1001, and `due` 1000, the last is already deleted and the one from 900
    // wins.
    int64_t buyer = 0, soldFor = 0;
    for (auto& best : store.Rows<int64_t, int64_t>(
             "SELECT account, price FROM bid WHERE tradeNo = ? ORDER BY price DESC, placed LIMIT 1", tradeNo))
        std::tie(buyer, soldFor) = best;
    store.Run("UPDATE listing SET closed = ?, buyer = ?, soldFor = ? WHERE tradeNo = ?", due, buyer, soldFor, tradeNo);

    const auto listing = Find(player, tradeNo);
    if (buyer && !Neighbours::isOne(buyer)) TakeStar(store, *listing);
    // The card belongs to the buyer, or to the seller if nobody bought it. If that is a player, it
    // stays in the listing until he collects it; what follows is for neighbours only.
    if (!Neighbours::isOne(buyer ? buyer : listing->seller)) return;
    if (buyer && !Neighbours::isOne(listing->seller)) {
        Cards::Owned card;
        card.uid = listing->cardUID;
        card.tid = listing->cardTID;
        card.growth = listing->growth;
        Neighbours::Purchases::Note(player, int(buyer), card, due);
    }
    // When the market catches up after a pause, sales that were over ten minutes ago or more make
    // no news.
    if (buyer && Day::UnixNow() - due < newsForSeconds && Neighbours::HasInLineup(store, int(buyer), listing->cardTID))
        AnnounceCard(player.server, buyer, CardNews::Won, listing->cardTID, soldFor);
    Cards::Destroy(player, listing->cardUID);
    store.Run("UPDATE listing SET card = 0 WHERE tradeNo = ?", tradeNo);
}

// Of what is over and collected, nobody asks after some weeks.
void Forget(Store& store) {
    // A row goes only when no player has anything left to collect: the seller has taken his part
    // or is a neighbour, and no bid of a player is still open. Running listings have `closed` 0
    // and fall outside the range. The trigger deletes the bids along with the listing.
    store.Run(
        "DELETE FROM listing WHERE closed BETWEEN 1 AND unixepoch() - ?1 AND (isTaken OR seller > ?2) AND NOT EXISTS"
        " (SELECT 1 FROM bid WHERE bid.tradeNo = listing.tradeNo AND account <= ?2 AND NOT bid.isTaken)",
        memory, Neighbours::firstAccount);
}

bool isAnyDue(Store& store) {
    return store.Value<int>("SELECT 1 FROM listing WHERE closed = 0 AND due <= unixepoch() LIMIT 1").has_value();
}

// Sales end also while nobody asks.
class Clockwork : public Ongoing {
public:
    explicit Clockwork(Server& server) : server(server) {}
    void EverySecond() override {
        constexpr int64_t nobody = 0;
        // The cheap look comes first, so a second in which nothing is due opens no transaction.
        if (isAnyDue(server.store)) server.Transact([&] { server.As(nobody, Now); });
    }

private:
    Server& server;
};
}  // namespace

Passing::Passing(void (*goOn)(Session&)) { PassingTopics().push_back(goOn); }

void Now(Session& player) {
    player.server.The<Clockwork>();
    for (auto goOn : PassingTopics()) goOn(player);
    // Read only after the callbacks have run, so that a listing or purchase which they add with a
    // time in the past is closed in this same call.
    const auto due = player.store().Rows<int64_t, int64_t>(
        "SELECT tradeNo, due FROM listing WHERE closed = 0 AND due <= unixepoch() ORDER BY due");
    if (due.empty()) return;
    for (auto& [tradeNo, when] : due) Close(player, tradeNo, when);
    // A second pass, so that whoever has a part in several of these listings is told when all of
    // them are closed.
    for (auto& [tradeNo, when] : due) TellParties(player, tradeNo);
    Forget(player.store());
}

// `due` starts out as the end. The fields `closed`, `buyer` and `soldFor` of the argument are not
// written; the row begins with 0 in each.
int64_t Add(Session& player, const Listing& listing) {
    player.store().Run(
        "INSERT INTO listing (seller, sellType, price, opens, ends, due, tid, growth, card)"
        " VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?)",
        listing.seller, +listing.sellType, listing.price, listing.opens, listing.ends, listing.ends, listing.cardTID,
        Cards::ToText(listing.growth), listing.cardUID);
    return player.store().lastId();
}

void AddBid(Session& player, int64_t tradeNo, int64_t bidder, int64_t price, int64_t when) {
    auto& store = player.store();
    // The primary key leaves room for one bid of an account on each listing.
    store.Run("INSERT INTO bid (tradeNo, account, price, placed) VALUES (?, ?, ?, ?)", tradeNo, bidder, price, when);
    // Only a fixed price ends early. With an end at 5000 and purchases at 3000 and 4000, `due`
    // becomes 3000 and stays there, and Close then drops the later one.
    store.Run("UPDATE listing SET due = min(due, ?) WHERE tradeNo = ? AND sellType = ?", when, tradeNo,
              +SellType::BuyOut);
}

std::optional<Listing> Find(Session& player, int64_t tradeNo) {
    for (auto& row :
         player.store()
             .Rows<int64_t, int64_t, SellType, int64_t, int64_t, int64_t, int, std::string, int, int64_t, int64_t,
                   int64_t>("SELECT tradeNo, seller, sellType, price, opens, ends, tid, growth, card, closed, buyer,"
                            " soldFor FROM listing WHERE tradeNo = ?",
                            tradeNo)) {
        Listing listing;
        std::string growth;
        // The order must match the columns of the SELECT. The growth is stored as text, so it
        // passes through a string before it is parsed.
        std::tie(listing.tradeNo, listing.seller, listing.sellType, listing.price, listing.opens, listing.ends,
                 listing.cardTID, growth, listing.cardUID, listing.closed, listing.buyer, listing.soldFor) = row;
        listing.growth = Cards::GrowthOf(growth);
        return listing;
    }
    return {};
}

int BidCount(Session& player, int64_t tradeNo) {
    return *player.store().Value<int>("SELECT count(*) FROM bid WHERE tradeNo = ? AND placed <= unixepoch()", tradeNo);
}
}  // namespace Service::Market

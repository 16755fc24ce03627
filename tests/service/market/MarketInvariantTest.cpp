/*
 * Plays thousands of random requests of three clubs against the auction, cuts some off by ending
 * the service, and checks the whole store after every turn. Two books are kept beside the store:
 * owned has the clubs' cards as they were made, and begin with flow has the gold that should be
 * there. Account must run before ExpectCardsInTheirPlaces, because it strikes out the cards that
 * neighbours have bought. Restock has to come first of all, as it sets the sum that the gold is
 * measured by.
 */
#include <gtest/gtest.h>

#include <set>

#include "facts/market/auction/AuctionRules.h"
#include "runtime/base/Random.h"
#include "service/social/Mail.h"
#include "tests/service/market/Market.h"

using namespace Net;
using Service::Market::SellType;

namespace {
// Clubs that ask the market for anything at all, for weeks, while neighbours trade with them.
struct MarketInvariants : testing::Test, WithMarket {
    MarketInvariants() {
        store.Run("DELETE FROM letter");  // from the league, for new clubs
    }

    // Each is in a club, or with exactly one listing or letter, and as it was made. What neighbours buy is gone.
    void ExpectCardsInTheirPlaces() {
        // UNION ALL keeps duplicates, so a card that is in a listing and a letter at once appears
        // twice on the right and fails the comparison, just as one that is in neither.
        EXPECT_EQ(store.Rows<int>("SELECT uid FROM card WHERE account = 0 ORDER BY uid"),
                  store.Rows<int>("SELECT card FROM listing WHERE card > 0 UNION ALL"
                                  " SELECT cardUID FROM letter WHERE cardUID > 0 ORDER BY 1"));
        size_t found = 0;
        for (auto& [uid, account, made] :
             store.Rows<int, int64_t, std::string>("SELECT uid, account, format('%d %d %d %s %d %d %d', tid, exp, "
                                                   "trainings, trained, enhance, enhancePoint, skill1)"
                                                   " FROM card")) {
            // An entry that exists is left alone by emplace, so a card is compared with the way it
            // was first seen. Cards that no club was seen with are skipped.
            if (account) owned.emplace(uid, made);
            if (!owned.contains(uid)) continue;
            EXPECT_EQ(owned.at(uid), made) << "card " << uid;
            ++found;
        }
        EXPECT_EQ(found, owned.size()) << "a card is lost";
    }

    // Gold that players have, that waits for them, or that is held for their bids.
    int64_t AllGold() {
        // Gold counts in one place at a time. A club's bid of 700 is held gold until it is taken
        // back or wins; if it wins from another club it counts as soldFor until the seller
        // collects, and then as his letter. total() gives 0 where no row matches, so there is a
        // value to read in any case.
        return *store.Value<int64_t>("SELECT total(amount) FROM wallet WHERE type = 0 AND account < ?", players) +
               *store.Value<int64_t>("SELECT total(count) FROM letter WHERE item = 1 AND type <> ?",
                                     +Service::Mail::From::Mission) +
               *store.Value<int64_t>(
                   "SELECT total(bid.price) FROM bid JOIN listing USING (tradeNo) WHERE account < ?"
                   " AND NOT bid.isTaken AND buyer <> account",
                   players) +
               *store.Value<int64_t>("SELECT total(soldFor) FROM listing WHERE seller < ? AND NOT isTaken", players);
    }
    // Follows each listing: what the market kept of it, and what came from neighbours or went to them.
    void Account() {
        using Service::Neighbours::isOne;
        for (auto [tradeNo, seller, buyer, price, time, soldFor, card, isTaken] :
             store.Rows<int64_t, int64_t, int64_t, int64_t, int, int64_t, int, bool>(
                 "SELECT tradeNo, seller, buyer, price, ends - opens, soldFor, card, isTaken FROM listing")) {
            auto& known = listings[tradeNo];
            // The listing's card can be 0 by the time the sale is seen, so the last uid is kept
            // for striking it out of owned.
            if (card) known.cardUID = card;
            if (!isOne(seller) && !std::exchange(known.isPutUp, true))
                flow -= MyClub::Utility::GetAuctionRegistCommission(time == hour ? 1 : time == 6 * hour ? 2 : 3, price);
            if (soldFor && !std::exchange(known.isSold, true)) {
                // The factor is 1 when a neighbour buys from a club, -1 when a club buys from a
                // neighbour, and 0 between two clubs, whose gold only changes places.
                flow += (isOne(buyer) - isOne(seller)) * soldFor;
                if (isOne(buyer)) owned.erase(known.cardUID);
            }
            if (soldFor && isTaken && !known.isPaid) {
                known.isPaid = true;
                // Until he collects, the seller is owed the full price. Then 5% go: 700 become a
                // letter of 665, and flow loses 35.
                flow -= soldFor * 5 / 100;
            }
        }
        EXPECT_EQ(AllGold(), begin + flow);
    }

    // Mostly one that runs, or waits for somebody.
    int64_t AnyListing() {
        const bool isHostile = chance.Chance(0.1f);
        // One time in ten the first parameter is true and any listing will do, also one that is
        // done with. With nothing to choose from the result is 0.
        const auto all = store.Rows<int64_t>(
            "SELECT tradeNo FROM listing WHERE ? OR closed = 0 OR (seller < ?2 AND NOT isTaken) OR EXISTS"
            " (SELECT 1 FROM bid WHERE bid.tradeNo = listing.tradeNo AND account < ?2 AND NOT bid.isTaken)",
            isHostile, players);
        return all.empty() ? 0 : std::get<0>(all[size_t(chance.Int(0, int(all.size())))]);
    }
    // What he could collect.
    int64_t Ended(const Trader& trader) {
        if (chance.Chance(0.2f)) return AnyListing();
        return store
            .Value<int64_t>(
                "SELECT tradeNo FROM listing WHERE closed > 0 AND ((seller = ?1 AND NOT isTaken) OR"
                " tradeNo IN (SELECT tradeNo FROM bid WHERE account = ?1 AND NOT isTaken)) LIMIT 1",
                trader.account())
            .value_or(0);
    }
    int AnyCard(const Trader& trader) {
        // One time in twenty he names a card of account 0, which lies in a listing or a letter and
        // isn't his to sell.
        const auto cards =
            store.Rows<int>("SELECT uid FROM card WHERE account = ? AND isTradeable ORDER BY uid LIMIT 100",
                            chance.Chance(0.05f) ? 0 : trader.account());
        return cards.empty() ? 0 : std::get<0>(cards[size_t(chance.Int(0, int(cards.size())))]);
    }

    // With what is in it.
    void ThrowAway(Trader& trader, const MailData& letter) {
        // Read first, since the letter's row goes with the letter.
        const int card = *store.Value<int>("SELECT cardUID FROM letter WHERE uid = ?", letter.mailUID);
        trader.Ask<A_MAILITEM_DELETE>(R_MAILITEM_DELETE{letter.mailUID});
        if (letter.itemTID == 1 && letter.mailType != +Service::Mail::From::Mission) flow -= letter.itemCount;
        owned.erase(card);
    }
    void Ask(Trader& trader) {
        const int64_t tradeNo = AnyListing();
        const int64_t price = *store.Value<int64_t>("SELECT total(price) FROM listing WHERE tradeNo = ?", tradeNo);
        switch (chance.Int(0, 9)) {
            case 0:
            case 1: {
                const int uid = AnyCard(trader);
                const int64_t lowest = trader.Ask<A_AUCTION_REGIST_INFO>(R_AUCTION_REGIST_INFO{0, uid}).basePrice;
                const auto type = uint8_t(chance.Int(0, 2));
                // Int stays below its second number: the price runs from 3 under the lowest to 199
                // over it, the length from 1 to 3, and the type is 0 or 1.
                const R_AUCTION_REGIST offer{uid, lowest + chance.Int(-3, 200), uint8_t(chance.Int(1, 4)), type};
                trader.Ask<A_AUCTION_REGIST>(offer);
                break;
            }
            case 2: trader.Ask<A_AUCTION_REGIST_CANCEL>(R_AUCTION_REGIST_CANCEL{tradeNo}); break;
            case 3: trader.Ask<A_AUCTION_BID>(R_AUCTION_BID{tradeNo, price + chance.Int(-10, 500)}); break;
            case 4: trader.Ask<A_AUCTION_BUYOUT>(R_AUCTION_BUYOUT{tradeNo, price}); break;
            case 5: trader.Ask<A_AUCTION_RECV_SELLER>(R_AUCTION_RECV_SELLER{Ended(trader)}); break;
            case 6: trader.Ask<A_AUCTION_RECV_BIDDER>(R_AUCTION_RECV_BIDDER{Ended(trader)}); break;
            case 7:
                for (auto& letter : Letters(trader))
                    if (letter.mailType != +Service::Mail::From::Mission)  // whose gold isn't the market's
                        trader.Ask<A_MAILITEM_RECV>(R_MAILITEM_RECV{{letter.mailUID}});
                break;
            case 8:
                for (auto& letter : Letters(trader)) ThrowAway(trader, letter);
        }
        // Refusals are fair answers to such requests, but an error of the service or its database
        // is not.
        EXPECT_NE(trader.code, ReturnCode::E_SYSTEM_ERROR);
        EXPECT_NE(trader.code, ReturnCode::E_SYSTEM_ERROR_DB);
        ++codes[trader.code];
    }
    void Restock() {
        const auto designs = PlayerTBL::GetDatas();
        for (auto& trader : traders) {
            SetGold(trader, 100'000);
            for (int i = 0; i < 8; ++i) Give(trader, designs[size_t(chance.Int(0, int(designs.size())))].cardTID);
        }
        // The gold just given isn't the market's doing, so begin is set anew to keep begin + flow
        // equal to AllGold. With 300'500 in all and a flow of -40 it becomes 300'540.
        begin = AllGold() - flow;
    }

    // The service is gone, and the answer with it, before it has read that, or right after.
    void KillDuring(const auto& request) {
        traders[size_t(chance.Int(0, 3))].Send(request);
        // None, one or two reads; with none, the server goes before it has served the request.
        // Start then replaces the traders, so no reference to one may be kept across this call.
        for (int reads = chance.Int(0, 3); reads > 0; --reads) server->Serve(1);
        Start({"kim", "lee", "mia"});
    }

    struct Known {
        int cardUID = 0;
        bool isPutUp = false, isSold = false, isPaid = false;
    };
    static constexpr int64_t players = Service::Neighbours::firstAccount;  // their accounts are below
    Random chance{2026, "traders"};
    std::map<int, std::string> owned;  // each card that a club ever had, as it was made
    std::map<int64_t, Known> listings;
    std::map<ReturnCode, int> codes;
    int64_t begin = 0, flow = 0;
};
}  // namespace

TEST_F(MarketInvariants, HoldForWeeks) {
    for (int turn = 1; turn <= 3000 && !HasFailure(); ++turn) {
        SCOPED_TRACE(turn);
        if (turn % 300 == 1) Restock();
        Ask(traders[size_t(chance.Int(0, 3))]);
        if (chance.Chance(0.01f)) KillDuring(R_AUCTION_RECV_SELLER{AnyListing()});
        if (chance.Chance(0.01f)) KillDuring(R_AUCTION_RECV_BIDDER{AnyListing()});
        if (chance.Chance(0.01f)) KillDuring(R_AUCTION_BID{AnyListing(), 3000});
        Account();
        ExpectCardsInTheirPlaces();
        // One turn in twenty passes up to six hours and the others 20 seconds, about 19 days in
        // all. The short steps let requests meet listings that still wait their minute to open.
        Pass(chance.Chance(0.05f) ? chance.Int(0, 6 * hour) : 20);
    }
    using enum ReturnCode;
    // Without these counts a market that refused everything would pass too.
    for (auto code : {S_AUCTION_SOLD_SUCCESS_RECV, S_AUCTION_SOLD_FAIL_RECV, S_AUCTION_BUY_SUCCESS_RECV,
                      S_AUCTION_BUY_FAIL_RECV, E_AUCTION_INVALID_TRADENO, E_AUCTION_IS_SELLER})
        EXPECT_GT(codes[code], 0) << NameOf(code);
}

// The neighbours on the market.
#include <gmock/gmock.h>

#include <map>
#include <set>

#include "cards/tables/PlayerStatTBL.h"
#include "runtime/base/Clock.h"
#include "service/market/Crowd.h"
#include "service/neighbours/NeighbourClubs.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Newcomers.h"
#include "service/neighbours/Stars.h"
#include "service/server/Day.h"
#include "tests/club/Club.h"

using namespace Service;

namespace {
struct Crowd : WithClub {
    static constexpr int hour = 3600;
    const int64_t monday = int64_t(DateTime::Of(2026, 5, 11).toUnix());

    static std::vector<Market::Lot> Running(int64_t time) {
        auto lots = Market::LotsBetween(time - 24 * hour, time);
        std::erase_if(lots, [=](auto& lot) { return lot.listing.closed <= time; });
        return lots;
    }
};
}  // namespace

TEST_F(Crowd, OffersAboutSixtyCardsAtAnyTime) {
    for (int hours = 0; hours < 7 * 24; hours += 5)
        EXPECT_NEAR(int(Running(monday + hours * hour).size()), 60, 20) << hours;
}

// Between the two lies the room in which nobody makes gold from nothing.
TEST_F(Crowd, AsksForMoreThanItPays) {
    Neighbours::Purses purses(store);
    static_assert(Market::mostPaid < Market::leastAsked);
    int bought = 0;
    for (auto& lot : Market::LotsBetween(monday, monday + 48 * hour)) {
        auto& listing = lot.listing;
        const int64_t floor = Market::FloorOf(listing.cardTID, listing.growth);
        EXPECT_GE(listing.price * 100, floor * Market::leastAsked);
        for (auto& bid : lot.bids) {
            EXPECT_GE(bid.price, listing.price);
            EXPECT_TRUE(bid.when >= listing.opens && bid.when < listing.ends);
        }
        for (auto type : {MyClub::SellType::Bid, MyClub::SellType::BuyOut}) {
            Market::Listing ofPlayer = listing;
            ofPlayer.tradeNo = ++bought;
            ofPlayer.sellType = type;
            ofPlayer.price = floor * 6 / 5;
            for (auto& bid : Market::BidsFor(ofPlayer, purses)) {
                EXPECT_TRUE(bid.price >= ofPlayer.price && bid.price * 100 <= floor * Market::mostPaid);
                if (type == MyClub::SellType::BuyOut) {
                    EXPECT_EQ(bid.price, ofPlayer.price);
                }
            }
        }
    }
}

TEST_F(Crowd, HasWorkedOnSomeCards) {
    int trained = 0, enhanced = 0, all = 0;
    for (auto& lot : Market::LotsBetween(monday, monday + 7 * 24 * hour)) {
        auto& growth = lot.listing.growth;
        ++all;
        trained += growth.trainingCount > 0;
        enhanced += growth.enhanceCount > 0;
        EXPECT_LE(growth.enhanceCount, 3);
        // Whoever makes one himself needs as many copies.
        const int64_t plain = Market::FloorOf(lot.listing.cardTID, {.skillTIDs = growth.skillTIDs});
        EXPECT_GE(lot.listing.price * 100, plain * (1 + growth.enhanceCount) * Market::leastAsked);
    }
    EXPECT_NEAR(double(trained) / all, 0.3, 0.05);
    EXPECT_NEAR(double(enhanced) / all, 0.15, 0.05);
}

TEST_F(Crowd, BringsCopiesOfFollowedCards) {
    Clock::DriveByFrames(DateTime::Of(2026, 5, 12, 12, 0));
    ASSERT_TRUE(Found());
    const auto followed = PlayerTBL::GetDatas().first(10);  // by number
    int64_t seen = 0;
    auto offersOfAWeek = [&] {
        int offers = 0;
        for (int day = 0; day < 7; ++day) {
            Clock::MoveDate(TimeSpan::FromDays(1));
            Market::Now(*server->Find(account()));
            offers += *store.Value<int>("SELECT count(*) FROM listing WHERE tid <= ? AND tradeNo > ?",
                                        followed.back().cardTID, seen);
            seen = *store.Value<int64_t>("SELECT max(tradeNo) FROM listing");
        }
        return offers;
    };
    const int before = offersOfAWeek();
    for (auto& design : followed)
        store.Run("INSERT INTO marketFavorite (account, tid) VALUES (?, ?)", account(), design.cardTID);
    EXPECT_GE(offersOfAWeek(), before + 20);
}

// A fixed price that is fair finds its buyer within minutes; one that isn't stays up to its end.
TEST_F(Crowd, BuysWhatPlayersOffer) {
    Clock::DriveByFrames(DateTime::Of(2026, 5, 12, 12, 0));
    ASSERT_TRUE(Found());
    auto& player = *server->Find(account());
    const int cardTID = PlayerTBL::GetDatas()[7].cardTID;
    const int64_t now = Day::UnixNow(), floor = Market::FloorOf(cardTID, {});
    auto offer = [&](int64_t price) {
        return Market::Add(player, {.seller = account(),
                                    .sellType = MyClub::SellType::BuyOut,
                                    .price = price,
                                    .opens = now,
                                    .ends = now + 24 * hour,
                                    .cardTID = cardTID,
                                    .cardUID = Cards::Make(player, cardTID, {})});
    };
    const int64_t fair = offer(floor), dear = offer(floor * 3 / 2);
    Clock::MoveDate(TimeSpan::Of(0, 10, 0));
    Market::Now(player);
    EXPECT_EQ(Market::Find(player, fair)->soldFor, floor);
    Clock::MoveDate(TimeSpan::FromDays(1));
    Market::Now(player);
    EXPECT_TRUE(Market::Find(player, dear)->isOver());
    EXPECT_FALSE(Market::Find(player, dear)->isSold());
}

// Whose gold is in a bid has it again when another gets the card.
TEST_F(Crowd, PaysWithWhatItHas) {
    Clock::DriveByFrames(DateTime::Of(2026, 5, 12, 12, 0));
    ASSERT_TRUE(Found());
    auto& player = *server->Find(account());
    Market::Now(player);
    const int cardTID = PlayerTBL::GetDatas()[7].cardTID;
    auto offer = [&](int64_t seller, MyClub::SellType type) {
        const int64_t now = Day::UnixNow();
        return Market::Add(player, {.seller = seller,
                                    .sellType = type,
                                    .price = Market::FloorOf(cardTID, {}),
                                    .opens = now,
                                    .ends = now + hour,
                                    .cardTID = cardTID,
                                    .cardUID = Cards::Make(player, cardTID, {})});
    };
    auto isSoldToNeighbour = [&] {
        const int64_t tradeNo = offer(account(), MyClub::SellType::BuyOut);
        Market::Now(player);
        Clock::MoveDate(TimeSpan::Of(0, 10, 0));
        Market::Now(player);
        return Market::Find(player, tradeNo)->isSold();
    };
    const auto neighbours = NeighbourTBL::GetDatas();
    const int first = neighbours.front().accountID, second = neighbours.back().accountID;
    const int64_t ofFirst = offer(first, MyClub::SellType::Bid), ofSecond = offer(second, MyClub::SellType::Bid);
    for (auto& neighbour : neighbours)
        Market::AddBid(player, neighbour.accountID == first ? ofSecond : ofFirst, neighbour.accountID, 1'000'000'000,
                       Day::UnixNow());
    EXPECT_FALSE(isSoldToNeighbour());
    Clock::MoveDate(TimeSpan::Of(1, 0, 0));
    Market::Now(player);
    EXPECT_TRUE(isSoldToNeighbour());
}

TEST_F(Crowd, BringsEachCardOnce) {
    Clock::DriveByFrames(DateTime::Of(2026, 5, 12, 12, 0));
    ASSERT_TRUE(Found());
    auto forSale = [&] {
        Market::Now(*server->Find(account()));
        return store.Rows<int64_t, int>("SELECT opens, tid FROM listing WHERE closed = 0 ORDER BY opens, tid");
    };
    const auto seen = forSale();
    EXPECT_EQ(seen.size(), Running(Day::UnixNow()).size());
    ASSERT_TRUE(Reload());
    EXPECT_EQ(forSale(), seen);
    Clock::MoveDate(TimeSpan::FromDays(9));
    EXPECT_EQ(forSale().size(), Running(Day::UnixNow()).size());
    Clock::MoveDate(TimeSpan::FromDays(-3));
    EXPECT_EQ(forSale().size(), Running(Day::UnixNow() + 3 * 24 * hour).size())
        << "who sets the clock back gets no more";
}

TEST_F(Crowd, IsThereAgainOnceAClockThatWasWrongIsRight) {
    Clock::DriveByFrames(DateTime::Of(2026, 5, 12, 12, 0));
    ASSERT_TRUE(Found());
    auto forSale = [&] {
        Market::Now(*server->Find(account()));
        return *store.Value<size_t>("SELECT count(*) FROM listing WHERE closed = 0");
    };
    Clock::MoveDate(TimeSpan::FromDays(400));
    forSale();
    const auto wanted = store.Value<int64_t>("SELECT max(tradeNo) FROM listing WHERE closed = 0 AND sellType = 0");
    Market::AddBid(*server->Find(account()), *wanted, account(), 1, Day::UnixNow());
    const int64_t ends = Market::Find(*server->Find(account()), *wanted)->ends;
    for (int days : {-400, 400}) Clock::MoveDate(TimeSpan::FromDays(days)), forSale();
    EXPECT_FALSE(Market::Find(*server->Find(account()), *wanted)->isOver()) << "a clock that lags once ends no sale";
    EXPECT_EQ(Market::Find(*server->Find(account()), *wanted)->ends, ends);
    Clock::MoveDate(TimeSpan::FromDays(-399));
    EXPECT_EQ(forSale(), Running(Day::UnixNow()).size() + 1);
    Clock::MoveDate(TimeSpan::FromDays(1));
    forSale();
    EXPECT_TRUE(Market::Find(*server->Find(account()), *wanted)->isOver()) << "his gold isn't kept for a year";
    for (int days : {-40, 40}) Clock::MoveDate(TimeSpan::FromDays(days)), forSale();
    EXPECT_EQ(forSale(), Running(Day::UnixNow()).size()) << "nobody offers twice as much";
}

namespace {
// Nobody has better ones than the best.
bool IsMissed(const Market::Listing& listing) {
    constexpr float ofTheBest = 80;
    Cards::Owned card;
    card.tid = listing.cardTID;
    card.growth = listing.growth;
    return Neighbours::CardOverall(card) < ofTheBest && Neighbours::Needs(int(listing.seller), card, listing.opens);
}
}  // namespace

TEST_F(Crowd, SellsWhatItsClubsCanSpare) {
    Clock::DriveByFrames(DateTime::Of(2026, 5, 12, 12, 0));
    ASSERT_TRUE(Found());
    int ofStars = 0, missed = 0, all = 0;
    for (int day = 0; day < 7; ++day) {
        Market::Now(*server->Find(account()));
        for (auto [tradeNo] : store.Rows<int64_t>("SELECT tradeNo FROM listing WHERE closed = 0")) {
            const auto listing = *Market::Find(*server->Find(account()), tradeNo);
            const auto leaving = Neighbours::Star::LeavingOn(Neighbours::DayOf(listing.opens));
            const bool isOfStar = std::ranges::any_of(leaving, [&](auto& star) {
                return star.account == listing.seller && star.card.tid == listing.cardTID;
            });
            ++all;
            ofStars += isOfStar;
            if (!isOfStar) missed += IsMissed(listing);
        }
        Clock::MoveDate(TimeSpan::FromDays(1));
    }
    EXPECT_GT(all, 7 * 40);
    EXPECT_GT(ofStars, 3) << "a star is for sale when he leaves";
    EXPECT_EQ(missed, 0);
}

TEST_F(Crowd, DoesWithoutAStarWhomAPlayerHasBought) {
    auto lots = Market::LotsBetween(monday, monday + 21 * 24 * hour);
    std::erase_if(lots, [this](auto& lot) {  // but those by clubs in which he would play, and which can pay
        auto isHe = [&](auto& card) { return card.tid == lot.listing.cardTID; };
        return !lot.isForStar || !Neighbours::Purses(store).Has(int(lot.listing.buyer), lot.listing.soldFor) ||
               std::ranges::none_of(Neighbours::ClubOf(int(lot.listing.buyer), lot.listing.ends + hour).lineup, isHe);
    });
    ASSERT_FALSE(lots.empty());
    const auto soldFor = [](auto& lot) { return lot.listing.soldFor; };
    const auto& listing = std::ranges::min_element(lots, {}, soldFor)->listing;
    Clock::DriveByFrames(DateTime::FromUnix(double(listing.opens + 1)).toLocal());
    ASSERT_TRUE(Found());
    auto& player = *server->Find(account());
    Market::Now(player);
    const auto tradeNo =
        store.Value<int64_t>("SELECT tradeNo FROM listing WHERE opens = ? AND tid = ?", listing.opens, listing.cardTID);
    ASSERT_TRUE(tradeNo);
    Market::AddBid(player, *tradeNo, account(), listing.soldFor * 2, Day::UnixNow());
    Clock::MoveDate(TimeSpan::FromDays(1.5));
    Market::Now(player);
    ASSERT_EQ(Market::Find(player, *tradeNo)->buyer, account());
    EXPECT_FALSE(Neighbours::HasInLineup(store, int(listing.buyer), listing.cardTID));
}

// A good one plays for whoever has bought him, for four weeks. Then he is for sale again, and so is soon who isn't
// needed.
TEST_F(Crowd, KeepsWhatItBuysFromPlayers) {
    Clock::DriveByFrames(DateTime::Of(2026, 5, 12, 12, 0));
    ASSERT_TRUE(Found());
    auto& player = *server->Find(account());
    auto sell = [&](bool isGood) {
        const auto [worst, best] = std::ranges::minmax(PlayerStatTBL::GetDatas(), {}, &PlayerStatData::overall);
        const int cardTID = (isGood ? best : worst).cardTID;
        const Cards::Growth growth{.trainingCount = 2, .trainingStats = {2}, .enhanceCount = isGood ? 2 : 0};
        const int64_t now = Day::UnixNow();
        const int64_t tradeNo = Market::Add(player, {.seller = account(),
                                                     .sellType = MyClub::SellType::BuyOut,
                                                     .price = Market::FloorOf(cardTID, growth),
                                                     .opens = now,
                                                     .ends = now + 24 * hour,
                                                     .cardTID = cardTID,
                                                     .growth = growth,
                                                     .cardUID = Cards::Make(player, cardTID, growth)});
        Market::Now(player);
        Clock::MoveDate(TimeSpan::Of(0, 10, 0));
        Market::Now(player);
        return *Market::Find(player, tradeNo);
    };
    auto isForSaleBy = [&](const Market::Listing& sold) {
        Market::Now(player);
        return store
            .Value<int>("SELECT 1 FROM listing WHERE seller = ? AND tid = ? AND growth = ?", sold.buyer, sold.cardTID,
                        Cards::ToText(sold.growth))
            .has_value();
    };
    const auto good = sell(true), poor = sell(false);
    ASSERT_TRUE(good.isSold() && poor.isSold());
    const auto club = Neighbours::ClubOf(store, int(good.buyer));
    const auto his = std::ranges::find(club.lineup, good.cardTID, &Cards::Owned::tid);
    ASSERT_NE(his, club.lineup.end());
    EXPECT_EQ(his->growth.enhanceCount, 2);
    EXPECT_EQ(club.lineup.size(), 25u);
    EXPECT_FALSE(Neighbours::HasInLineup(store, int(poor.buyer), poor.cardTID));

    bool isPoorForSale = false;
    for (int hours = 0; hours < 4 * 24; ++hours) {
        Clock::MoveDate(TimeSpan::Of(1, 0, 0));
        isPoorForSale |= isForSaleBy(poor);
        EXPECT_FALSE(isForSaleBy(good));
    }
    EXPECT_TRUE(isPoorForSale);
    Clock::MoveDate(TimeSpan::FromDays(23.9));
    EXPECT_TRUE(Neighbours::HasInLineup(store, int(good.buyer), good.cardTID));
    Clock::MoveDate(TimeSpan::Of(3, 0, 0));
    EXPECT_TRUE(isForSaleBy(good));
    EXPECT_FALSE(Neighbours::HasInLineup(store, int(good.buyer), good.cardTID));
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM neighbourPurchase"), 0) << "nothing is remembered for ever";
}

TEST_F(Crowd, DoesNotPassTheSameCardsToAndFro) {
    Clock::DriveByFrames(DateTime::Of(2026, 5, 12, 12, 0));
    ASSERT_TRUE(Found());
    for (int looks = 0; looks < 2 * 14; ++looks) {
        Market::Now(*server->Find(account()));
        Clock::MoveDate(TimeSpan::Of(12, 0, 0));
    }
    int sales = 0;
    std::map<std::pair<int64_t, int64_t>, int> together;
    std::set<std::tuple<int64_t, int64_t, int>> sold;
    for (auto [seller, buyer, tid] :
         store.Rows<int64_t, int64_t, int>("SELECT seller, buyer, tid FROM listing WHERE buyer > 0 ORDER BY tradeNo")) {
        ++sales, ++together[std::minmax(seller, buyer)];
        sold.emplace(seller, buyer, tid);
        EXPECT_FALSE(sold.contains({buyer, seller, tid})) << buyer << " has his " << tid << " back";
    }
    EXPECT_GT(sales, 300);
    for (auto& [two, count] : together) EXPECT_LT(count, sales / 10) << two.first << " and " << two.second;
}

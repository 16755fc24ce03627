#pragma once
#include "protocol/packets/SharedBlocks.h"

// The auction: what clubs sell to each other. Prices are gold.
namespace Net {
enum class AuctionListKind { Front, Found, Own };  // the market as it opens, what a search found, one's own dealings

// A listing. The lists tell a little more or less of each.
template <AuctionListKind kind>
struct AUCTION_GOODS {
    int64_t tradeNo = 0;
    uint8_t sellType = 0;  // MyClub::SellType
    int32_t userKey_Regist = 0;
    int64_t startPrice = 0;
    int32_t bidCount = 0;
    int32_t userKey_Buy = 0;  // Own
    int64_t highPrice = 0;
    int32_t cardTID = 0, exp = 0;
    uint8_t trainingCount = 0;
    int32_t conditionTID = 0;
    uint8_t enhanceCount = 0;
    int32_t enhancePoint = 0;                 // Own
    std::array<uint8_t, 21> trainingStats{};  // by PlayerDetailStat
    std::array<int32_t, 3> skillTIDs{};
    int32_t remainSec = 0, waitingSec = 0;  // both from now; -5 and less when it is over, since the game adds 5

    template <class Archive>
    void Fields(Archive& archive) {
        uint8_t unused = 0;
        archive(tradeNo, sellType, userKey_Regist, startPrice, bidCount);
        if constexpr (kind == AuctionListKind::Own) archive(userKey_Buy);
        archive(highPrice, cardTID, exp, trainingCount, conditionTID, enhanceCount);
        if constexpr (kind == AuctionListKind::Front) archive(unused);
        if constexpr (kind == AuctionListKind::Own) archive(enhancePoint);
        archive(trainingStats, skillTIDs, remainSec, waitingSec);
    }
};

// A page of other people's listings, and what the player may still bid.
template <AuctionListKind kind>
struct AUCTION_PAGE {
    struct Bid {
        int64_t tradeNo = 0, unused = 0;
        WIRE(tradeNo, unused)
    };

    int32_t unused = 0, maxPage = 0, currPage = 0;
    uint8_t remainBidCount = 0, maxBidCount = 0;
    std::vector<Bid> myBids;  // those of his that are on this page
    std::vector<AUCTION_GOODS<kind>> goods;
    WIRE(unused, maxPage, currPage, remainBidCount, maxBidCount, myBids, goods)
};

struct R_AUCTION_DEFAULT_LIST {
    int32_t page = 0;
    PACKET(24201, page)
};
struct A_AUCTION_DEFAULT_LIST {
    AUCTION_PAGE<AuctionListKind::Front> page;
    PACKET(24202, page)
};

struct R_AUCTION_SEARCH {
    LongList<int32_t> cardTIDs;
    std::vector<uint8_t> sellTypes;
    int32_t page = 0;
    PACKET(24205, cardTIDs, sellTypes, page)
};
struct A_AUCTION_SEARCH {
    AUCTION_PAGE<AuctionListKind::Found> page;
    PACKET(24206, page)
};
struct R_AUCTION_FAVORITE_SEARCH {
    LongList<int32_t> cardTIDs;
    std::vector<uint8_t> sellTypes;
    int32_t page = 0;
    PACKET(24600, cardTIDs, sellTypes, page)
};
struct A_AUCTION_FAVORITE_SEARCH {
    AUCTION_PAGE<AuctionListKind::Found> page;
    PACKET(24601, page)
};

struct R_AUCTION_FAVORITE_PLAYER_ADD {
    int32_t cardTID = 0;
    PACKET(24207, cardTID)
};
struct A_AUCTION_FAVORITE_PLAYER_ADD {
    int32_t cardTID = 0;
    PACKET(24208, cardTID)
};
struct R_AUCTION_FAVORITE_PLAYER_REMOVE {
    int32_t cardTID = 0;
    PACKET(24209, cardTID)
};
struct A_AUCTION_FAVORITE_PLAYER_REMOVE {
    int32_t cardTID = 0;
    PACKET(24210, cardTID)
};

// One's own listings

struct R_AUCTION_REGIST_COUNT {
    PACKET(24203)
};
struct A_AUCTION_REGIST_COUNT {
    int32_t count = 0;
    PACKET(24204, count)
};

struct R_AUCTION_REGIST_LIST {
    PACKET(24217)
};
struct A_AUCTION_REGIST_LIST {
    std::vector<AUCTION_GOODS<AuctionListKind::Own>> goods;
    PACKET(24218, goods)
};

// What a card may be offered for, and what it brought lately.
struct R_AUCTION_REGIST_INFO {
    int32_t cardTID = 0, cardUID = 0;
    PACKET(24211, cardTID, cardUID)
};
struct A_AUCTION_REGIST_INFO {
    int32_t cardTID = 0, cardUID = 0;
    int64_t basePrice = 0, minPrice = 0, maxPrice = 0, avgPrice = 0;
    PACKET(24212, cardTID, cardUID, basePrice, minPrice, maxPrice, avgPrice)
};

struct R_AUCTION_REGIST {
    int32_t cardUID = 0;
    int64_t price = 0;
    uint8_t timeTID = 0;  // MyClubAuctionRegisterCommissionTBL
    uint8_t sellType = 0;
    PACKET(24500, cardUID, price, timeTID, sellType)
};
struct A_AUCTION_REGIST {
    int64_t tradeNo = 0;
    int32_t cardUID = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(24501, tradeNo, cardUID, spent, wallet)
};

struct R_AUCTION_REGIST_CANCEL {
    int64_t tradeNo = 0;
    PACKET(24213, tradeNo)
};
struct A_AUCTION_REGIST_CANCEL {
    int64_t tradeNo = 0;
    int32_t unused = 0;
    PACKET(24214, tradeNo, unused)
};

struct R_AUCTION_RECV_SELLER {
    int64_t tradeNo = 0;
    PACKET(24219, tradeNo)
};
// The card of a listing that was collected: the game reads only what it is.
struct AUCTION_COLLECTED {
    int32_t cardTID = 0, exp = 0;
    uint8_t trainingCount = 0;
    int32_t conditionTID = 0;
    uint8_t enhanceCount = 0;
    int32_t enhancePoint = 0;
    std::array<uint8_t, 21> trainingStats{};
    std::array<int32_t, 3> skillTIDs{};
    uint8_t isCardTrade = 0;
    WIRE(cardTID, exp, trainingCount, conditionTID, enhanceCount, enhancePoint, trainingStats, skillTIDs, isCardTrade)
};
struct A_AUCTION_RECV_SELLER {
    int64_t tradeNo = 0, bidPrice = 0, commissionPrice = 0, rewardPrice = 0;
    AUCTION_COLLECTED card;
    PACKET(24220, tradeNo, bidPrice, commissionPrice, rewardPrice, card)
};

// What one bids for, and buys

struct R_AUCTION_GOODS_INFO {
    int64_t tradeNo = 0;
    PACKET(24215, tradeNo)
};
struct A_AUCTION_GOODS_INFO {
    int64_t minPrice = 0, maxPrice = 0, avgPrice = 0, tradeNo = 0;
    uint8_t sellType = 0;
    int32_t unused1 = 0;
    int64_t startPrice = 0;
    int32_t unused2 = 0, unused3 = 0;
    int64_t unused4 = 0;
    int32_t cardTID = 0, exp = 0;
    uint8_t trainingCount = 0;
    int32_t conditionTID = 0;
    uint8_t enhanceCount = 0;
    int32_t enhancePoint = 0;
    std::array<uint8_t, 21> trainingStats{};
    std::array<int32_t, 3> skillTIDs{};
    uint8_t isTradeable = 0;
    int32_t unused5 = 0, unused6 = 0;
    int64_t unused7 = 0;
    PACKET(24216, minPrice, maxPrice, avgPrice, tradeNo, sellType, unused1, startPrice, unused2, unused3, unused4,
           cardTID, exp, trainingCount, conditionTID, enhanceCount, enhancePoint, trainingStats, skillTIDs, isTradeable,
           unused5, unused6, unused7)
};

struct R_AUCTION_BID {
    int64_t tradeNo = 0, price = 0;
    PACKET(24300, tradeNo, price)
};
struct A_AUCTION_BID {
    int64_t tradeNo = 0, price = 0;
    uint8_t remainBidCount = 0, maxBidCount = 0;
    int32_t cardTID = 0;
    std::vector<GAMEMONEY> wallet;
    PACKET(24301, tradeNo, price, remainBidCount, maxBidCount, cardTID, wallet)
};

struct R_AUCTION_BUYOUT {
    int64_t tradeNo = 0, price = 0;
    PACKET(24302, tradeNo, price)
};
struct A_AUCTION_BUYOUT {
    int64_t tradeNo = 0;
    int32_t cardTID = 0;
    int64_t price = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(24303, tradeNo, cardTID, price, spent, wallet)
};

struct R_AUCTION_BID_LIST {
    PACKET(24400)
};
struct A_AUCTION_BID_LIST {
    uint8_t remainBidCount = 0, maxBidCount = 0;
    std::vector<AUCTION_GOODS<AuctionListKind::Own>> goods;
    PACKET(24401, remainBidCount, maxBidCount, goods)
};

struct R_AUCTION_RECV_BIDDER {
    int64_t tradeNo = 0;
    PACKET(24221, tradeNo)
};
struct A_AUCTION_RECV_BIDDER {
    int64_t tradeNo = 0;
    uint8_t isBuy = 0;
    int64_t bidPrice = 0, winningBid = 0;  // his own, and the highest
    AUCTION_COLLECTED card;
    PACKET(24222, tradeNo, isBuy, bidPrice, winningBid, card)
};

// What was

struct AUCTION_HISTORY {
    uint8_t sellType = 0;
    int32_t cardTID = 0;
    int64_t price = 0, highPrice = 0;
    uint8_t state = 0;  // 1 when it was sold, or won
    DateTime date;
    WIRE(sellType, cardTID, price, highPrice, state, date)
};
struct R_AUCTION_HISTORY_BUY {
    PACKET(24223)
};
struct A_AUCTION_HISTORY_BUY {
    std::vector<AUCTION_HISTORY> deals;
    PACKET(24224, deals)
};
struct R_AUCTION_HISTORY_REGIST {
    PACKET(24225)
};
struct A_AUCTION_HISTORY_REGIST {
    std::vector<AUCTION_HISTORY> deals;
    PACKET(24226, deals)
};

// The cards that a week talked of.
struct R_AUCTION_HOT_ISSUE_PLAYER {
    uint8_t weeksAgo = 0;
    PACKET(24700, weeksAgo)
};
struct A_AUCTION_HOT_ISSUE_PLAYER {
    struct Player {
        uint8_t type = 0;  // MyClubAuctionHotIssueTypeTBL
        int32_t cardTID = 0;
        int64_t value = 0;
        WIRE(type, cardTID, value)
    };

    int32_t startDate = 0, nowDate = 0;  // 20200131
    uint8_t diffWeek = 0;
    std::vector<Player> players;
    PACKET(24701, startDate, nowDate, diffWeek, players)
};

// News of a listing that the player has a part in.
struct E_AUCTION_BID_SUCCESSFUL {
    int16_t code = 0;  // Net::ReturnCode
    PACKET(24228, code)
};
struct E_AUCTION_SOLD_FAIL {
    int16_t code = 0;
    PACKET(24229, code)
};
struct E_AUCTION_BID_FAIL {
    int16_t code = 0;
    PACKET(24230, code)
};
}  // namespace Net

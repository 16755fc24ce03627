#pragma once
#include "facts/market/auction/AuctionGoods.h"
#include "net/Result.h"
#include "protocol/packets/AuctionPackets.h"

// What the game says to the auction. The answers fill MyClubManager::auctionMgr and the wallet.
namespace Net::GProtocol {
// The market. A search names the cards that are looked for, and how they may be sold.
Result OnSend_R_AUCTION_DEFAULT_LIST(int page);
Result OnSend_R_AUCTION_SEARCH(const std::vector<int>& cardTIDs, int page, const std::vector<uint8_t>& sellTypes);
Result OnSend_R_AUCTION_FAVORITE_SEARCH(const std::vector<int>& cardTIDs, int page,
                                        const std::vector<uint8_t>& sellTypes);
Result OnSend_R_AUCTION_FAVORITE_PLAYER_ADD(int cardTID);
Result OnSend_R_AUCTION_FAVORITE_PLAYER_REMOVE(int cardTID);
Result OnRecv_A_AUCTION_DEFAULT_LIST(PacketRead& packet);
Result OnRecv_A_AUCTION_SEARCH(PacketRead& packet);
Result OnRecv_A_AUCTION_FAVORITE_SEARCH(PacketRead& packet);
Result OnRecv_A_AUCTION_FAVORITE_PLAYER_ADD(PacketRead& packet);
Result OnRecv_A_AUCTION_FAVORITE_PLAYER_REMOVE(PacketRead& packet);

// The player's own listings
Result OnSend_R_AUCTION_REGIST_COUNT();
Result OnSend_R_AUCTION_REGIST_LIST();
Result OnSend_R_AUCTION_REGIST(int cardUID, int64_t price, int timeTID, MyClub::SellType sellType);
Result OnSend_R_AUCTION_REGIST_CANCEL(int64_t tradeNo);
Result OnSend_R_AUCTION_RECV_SELLER(int64_t tradeNo);
Result OnRecv_A_AUCTION_REGIST_COUNT(PacketRead& packet);
Result OnRecv_A_AUCTION_REGIST_LIST(PacketRead& packet);
Result OnRecv_A_AUCTION_REGIST(PacketRead& packet, int& cardTID);  // 0 when the club doesn't have the card
Result OnRecv_A_AUCTION_REGIST_CANCEL(PacketRead& packet);
Result OnRecv_A_AUCTION_RECV_SELLER(PacketRead& packet, A_AUCTION_RECV_SELLER& sold);

// What he bids for, and buys
struct AuctionGoodsInfo {
    int64_t tradeNo = 0;
    int64_t minPrice = 0, maxPrice = 0, avgPrice = 0;  // what such cards brought; 0 when none was sold
    int64_t startPrice = 0;
    MyClub::SellType sellType = MyClub::SellType::None;
    Shared<PlayerBase> playerBase;
};
AuctionGoodsInfo ToGoodsInfo(const A_AUCTION_GOODS_INFO& told);
Result OnSend_R_AUCTION_BID(int64_t tradeNo, int64_t price);
Result OnSend_R_AUCTION_BUYOUT(int64_t tradeNo, int64_t price);
Result OnSend_R_AUCTION_BID_LIST();
Result OnSend_R_AUCTION_RECV_BIDDER(int64_t tradeNo);
Result OnRecv_A_AUCTION_BID(PacketRead& packet, int& cardTID);
Result OnRecv_A_AUCTION_BUYOUT(PacketRead& packet, A_AUCTION_BUYOUT& bought);
Result OnRecv_A_AUCTION_BID_LIST(PacketRead& packet);

std::vector<MyClub::AuctionHistory> ToHistory(const std::vector<AUCTION_HISTORY>& told);
}  // namespace Net::GProtocol

// What the auction tells of past dealings and weeks.
#include "club/market/auction/history/MyClubAuctionHistoryBoxUI.h"
#include "club/market/auction/hotissue/MyClubAuctionHotIssueScene.h"
#include "club/scene/MyClubScene.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Auction.h"

using namespace DataGlobalProtocol;
using namespace Net::GProtocol;

static Net::Result ShowHistory(const Net::Result& result, MyClubSubScene::Type kind,
                               std::vector<MyClub::AuctionHistory> deals) {
    if (result.isOK())
        MyClubAuctionHistoryBoxUI::Open(kind, std::move(deals), OnSend_R_AUCTION_HISTORY_BUY,
                                        OnSend_R_AUCTION_HISTORY_REGIST);
    return OrShowFailure(result);
}
RECEIVE(A_AUCTION_HISTORY_BUY) {
    std::vector<MyClub::AuctionHistory> deals;
    auto result = OnRecv_A_AUCTION_HISTORY_BUY(packet, deals);
    return ShowHistory(result, MyClubSubScene::Type::AuctionBid, std::move(deals));
}
RECEIVE(A_AUCTION_HISTORY_REGIST) {
    std::vector<MyClub::AuctionHistory> deals;
    auto result = OnRecv_A_AUCTION_HISTORY_REGIST(packet, deals);
    return ShowHistory(result, MyClubSubScene::Type::AuctionRegist, std::move(deals));
}

RECEIVE(A_AUCTION_HOT_ISSUE_PLAYER) {
    Net::A_AUCTION_HOT_ISSUE_PLAYER week;
    auto result = Net::Answer(packet, week);
    auto scene = MyClubScene::Current<MyClubAuctionHotIssueScene>();
    if (scene && result.isOK()) scene->RefreshPage(week);
    return OrShowFailure(result);
}

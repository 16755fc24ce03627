#include "club/market/auction/dealings/OwnDealingsScene.h"
#include "facts/club/MyClubManager.h"
#include "protocol/club/Auction.h"

// What the player has bid for. Here he collects what he won, or the gold that he bid in vain.
class MyClubAuctionBidScene : public OwnDealingsScene {
public:
    MyClubAuctionBidScene(MyClubScene& scene, Type sceneType)
        : OwnDealingsScene(scene, sceneType, {MyClubSceneUI::UIType::AuctionBid, myBids, history, "book"}) {}

    void RequestList() override { Net::GProtocol::OnSend_R_AUCTION_BID_LIST(); }

protected:
    void Apply() override;
    void OnGoodsAction(const Goods& goods) override { Net::GProtocol::OnSend_R_AUCTION_RECV_BIDDER(goods.tradeNo); }
    void OnClickRecord() override { Net::GProtocol::OnSend_R_AUCTION_HISTORY_BUY(); }

private:
    static constexpr int myBids = 930822, history = 930779;
};

SUB_SCENE(AuctionBid, MyClubAuctionBidScene)

void MyClubAuctionBidScene::Apply() {
    constexpr int hasNoBids = 930778;
    auto& bids = myClubMgr().auctionMgr.bid;
    ShowPage(bids, int(bids.lst.size()), ListType::Bid);
    subSceneUI->SetEmpty(bids.isEmpty() ? hasNoBids : 0);
}

#include "club/market/auction/dealings/OwnDealingsScene.h"
#include "club/market/auction/history/MyClubAuctionHistoryBoxUI.h"
#include "facts/club/MyClubManager.h"
#include "protocol/club/Auction.h"
#include "texts/AuctionPages.h"

// What the player has bid for. Here he collects what he won, or the gold that he bid in vain.
class MyClubAuctionBidScene : public OwnDealingsScene {
public:
    MyClubAuctionBidScene(MyClubScene& scene, Type sceneType)
        : OwnDealingsScene(scene, sceneType, {MyClubSceneUI::UIType::AuctionBid, myBids, history, "book"},
                           Notification::Type::MyClubAuctionBid) {}

    void RequestList() override { Net::GProtocol::OnSend_R_AUCTION_BID_LIST(); }

protected:
    void Apply() override;
    void OnGoodsAction(const Goods& goods) override { Net::GProtocol::OnSend_R_AUCTION_RECV_BIDDER(goods.tradeNo); }
    void OnClickRecord() override { MyClubAuctionHistoryBoxUI::OpenOwn(Type::AuctionBid); }

private:
    static constexpr int myBids = Texts::titleMyBids, history = Texts::history;
};

SUB_SCENE(AuctionBid, MyClubAuctionBidScene)

void MyClubAuctionBidScene::Apply() {
    auto& bids = myClubMgr().auctionMgr.bid;
    subSceneUI->SetEmpty(bids.isEmpty() ? Texts::noBidsYet : 0);
    ShowPage(bids, int(bids.lst.size()), ListType::Bid);
}

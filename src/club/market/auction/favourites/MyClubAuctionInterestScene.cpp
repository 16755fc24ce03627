#include "club/market/auction/favourites/MyClubAuctionInterestScene.h"

#include "club/market/auction/boxes/AuctionBidBoxUI.h"
#include "club/market/auction/favourites/MyClubAuctionInterestBoxUI.h"
#include "facts/club/MyClubManager.h"
#include "protocol/club/Auction.h"
#include "texts/AuctionBoxes.h"

SUB_SCENE(AuctionInterest, MyClubAuctionInterestScene)

using namespace Net::GProtocol;

MyClubAuctionInterestScene::MyClubAuctionInterestScene(MyClubScene& scene, Type sceneType)
    : MyClubAuctionScene(scene, sceneType, {MyClubSceneUI::UIType::AuctionInterest, title, choosePlayer, "star"}) {}

void MyClubAuctionInterestScene::Enter() {
    selectedTID = MyClubAuctionInterestBoxUI::all;
    MyClubAuctionScene::Enter();
}

void MyClubAuctionInterestScene::Exit() {
    myClubMgr().auctionMgr.interest.ClearPage();
    MyClubAuctionScene::Exit();
}

void MyClubAuctionInterestScene::RequestList() { OnTurnPage(myClubMgr().auctionMgr.interest.currPage); }

void MyClubAuctionInterestScene::OnTurnPage(int page) {
    using enum MyClub::SellType;
    const bool isAll = selectedTID == MyClubAuctionInterestBoxUI::all;
    OnSend_R_AUCTION_FAVORITE_SEARCH(isAll ? myClubMgr().auctionMgr.interest.lstInterest : std::vector{selectedTID},
                                     page, {+Bid, +BuyOut});
}

void MyClubAuctionInterestScene::Apply() {
    auto& favourites = myClubMgr().auctionMgr.interest;
    subSceneUI->SetEmpty(favourites.isEmptyInterest() ? Texts::followNobodyYet
                         : favourites.isEmpty()       ? Texts::noneOfThemForSale
                                                      : 0);
    subSceneUI->SetPage(favourites.currPage, favourites.maxPage);
    subSceneUI->SetGoodsList(favourites.lst, ListType::Interest);
}

void MyClubAuctionInterestScene::OnGoodsAction(const Goods& goods) { AuctionBidBoxUI::OpenFor(goods.tradeNo); }

void MyClubAuctionInterestScene::OnClickRecord() {
    const bool isOnlyOne = myClubMgr().auctionMgr.interest.currCount() == 1;
    MyClubAuctionInterestBoxUI::Open(isOnlyOne ? MyClubAuctionInterestBoxUI::all : selectedTID,
                                     Bind(this, &MyClubAuctionInterestScene::OnClickInterestSearch));
}

void MyClubAuctionInterestScene::OnClickInterestSearch(int cardTID) {
    constexpr int firstPage = 1;
    selectedTID = cardTID;
    OnTurnPage(firstPage);
}

// Whom he looked for may have gone: he sees all of them again.
void MyClubAuctionInterestScene::LookForAll() {
    selectedTID = MyClubAuctionInterestBoxUI::all;
    MyClubAuctionInterestBoxUI::Close();
    RequestList();
}

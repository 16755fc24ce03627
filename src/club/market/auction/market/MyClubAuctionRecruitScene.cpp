#include "club/market/auction/market/MyClubAuctionRecruitScene.h"

#include "club/market/auction/boxes/AuctionBidBoxUI.h"
#include "club/market/auction/search/AuctionSearchBoxUI.h"
#include "facts/club/MyClubManager.h"
#include "protocol/club/Auction.h"
#include "texts/AuctionBoxes.h"

SUB_SCENE(AuctionRecruit, MyClubAuctionRecruitScene)

using namespace Net::GProtocol;

MyClubAuctionRecruitScene::MyClubAuctionRecruitScene(MyClubScene& scene, Type sceneType)
    : MyClubAuctionScene(scene, sceneType, {MyClubSceneUI::UIType::AuctionRecruit, title, findPlayer, "search"}) {}

void MyClubAuctionRecruitScene::Enter() {
    searchInfo.reset();
    MyClubAuctionScene::Enter();
}

void MyClubAuctionRecruitScene::Exit() {
    myClubMgr().auctionMgr.recruit.Clear();
    MyClubAuctionScene::Exit();
}

void MyClubAuctionRecruitScene::RequestList() { OnTurnPage(myClubMgr().auctionMgr.recruit.currPage); }

void MyClubAuctionRecruitScene::OnTurnPage(int page) {
    if (searchInfo)
        OnSend_R_AUCTION_SEARCH(searchInfo->lstRes, page, searchInfo->lstsellType);
    else
        OnSend_R_AUCTION_DEFAULT_LIST(page);
}

void MyClubAuctionRecruitScene::Apply() {
    auto& market = myClubMgr().auctionMgr.recruit;
    subSceneUI->SetEmpty(!market.isEmpty() ? 0 : searchInfo ? Texts::nobodyLikeThatForSale : Texts::nobodyForSale);
    subSceneUI->SetPage(market.currPage, market.maxPage);
    subSceneUI->SetGoodsList(market.lst, ListType::Recruit);
    subSceneUI->SetCount(Texts::bidsLeft, market.remainBidCount, market.maxBidCount);
}

void MyClubAuctionRecruitScene::OnGoodsAction(const Goods& goods) { AuctionBidBoxUI::OpenFor(goods.tradeNo); }

void MyClubAuctionRecruitScene::OnClickRecord() {
    AuctionSearchBoxUI::Open(Bind(this, &MyClubAuctionRecruitScene::OnDetailConfirm));
}

// Who looks for nobody in particular gets the market as it opens.
void MyClubAuctionRecruitScene::OnDetailConfirm(const MyClub::AuctionSearchInfo& info) {
    constexpr int firstPage = 1;
    searchInfo.reset();
    if (!info.isEverything()) searchInfo = info;
    if (!info.lstRes.empty()) return OnTurnPage(firstPage);
    myClubMgr().auctionMgr.recruit.ClearPage();
    Apply();
}

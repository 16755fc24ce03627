#include "club/market/auction/dealings/OwnDealingsScene.h"

void OwnDealingsScene::Refresh() {
    currPage = 1;
    MyClubAuctionScene::Refresh();
}

void OwnDealingsScene::OnTurnPage(int page) {
    currPage = page;
    Apply();
}

void OwnDealingsScene::ShowPage(const MyClub::AuctionList& list, int places, ListType type) {
    constexpr size_t onPage = MyClubAuctionPageUI::goodsOnPage;
    const std::span<const Goods> all(list.lst);
    const size_t first = std::min(size_t(currPage - 1) * onPage, all.size());
    subSceneUI->SetPage(currPage, MyClubAuctionPageUI::PagesFor(places));
    subSceneUI->SetGoodsList(all.subspan(first, std::min(onPage, all.size() - first)), type);
}

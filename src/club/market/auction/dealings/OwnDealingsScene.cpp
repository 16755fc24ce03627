#include "club/market/auction/dealings/OwnDealingsScene.h"

#include "facts/notification/Notification.h"
#include "foundation/app/DataCenter.h"

void OwnDealingsScene::OnMade() {
    MyClubAuctionScene::OnMade();
    Follow(this, &OwnDealingsScene::OnNews, Notification::Instance::changed);
}

void OwnDealingsScene::Enter() {
    MyClubAuctionScene::Enter();
    knownDeals = CountDeals();
}

int OwnDealingsScene::CountDeals() const {
    auto waiting = DataCenter::Inst::notificationMgr->GetData(dealsMade);
    return waiting ? waiting->count : 0;
}

void OwnDealingsScene::OnNews() {
    const int before = std::exchange(knownDeals, CountDeals());
    if (knownDeals > before) RequestList();
}

void OwnDealingsScene::Show() {
    currPage = 1;
    MyClubAuctionScene::Show();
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

#include "account/UserInfo.h"
#include "cards/PlayerFactory.h"
#include "cards/tables/PlayerTBL.h"
#include "club/market/auction/page/MyClubAuctionPageUI.h"
#include "texts/AuctionPages.h"
#include "ui/gallery/ClubGallery.h"

namespace {
using MyClub::AuctionGoods, MyClub::AuctionListType, MyClub::SellType;

AuctionGoods Offer(int grade, SellType type, int waiting, int remain, int64_t highPrice = 0) {
    AuctionGoods goods;
    goods.userKey_Regist = UserInfo::Inst().accountID() + 1;
    for (auto& design : PlayerTBL::GetDatas())
        if (design.cardKindTID == grade) goods.pBase = PlayerFactory::BuildNewCard(design.cardTID);
    goods.sellType = type;
    goods.startPrice = 1500 * grade * grade;
    goods.highPrice = highPrice;
    goods.bidCount = highPrice > 0 ? grade : 0;
    goods.ActiveTimer(waiting, remain);
    return goods;
}

void ShowAuction(const Ref<SceneObject>& stage, AuctionListType list, std::vector<AuctionGoods> goods) {
    auto page = UIBase::MakeUI<MyClubAuctionPageUI>(stage, UIResc("MyClub", "MyClubAuctionPageUI"));
    page->SetRecord(Texts::history, "book");
    page->SetPage(1, 3);
    page->SetCount(Texts::freePlaces, 7, 10);
    page->SetGoodsList(goods, list);
}

const bool auctionShown[] = {
    ClubGallery::Add("Market",
                     [](auto& stage) {
                         auto own = Offer(4, SellType::Bid, 0, 5000), bidFor = Offer(5, SellType::Bid, 0, 90, 50'000);
                         own.userKey_Regist = UserInfo::Inst().accountID();
                         bidFor.hasBid = true;
                         ShowAuction(stage, AuctionListType::Recruit,
                                     {Offer(2, SellType::Bid, 0, 12, 9000), Offer(3, SellType::BuyOut, 0, 40'000), own,
                                      bidFor, Offer(6, SellType::BuyOut, 300, 4000)});
                     }),
    ClubGallery::Add("Offers", [](auto& stage) {
        std::vector<AuctionGoods> goods{Offer(5, SellType::Bid, 0, 0, 61'000), Offer(1, SellType::Bid, 0, 0),
                                        Offer(3, SellType::BuyOut, 240, 3600), Offer(2, SellType::Bid, 0, 2000, 7000)};
        for (auto& offer : goods) offer.userKey_Regist = UserInfo::Inst().accountID();
        ShowAuction(stage, AuctionListType::Regist, goods);
    })};
}  // namespace

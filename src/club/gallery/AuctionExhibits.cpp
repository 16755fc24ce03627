#include "account/UserInfo.h"
#include "cards/PlayerFactory.h"
#include "club/market/auction/boxes/AuctionBidBoxUI.h"
#include "club/market/auction/boxes/AuctionRegistBoxUI.h"
#include "club/market/auction/boxes/AuctionRegistInputUI.h"
#include "club/market/auction/search/AuctionSearchBoxUI.h"
#include "facts/market/auction/AuctionRules.h"
#include "ui/gallery/ClubGallery.h"

namespace {
constexpr int64_t gold = 50'000;

Shared<PlayerBase> SoldCard() {
    auto card = PlayerFactory::BuildNewCard(PlayerTBL::GetDatas()[30].cardTID);
    card->MyClubInfoInit();
    UserInfo::Inst().accountMoney.SetValue(MoneyType::Gold, gold);
    return card;
}

void OpenBid(MyClub::SellType type) {
    auto card = SoldCard();
    const auto floor = MyClub::Utility::GetAuctionRegistMinPrice(card.get());
    AuctionBidBoxUI::Open({.sellType = type,
                           .playerBase = card,
                           .maxPrice = floor * 3,
                           .minPrice = floor,
                           .avgPrice = floor * 2,
                           .inputPrice = type == MyClub::SellType::BuyOut ? floor * 2 : 0,
                           .defaultPrice = floor * 2});
}

const bool shownAuctionBoxes[] = {
    ClubGallery::Add("Auction bid", [](auto&) { OpenBid(MyClub::SellType::Bid); }),
    ClubGallery::Add("Auction buy", [](auto&) { OpenBid(MyClub::SellType::BuyOut); }),
    ClubGallery::Add("Auction offer",
                     [](auto&) {
                         auto card = SoldCard();
                         const auto floor = MyClub::Utility::GetAuctionRegistMinPrice(card.get());
                         AuctionRegistBoxUI::Open({.playerBase = card,
                                                   .maxPrice = floor * 3,
                                                   .minPrice = floor,
                                                   .avgPrice = floor * 2,
                                                   .defaultPrice = floor});
                     }),
    ClubGallery::Add("Auction search", [](auto&) { AuctionSearchBoxUI::Open({}); }),
    ClubGallery::Add("Auction price", [](const Ref<SceneObject>& stage) {
        UIBase::MakeUI<AuctionRegistInputUI>(stage, UIResc("widgets", "PriceInput"))->Apply(gold, true);
    })};
}  // namespace

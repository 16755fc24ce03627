#include "facts/market/auction/AuctionRules.h"
#include "protocol/club/Auction.h"
#include "protocol/club/Recruit.h"
#include "tests/club/InClub.h"
#include "tests/protocol/Fresh.h"

using namespace Net::GProtocol;

struct MarketFresh : Fresh<InClub> {};

TEST_F(MarketFresh, PlacesShowWhatHappensThere) {
    constexpr int anybody = 1176191;
    ASSERT_TRUE(Found());
    SetMoney(MoneyType::Gold, 10'000'000);
    SetMoney(MoneyType::Cash, 100);
    const int spare = Give(anybody);
    ASSERT_TRUE(Reload() && Visit(Place::MainMenu));
    auto at = [](Place place) { return [place] { scene()->ChangeSubScene(place); }; };
    auto offer = [=] {
        const int64_t price = MyClub::Utility::GetAuctionRegistMinPrice(roster().FindCard(spare).get());
        OnSend_R_AUCTION_REGIST(spare, price, 1, MyClub::SellType::Bid);
    };
    auto takeBack = [] { OnSend_R_AUCTION_REGIST_CANCEL(club().auctionMgr.regist.lst.at(0).tradeNo); };
    const Case cases[] = {{"the only card that he could trade goes", "MyClubRecruitTradeSceneUI",
                           at(Place::RecruitTrade), at(Place::MainMenu), offer},
                          {"his offer is taken back", "MyClubMainMenuSceneUI/Recruit", at(Place::MainMenu),
                           at(Place::RecruitTrade), takeBack},
                          {"a place for free agents opens", "MyClubRecruitFAPlayerSceneUI", at(Place::RecruitFAPlayer),
                           at(Place::MainMenu), [] { OnSend_R_MYCLUB_SCOUT_SLOTEXTEND(3); }}};
    for (auto& each : cases) Check(each);
}

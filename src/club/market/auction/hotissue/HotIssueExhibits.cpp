// The auction's look back, for the gallery.
#include "cards/tables/PlayerTBL.h"
#include "club/market/auction/history/MyClubAuctionHistoryBoxUI.h"
#include "club/market/auction/hotissue/MyClubAuctionHotIssueSceneUI.h"
#include "club/scene/MyClubSceneUI.h"
#include "facts/market/auction/HotIssueRules.h"
#include "runtime/base/Clock.h"
#include "ui/gallery/ClubGallery.h"

namespace {
using Place = MyClubSubScene::Type;

int DesignNo(int number) {
    auto designs = PlayerTBL::GetDatas();
    return designs[size_t(number * 97) % designs.size()].cardTID;
}

void ShowHotIssue(const Ref<SceneObject>& stage) {
    const int lastWeek = MyClub::HotIssue::GetWeekAfter(MyClub::HotIssue::StartOfWeek(Clock::Now()), -1);
    UIResc screen(MyClubSceneUI::GetPath(MyClubSceneUI::UIType::AuctionHotIssue));
    UIBase::MakeUI<MyClubAuctionHotIssueSceneUI>(stage, screen)
        ->Apply({lastWeek, 0, 1, {{1, DesignNo(3), 31}, {2, DesignNo(8), 1234567}}});
}

template <Place kind>
void ShowHistoryBox() {
    std::vector<MyClub::AuctionHistory> deals;
    for (int i = 0; i < 12; ++i)
        deals.push_back({.cardTID = DesignNo(i),
                         .price = 900 + i * 1370,
                         .highPrice = i % 2 * (2400 + i * 1500),
                         .state = MyClub::AuctionHistory::State(i % 3 != 1),
                         .date = Clock::Now() - TimeSpan::FromDays(i * 1.3)});
    MyClubAuctionHistoryBoxUI::Open(kind, deals, ShowHistoryBox<Place::AuctionBid>,
                                    ShowHistoryBox<Place::AuctionRegist>);
}

const bool showsMarketNews[] = {ClubGallery::Add("HotIssue", ShowHotIssue),
                                ClubGallery::Add("AuctionHistory", [](auto&) { ShowHistoryBox<Place::AuctionBid>(); })};
}  // namespace

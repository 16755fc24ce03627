#pragma once
#include <optional>

#include "club/market/auction/page/MyClubAuctionScene.h"
#include "club/market/auction/search/AuctionSearchInfo.h"
#include "texts/AuctionBoxes.h"

// The market: what other clubs offer, or what a search found among it.
class MyClubAuctionRecruitScene : public MyClubAuctionScene {
public:
    MyClubAuctionRecruitScene(MyClubScene& scene, Type sceneType);

    void Enter() override;
    void Exit() override;
    void RequestList() override;

protected:
    void Apply() override;
    void OnTurnPage(int page) override;
    void OnGoodsAction(const Goods& goods) override;
    void OnClickRecord() override;  // opens the search

private:
    static constexpr int title = Texts::titleMarket, findPlayer = Texts::findPlayer;

    void OnDetailConfirm(const MyClub::AuctionSearchInfo& info);

    std::optional<MyClub::AuctionSearchInfo> searchInfo;  // none: the market as it opens
};

#pragma once
#include "club/market/auction/page/MyClubAuctionScene.h"
#include "texts/AuctionBoxes.h"

// The player's favourites, as far as somebody offers them: all, or one.
class MyClubAuctionInterestScene : public MyClubAuctionScene {
public:
    MyClubAuctionInterestScene(MyClubScene& scene, Type sceneType);

    void Enter() override;
    void Exit() override;
    void RequestList() override;
    void LookForAll();

protected:
    void Apply() override;
    void OnTurnPage(int page) override;
    void OnGoodsAction(const Goods& goods) override;
    void OnClickRecord() override;  // opens the list of favourites

private:
    static constexpr int title = Texts::titleWatchList, choosePlayer = Texts::followed;

    void OnClickInterestSearch(int cardTID);

    int selectedTID = 0;  // 0 for all
};

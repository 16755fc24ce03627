#pragma once
#include "club/market/auction/page/MyClubAuctionScene.h"
#include "facts/market/auction/AuctionManager.h"

// A list of the player's own dealings. All of it is here, so the pages turn at once; a new list begins at the first.
class OwnDealingsScene : public MyClubAuctionScene {
public:
    using MyClubAuctionScene::MyClubAuctionScene;

    void Refresh() override;

protected:
    void OnTurnPage(int page) override;
    void ShowPage(const MyClub::AuctionList& list, int places, ListType type);

private:
    int currPage = 1;
};

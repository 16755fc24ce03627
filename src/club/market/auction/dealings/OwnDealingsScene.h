#pragma once
#include "club/market/auction/page/MyClubAuctionScene.h"
#include "facts/market/auction/AuctionManager.h"
#include "facts/notification/NotificationType.h"

// A list of the player's own dealings. All of it is here, so the pages turn at once; a new list begins at the first.
// When a deal is made, the service raises their red dot, and the list is asked for again.
class OwnDealingsScene : public MyClubAuctionScene {
public:
    void OnMade() override;
    void Enter() override;
    void Show() override;

protected:
    OwnDealingsScene(MyClubScene& scene, Type sceneType, const Look& look, Notification::Type dealsMade)
        : MyClubAuctionScene(scene, sceneType, look), dealsMade(dealsMade) {}

    void OnTurnPage(int page) override;
    void ShowPage(const MyClub::AuctionList& list, int places, ListType type);

private:
    int CountDeals() const;
    void OnNews();

    const Notification::Type dealsMade;
    int knownDeals = 0;
    int currPage = 1;
};

#pragma once
#include "club/scene/MyClubSubScene.h"
#include "protocol/packets/AuctionPackets.h"
#include "runtime/object/Ref.h"

class MyClubAuctionHotIssueSceneUI;

// Auction, Hot issue: the cards that each of the last four weeks was talked of.
class MyClubAuctionHotIssueScene : public MyClubSubScene {
public:
    using Week = Net::A_AUCTION_HOT_ISSUE_PLAYER;
    using MyClubSubScene::MyClubSubScene;

    void Enter() override;
    bool Back() override;

private:
    void AskForPage(int weeksAgo);
    void RefreshPage(const Week& week);
    void OnPreviousPage();
    void OnNextPage();

    Ref<MyClubAuctionHotIssueSceneUI> subSceneUI;
    std::map<int, Week> dicPage;  // those that he has seen since he came, by their first day
    int currentDate = 0, weekAgo = 0;  // of the one that he sees
};

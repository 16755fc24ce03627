#include "club/market/auction/hotissue/MyClubAuctionHotIssueScene.h"

#include "cardviews/detail/PlayerDetailBoxUI.h"
#include "club/market/auction/hotissue/MyClubAuctionHotIssueSceneUI.h"
#include "club/scene/MyClubScene.h"
#include "facts/market/auction/HotIssueRules.h"
#include "net/Request.h"
#include "texts/AuctionNews.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(AuctionHotIssue, MyClubAuctionHotIssueScene)

namespace HotIssue = MyClub::HotIssue;

static void ShowDetails(const Shared<PlayerBase>& card) {
    if (card) PlayerDetailBoxUI::Open({.isUseTab = false, .pBase = card});
}

void MyClubAuctionHotIssueScene::Enter() {
    MyClubSubScene::Enter();
    MainTopUI::Active(Texts::titleHeadlines);
    dicPage.clear();
    subSceneUI = sceneUI().ActiveSubSceneUI<MyClubAuctionHotIssueSceneUI>(MyClubSceneUI::UIType::AuctionHotIssue);
    subSceneUI->onPrevPage = Bind(this, &MyClubAuctionHotIssueScene::OnPreviousPage);
    subSceneUI->onNextPage = Bind(this, &MyClubAuctionHotIssueScene::OnNextPage);
    subSceneUI->onCardLongPress = ShowDetails;
    AskForPage(HotIssue::newestWeek);
}

bool MyClubAuctionHotIssueScene::Back() {
    scene.ChangeSubScene(Type::MainMenu);
    return true;
}

void MyClubAuctionHotIssueScene::AskForPage(int weeksAgo) {
    Net::Ask<Week>(this, Net::R_AUCTION_HOT_ISSUE_PLAYER{uint8_t(weeksAgo)}, [this](auto& week) { RefreshPage(week); });
}

void MyClubAuctionHotIssueScene::RefreshPage(const Week& week) {
    currentDate = week.startDate;
    weekAgo = week.diffWeek;
    auto& page = dicPage.try_emplace(week.startDate, week).first->second;
    subSceneUI->Apply(page);
}

void MyClubAuctionHotIssueScene::OnPreviousPage() {
    auto seen = dicPage.find(HotIssue::GetWeekAfter(currentDate, -1));
    if (seen != dicPage.end())
        RefreshPage(seen->second);
    else
        AskForPage(std::min(weekAgo + 1, HotIssue::oldestWeek));
}

// Newer weeks have been asked for on the way back.
void MyClubAuctionHotIssueScene::OnNextPage() {
    auto seen = dicPage.find(HotIssue::GetWeekAfter(currentDate, 1));
    if (seen != dicPage.end()) RefreshPage(seen->second);
}

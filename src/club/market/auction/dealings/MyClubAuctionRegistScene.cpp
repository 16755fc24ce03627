#include "cardviews/select/SmallCardListBoxUI.h"
#include "club/market/auction/AuctionUtility.h"
#include "club/market/auction/boxes/AuctionRegistBoxUI.h"
#include "club/market/auction/dealings/OwnDealingsScene.h"
#include "club/market/auction/history/MyClubAuctionHistoryBoxUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/AppString.h"
#include "protocol/club/Auction.h"
#include "protocol/lobby/ContentsLocks.h"
#include "texts/AuctionPages.h"
#include "ui/boxes/MessageBoxUI.h"

using namespace Net::GProtocol;

// What the player offers. Here he puts up cards, takes back those that aren't on sale yet, and collects his gold.
class MyClubAuctionRegistScene : public OwnDealingsScene {
public:
    MyClubAuctionRegistScene(MyClubScene& scene, Type sceneType)
        : OwnDealingsScene(scene, sceneType, {MyClubSceneUI::UIType::AuctionRegist, myOffers, history, "book"},
                           Notification::Type::MyClubAuctionRegist) {}

    void Enter() override;
    void RequestList() override { OnSend_R_AUCTION_REGIST_LIST(); }

protected:
    void Apply() override;
    void OnRegist() override;
    void OnGoodsAction(const Goods& goods) override;
    void OnClickRecord() override { MyClubAuctionHistoryBoxUI::OpenOwn(Type::AuctionRegist); }

private:
    static constexpr int myOffers = Texts::titleMyOffers, history = Texts::history;
};

SUB_SCENE(AuctionRegist, MyClubAuctionRegistScene)

void MyClubAuctionRegistScene::Enter() {
    OwnDealingsScene::Enter();
    OnSend_R_MOVE_CONTENTS(sceneNo());
}

void MyClubAuctionRegistScene::Apply() {
    auto& offers = myClubMgr().auctionMgr.regist;
    ShowPage(offers, offers.maxCount(), ListType::Regist);
    subSceneUI->SetCount(Texts::freePlaces, offers.remainCount(), offers.maxCount());
}

// Which card? The service says what it is worth, and a box puts it up.
void MyClubAuctionRegistScene::OnRegist() {
    SmallCardListBoxUI::Open(
        {.titleNo = Texts::whichCardDoYouOffer,
         .okNo = Texts::offerThisCard,
         .errorTitleNo = Texts::offerACard,
         .errorMsgNo = Texts::oneOfferAtATime,
         .countMsgNo = Texts::cardsLeftToChoose,
         .emptyMsgNo = Texts::noCardToSell,
         .selectCount = 1,
         .isSortDesc = true,
         .isSelMove = true,
         .isMyPlayer = true,
         .lstPlayerBase = MyClub::Utility::GetAuctionRegistable(myClubMgr().roster->GetInvenPlayers()),
         .onOk =
             [](const PlayerList& chosen) {
                 if (!chosen.empty()) AuctionRegistBoxUI::OpenFor(*chosen.front());
             },
         .whatForbids = MyClub::Utility::WhatForbidsToSell});
}

void MyClubAuctionRegistScene::OnGoodsAction(const Goods& goods) {
    if (goods.sellState() != MyClub::SellState::Waiting) {
        OnSend_R_AUCTION_RECV_SELLER(goods.tradeNo);
        return;
    }
    MessageBoxUI::Ask(
        Texts::askToTakeCardBack, [tradeNo = goods.tradeNo] { OnSend_R_AUCTION_REGIST_CANCEL(tradeNo); },
        Texts::takeItBack);
}

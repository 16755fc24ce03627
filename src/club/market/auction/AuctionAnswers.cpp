// What the auction answers, and what the player sees of it.
#include "cards/PlayerFactory.h"
#include "cards/utility/TextUtility.h"
#include "club/market/auction/AuctionUtility.h"
#include "club/market/auction/favourites/MyClubAuctionInterestScene.h"
#include "club/scene/MyClubScene.h"
#include "facts/club/ClientNotifications.h"
#include "facts/lobby/BehaviorFlagManager.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Auction.h"
#include "texts/AuctionPages.h"
#include "ui/boxes/MessageBoxUI.h"

using namespace DataGlobalProtocol;
using namespace Net::GProtocol;
using Place = MyClubSubScene::Type;

namespace {
// Says it of a card by its year and name; of a design that this game doesn't know, nothing.
template <class... Values>
void TellOfCard(int cardTID, int title, int text, const Values&... values) {
    if (auto card = PlayerFactory::BuildNewCard(cardTID))
        MessageBoxUI::Open(
            {.msgType = MsgType::Ok,
             .msg = Manage::Utility::GetStringFormat(text, card->ToYearString(), card->name(), values...),
             .title = title ? AppString::GetString(title) : ""});
}

// The list that the player sees, when it is the market's or that of his favourites: his money has changed what it says.
void RequestMarketAgain() {
    auto market = MyClubScene::Current<MyClubAuctionScene>();
    if (market && (market->sceneType == Place::AuctionRecruit || market->sceneType == Place::AuctionInterest))
        market->RequestList();
}

// A refused list leaves the screen as it is. One that waited for it comes all the same: there he can ask again.
Net::Result ShowList(const Net::Result& result, Place place) {
    auto list = MyClubScene::Current<MyClubAuctionScene>();
    if (list && list->sceneType == place && (result.isOK() || !list->isShown())) list->Show();
    return OrShowFailure(result);
}

// The club's menu waits for these lists, whether they come or not.
Net::Result CountForMenu(const Net::Result& result) {
    BehaviorFlagManager::Inst().AddConditionCount(BehaviorFlagManager::BehaviorFlag::ENTER_SCENE_MYCLUB_MAINMENU);
    return result;
}

Net::Result OnInterest(const Net::Result& result) {
    auto watched = MyClubScene::Current<MyClubAuctionInterestScene>();
    if (watched && result.isOK()) watched->LookForAll();
    return OrShowFailure(result);
}
}  // namespace

// Lists
RECEIVE(A_AUCTION_DEFAULT_LIST) { return ShowList(OnRecv_A_AUCTION_DEFAULT_LIST(packet), Place::AuctionRecruit); }
RECEIVE(A_AUCTION_SEARCH) { return ShowList(OnRecv_A_AUCTION_SEARCH(packet), Place::AuctionRecruit); }
RECEIVE(A_AUCTION_FAVORITE_SEARCH) {
    return ShowList(OnRecv_A_AUCTION_FAVORITE_SEARCH(packet), Place::AuctionInterest);
}
RECEIVE(A_AUCTION_BID_LIST) { return CountForMenu(ShowList(OnRecv_A_AUCTION_BID_LIST(packet), Place::AuctionBid)); }
RECEIVE(A_AUCTION_REGIST_LIST) {
    return CountForMenu(ShowList(OnRecv_A_AUCTION_REGIST_LIST(packet), Place::AuctionRegist));
}
RECEIVE(A_AUCTION_REGIST_COUNT) { return OrShowFailure(OnRecv_A_AUCTION_REGIST_COUNT(packet)); }
RECEIVE(A_AUCTION_FAVORITE_PLAYER_ADD) { return OnInterest(OnRecv_A_AUCTION_FAVORITE_PLAYER_ADD(packet)); }
RECEIVE(A_AUCTION_FAVORITE_PLAYER_REMOVE) { return OnInterest(OnRecv_A_AUCTION_FAVORITE_PLAYER_REMOVE(packet)); }

// Selling
RECEIVE(A_AUCTION_REGIST) {
    using enum Notification::Type;
    int cardTID = 0;
    auto result = OnRecv_A_AUCTION_REGIST(packet, cardTID);
    if (!result.isOK()) return OrShowFailure(result);
    DataCenter::Utility::CheckClientNotifications({C_MyClubTrainingMax_Inven, C_MyClubExpMax_Inven, C_NewCard});
    OnSend_R_AUCTION_REGIST_LIST();
    TellOfCard(cardTID, 0, Texts::cardIsForSale);
    return result;
}

RECEIVE(A_AUCTION_REGIST_CANCEL) {
    auto result = OnRecv_A_AUCTION_REGIST_CANCEL(packet);
    if (!result.isOK()) return OrShowFailure(result);
    OnSend_R_AUCTION_REGIST_LIST();
    return result;
}

RECEIVE(A_AUCTION_RECV_SELLER) {
    using Manage::Utility::GetMoneyText;
    Net::A_AUCTION_RECV_SELLER sale;
    auto result = OnRecv_A_AUCTION_RECV_SELLER(packet, sale);
    if (!result.isOK()) return OrShowFailure(result);
    if (result.returnCode() == Net::ReturnCode::S_AUCTION_SOLD_SUCCESS_RECV)
        TellOfCard(sale.card.cardTID, Texts::soldTitle, Texts::soldAndYourShare, GetMoneyText(sale.bidPrice),
                   GetMoneyText(sale.commissionPrice), GetMoneyText(sale.rewardPrice));
    if (result.returnCode() == Net::ReturnCode::S_AUCTION_SOLD_FAIL_RECV)
        TellOfCard(sale.card.cardTID, Texts::cardTaken, Texts::cameBackUnsold);
    OnSend_R_AUCTION_REGIST_LIST();
    return result;
}

// Buying
RECEIVE(A_AUCTION_BID) {
    int cardTID = 0;
    auto result = OnRecv_A_AUCTION_BID(packet, cardTID);
    if (!result.isOK()) return OrShowFailure(result);
    TellOfCard(cardTID, 0, Texts::bidStands);
    RequestMarketAgain();
    return result;
}
RECEIVE(A_AUCTION_BUYOUT) {
    Net::A_AUCTION_BUYOUT bought;
    auto result = OnRecv_A_AUCTION_BUYOUT(packet, bought);
    if (!result.isOK()) return OrShowFailure(result);
    TellOfCard(bought.cardTID, 0, Texts::boughtAtOnce);
    RequestMarketAgain();
    return result;
}

RECEIVE(A_AUCTION_RECV_BIDDER) {
    using Manage::Utility::GetMoneyText;
    Net::A_AUCTION_RECV_BIDDER deal;
    auto result = Net::Answer(packet, deal);
    if (!result.isOK()) return OrShowFailure(result);
    if (result.returnCode() == Net::ReturnCode::S_AUCTION_BUY_SUCCESS_RECV)
        TellOfCard(deal.card.cardTID, Texts::cardTaken, Texts::waitsInMail);
    if (result.returnCode() == Net::ReturnCode::S_AUCTION_BUY_FAIL_RECV)
        TellOfCard(deal.card.cardTID, Texts::somebodyBidMore, Texts::wentForMore, GetMoneyText(deal.winningBid),
                   GetMoneyText(deal.bidPrice));
    OnSend_R_AUCTION_BID_LIST();
    return result;
}

// News of a dealing. Red dots tell them, so only what went wrong has a box.
RECEIVE(E_AUCTION_BID_SUCCESSFUL) { return OrShowFailure(Net::Result(packet)); }
RECEIVE(E_AUCTION_BID_FAIL) { return OrShowFailure(Net::Result(packet)); }
RECEIVE(E_AUCTION_SOLD_FAIL) { return Net::Result(packet); }

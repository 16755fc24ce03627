#include "club/market/auction/AuctionUtility.h"

#include "cards/tables/MyClubAuctionKindSearchTBL.h"
#include "cards/utility/TextUtility.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "protocol/club/Auction.h"
#include "texts/AuctionPages.h"
#include "ui/boxes/MessageBoxUI.h"

namespace MyClub::Utility {
PlayerList GetAuctionRegistable(const PlayerList& cards) {
    PlayerList offered;
    std::ranges::copy_if(cards, std::back_inserter(offered), [](const Shared<PlayerBase>& card) {
        return MyClubAuctionKindSearchTBL::IsActive(card->cardKindTID());
    });
    return offered;
}

SmallCardListBoxUI::Obstacle WhatForbidsToSell(const PlayerBase& card) {
    if (!card.cardTradeable) return {Texts::notForSale, Texts::cardCannotBeSold};
    if (card.isLock) return {Texts::lockedCard, Texts::unlockToSell};
    return {};
}

// Favourites

static AuctionInterest& Favorites() { return DataCenter::Inst::myClubMgr->auctionMgr.interest; }

bool IsInterest(int cardTID) { return Favorites().IsInterest(cardTID); }

static void AskToForget(const PlayerBase& card) {
    MessageBoxUI::Ask(
        Manage::Utility::GetStringFormat(Texts::leavesWatchList, card.ToYearString(), card.name()),
        [cardTID = card.cardTID()] { Net::GProtocol::OnSend_R_AUCTION_FAVORITE_PLAYER_REMOVE(cardTID); },
        AppString::GetString(Texts::askToStopFollowing));
}

static void TellFull() {
    MessageBoxUI::Open({.msgType = MsgType::Ok,
                        .msg = Manage::Utility::GetStringFormat(Texts::watchListHolds, AuctionInterest::maxCount()),
                        .title = AppString::GetString(Texts::watchListIsFull)});
}

void OnInterestCheck(const Shared<PlayerBase>& card) {
    if (IsInterest(card->cardTID()))
        AskToForget(*card);
    else if (Favorites().isMax())
        TellFull();
    else
        Net::GProtocol::OnSend_R_AUCTION_FAVORITE_PLAYER_ADD(card->cardTID());
}
}  // namespace MyClub::Utility

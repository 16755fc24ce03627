/*
 * Looks up names and icons for cards, sorts their kinds for enhancement and keeps track of which
 * cards are new. The new mark rests on one stored date: MarkNewCardsSeen moves it to the present,
 * and InActiveNewCardState later compares the cards' creation times with it.
 */
#include "cardviews/card/CardUtility.h"

#include "cards/PlayerBase.h"
#include "cards/tables/PlayerCardResouceTBL.h"
#include "cards/tables/PlayerDefineClassTBL.h"
#include "cards/tables/PlayerDefineKindTBL.h"
#include "facts/notification/Notification.h"
#include "foundation/app/DataCenter.h"
#include "runtime/base/Clock.h"
#include "texts/CardDetail.h"
#include "ui/UIUtil.h"

Shared<Atlas> Card::Utility::GetCardAtlas() { return UIUtil::GetAtlas("PlayerCard"); }

std::string Card::Utility::GetCardClassName(int cardClassTID) {
    auto row = PlayerDefineClassTBL::GetData(cardClassTID);
    return row ? row->name : "";
}

std::string Card::Utility::GetCardKindName(int cardKindTID) {
    auto row = PlayerDefineKindTBL::GetData(cardKindTID);
    return row ? row->name : "-";
}

std::string Card::Utility::GetCardGradeIconName(int cardKindTID) {
    auto row = PlayerCardResouceTBL::GetData(cardKindTID);
    return row ? row->cardKindIcon : "-";
}

std::string Card::Utility::GetHandName(const PlayerBase& card) {
    if (card.isPitcher()) {
        using enum PlayerPitcherHand;
        PlayerPitcherHand hand = card.pitcherHand();
        if (hand == None || hand == TOTAL) return "";
        // Relies on the order of the enum: the right-handed pitching styles stand before L_Over,
        // the left-handed ones from there on.
        return AppString::GetString(hand < L_Over ? Texts::rightHanded : Texts::leftHanded);
    }
    using enum PlayerHand;
    PlayerHand hand = card.playerHand();
    if (hand == TOTAL) return "";
    // Switch hitters are picked out first, as isLeftHit only tells left from right.
    return AppString::GetString(hand == RTBH || hand == LTBH ? Texts::switchHanded
                                : card.isLeftHit()           ? Texts::leftHanded
                                                             : Texts::rightHanded);
}

Card::Utility::EnhanceCardKind Card::Utility::GetEnhanceCardKind(int cardKindTID) {
    constexpr int season = 101, standout = 201, award = 202, greatDay = 203;
    auto kind = PlayerDefineKindTBL::GetData(cardKindTID);
    // A kind without a row gets class 0, which matches none of the four and ends as None.
    int cardClass = kind ? kind->cardClassTID : 0;
    if (cardClass == season || cardClass == standout) return EnhanceCardKind::Base;
    return cardClass == award || cardClass == greatDay ? EnhanceCardKind::Special : EnhanceCardKind::None;
}

void Card::Utility::InActiveNewCardState(std::span<const Shared<PlayerBase>> cards) {
    DateTime lastLook = DataCenter::GlobalData::newCardCheckDate();
    // Only ever clears the mark; a card that wasn't new stays so. A card created exactly at the
    // last look is no longer new either.
    for (auto& card : cards) card->isNewCard = card->isNewCard && lastLook < card->createTime;
}

void Card::Utility::MarkNewCardsSeen() {
    auto& badges = DataCenter::Inst::notificationMgr;
    // The date isn't moved in this case, so later comparisons still use the old one.
    if (!badges) return;  // the game is ending
    DataCenter::GlobalData::SetNewCardCheckDate(Clock::Now());
    badges->ForceExpire(Notification::Type::C_NewCard);
    badges->Refresh();
}

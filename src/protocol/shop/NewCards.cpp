#include "protocol/shop/NewCards.h"

#include "cards/PlayerFactory.h"
#include "cards/club/Development.h"
#include "cards/club/MyClubInfo.h"
#include "facts/club/NewClubCard.h"
#include "facts/notification/Notification.h"
#include "foundation/app/DataCenter.h"
#include "runtime/base/Clock.h"

namespace Net::GProtocol {
Shared<PlayerBase> TakeCard(const NEW_CARD& from) {
    std::array<MyClub::Attribute, 3> attributes;
    for (int slot = 0; slot < 3; ++slot) attributes[size_t(slot)] = {slot, from.attributeTIDs[size_t(slot)]};
    auto card = MyClub::BuildMyClubCard(from.cardUID, from.cardTID, attributes);
    if (card) Welcome(*card, from.conditionTID, from.enhanceCount, from.isTradeable == 1);
    return card;
}

Shared<PlayerBase> ShowMailedCard(const NEW_CARD& from) {
    auto card = PlayerFactory::BuildNewCard(from.cardUID, from.cardTID);
    if (!card) return {};
    MyClub::Develop(*card, {.trainingStats = {}, .skillTIDs = from.attributeTIDs});
    Welcome(*card, from.conditionTID, from.enhanceCount, from.isTradeable == 1);
    return card;
}

void Welcome(PlayerBase& card, int conditionTID, int enhanceCount, bool isTradeable) {
    MyClub::SetEnhancement(card, enhanceCount, 0);
    card.createTime = Clock::Now();
    card.isNewCard = DataCenter::GlobalData::newCardCheckDate() < card.createTime;
    card.cardTradeable = isTradeable;
    card.ApplyCondition(conditionTID, 0, DataCenter::GlobalData::dayOfWeek);
}

static void CountNew(Notification::Type type, size_t count) {
    auto& badges = *DataCenter::Inst::notificationMgr;
    auto* before = badges.GetData(type);
    badges.AddDataByClient(type, int(count) + (before ? before->count : 0));
    badges.Refresh();
}

void CountNewCards(size_t count) { CountNew(Notification::Type::C_NewCard, count); }
void CountNewItems(size_t count) { CountNew(Notification::Type::C_NewItem, count); }
}  // namespace Net::GProtocol

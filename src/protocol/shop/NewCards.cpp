#include "protocol/shop/NewCards.h"

#include "club/Development.h"
#include "foundation/app/DataCenter.h"
#include "lobby/notification/Notification.h"
#include "runtime/base/Clock.h"

namespace Net::GProtocol {
void Welcome(PlayerBase& card, int conditionTID, int enhanceCount, bool isTradeable) {
    MyClub::SetEnhancement(card, enhanceCount, 0);
    card.createTime = Clock::Now();
    card.isNewCard = DataCenter::GlobalData::newCardCheckDate() < card.createTime;
    card.cardTradeable = isTradeable;
    card.ApplyCondition(conditionTID, 0, DataCenter::GlobalData::dayOfWeek);
}

void CountNewCards(size_t count) {
    constexpr auto newCards = Notification::Type::C_NewCard;
    auto& badges = *DataCenter::Inst::notificationMgr;
    auto* before = badges.GetData(newCards);
    badges.AddDataByClient(newCards, int(count) + (before ? before->count : 0));
    badges.Refresh();
}
}  // namespace Net::GProtocol

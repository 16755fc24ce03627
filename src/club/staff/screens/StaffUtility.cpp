#include "club/staff/screens/StaffUtility.h"

#include "account/UserInfo.h"
#include "facts/club/staff/StaffRules.h"
#include "facts/notification/Notification.h"
#include "foundation/app/DataCenter.h"
#include "protocol/lobby/Notices.h"
#include "ui/notification/NotificationMsgUI.h"

namespace MyClub {
static void MarkSeen(std::initializer_list<Notification::Type> types) {
    auto& news = *DataCenter::Inst::notificationMgr;
    for (auto type : types) {
        news.ForceExpire(type);
        Net::GProtocol::OnSend_N_GAMENOTI_UPDATE(type);
    }
    news.Refresh();
}

int64_t Utility::GetSalary(int64_t price) {
    return StaffRules::Haggled(price,
                               UserInfo::Inst().masteryMgr.GetIncrease(Mastery::EffectType::MasterOfNegotiation));
}

void Utility::TellExpiry(Notification::Type type) {
    if (DataCenter::Inst::notificationMgr->IsValid(type)) TellExpiry(type, {type});
}

void Utility::TellEndOfContract(Notification::Type type, bool isFilledAgain) {
    if (!isFilledAgain) return TellExpiry(type);
    if (DataCenter::Inst::notificationMgr->IsValid(type)) MarkSeen({type});
}

void Utility::TellExpiry(Notification::Type message, std::initializer_list<Notification::Type> types) {
    NotificationMsgUI::Open(message);
    MarkSeen(types);
}
}  // namespace MyClub

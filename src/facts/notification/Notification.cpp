#include "facts/notification/Notification.h"

#include "foundation/app/DataCenter.h"

namespace Notification {
namespace {
constexpr int year = 365 * 24 * 3600;
const bool notificationAdded = DataCenter::Inst::Fill<Instance, &DataCenter::Inst::notificationMgr>("notificationMgr");
}  // namespace

void Data::Set(Type newType, int newCount, int newStartSec, int newEndSec) {
    type = newType;
    count = newCount;
    startSec = newStartSec;
    remainSec = newEndSec;
    startTimer.Active(startSec);
    endTimer.Active(remainSec);
}

void Instance::AddDataByClient(Type type, int count) { AddData(type, count, 0, year); }

void Instance::ForceExpire(Type type) {
    AddData(type, 0, 0, 0);
    changed.Raise();
}

void Instance::RemoveData(Type type) {
    dicDatas.erase(type);
    std::erase(lstMsgs, type);
}

void Instance::ClearDatas() {
    dicDatas.clear();
    lstMsgs.clear();
}

void Instance::Refresh() {
    lstMsgs.clear();
    for (auto& [type, data] : dicDatas)
        if (type != Type::C_Alarm && data.isValid()) lstMsgs.push_back(type);
    if (lstMsgs.empty())
        ForceExpire(Type::C_Alarm);
    else
        AddDataByClient(Type::C_Alarm, 1);
    changed.Raise();
}

const Data* Instance::GetData(Type type) const {
    auto found = dicDatas.find(type);
    return found != dicDatas.end() && found->second.isValid() ? &found->second : nullptr;
}

const Data* Instance::GetMessage(Type type) const {
    return std::ranges::find(lstMsgs, type) != lstMsgs.end() ? GetData(type) : nullptr;
}

std::vector<const Data*> Instance::GetMessages() const {
    std::vector<const Data*> messages;
    for (Type type : lstMsgs)
        if (auto* data = GetData(type)) messages.push_back(data);
    return messages;
}
}  // namespace Notification

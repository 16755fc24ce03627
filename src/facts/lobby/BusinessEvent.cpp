#include "facts/lobby/BusinessEvent.h"

#include "foundation/app/DataCenter.h"

namespace BusinessEvent {
static const bool eventsFilled = DataCenter::Inst::Fill<Instance, &DataCenter::Inst::eventMgr>("eventMgr");

std::optional<HotTimeValue> Utility::GetData(Type eventType, int rewardRate) {
    if (eventType <= Type::None || eventType >= Type::Max) return {};
    return HotTimeValue{rewardRate};
}

void Instance::Add(Type type, std::optional<HotTimeValue> value, int remainSec) {
    if (value) dicDatas[type] = {*value, ExpireTimer::FromSeconds(remainSec)};
}

const Data* Instance::Get(Type type) const {
    auto found = dicDatas.find(type);
    return found == dicDatas.end() ? nullptr : &found->second;
}
}  // namespace BusinessEvent

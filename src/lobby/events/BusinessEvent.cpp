#include "lobby/events/BusinessEvent.h"

#include "foundation/app/DataCenter.h"

namespace BusinessEvent {
static const bool filled = DataCenter::Inst::Fill<Instance, &DataCenter::Inst::eventMgr>("eventMgr");

void Instance::Add(Type type, int rewardRate, int remainSec) {
    if (type <= Type::None || type >= Type::Max) return;
    dicDatas[type] = {rewardRate, ExpireTimer::FromSeconds(remainSec)};
}

const Data* Instance::Get(Type type) const {
    auto found = dicDatas.find(type);
    return found == dicDatas.end() ? nullptr : &found->second;
}
}  // namespace BusinessEvent

#include "facts/notification/BroadCastManager.h"

#include "foundation/app/AppData.h"

namespace {
const bool broadCastAdded = AppData::Add<BroadCastManager>("BroadCastManager");
}

void BroadCastManager::Push(BroadCastBase broadcast) {
    constexpr size_t mostWaiting = 50;
    if (queDatas.size() == mostWaiting) queDatas.pop_front();
    queDatas.push_back(std::move(broadcast));
}

std::optional<BroadCastBase> BroadCastManager::Pop() {
    if (queDatas.empty()) return {};
    BroadCastBase first = std::move(queDatas.front());
    queDatas.pop_front();
    return first;
}

#include "facts/notification/BroadCastManager.h"

#include "foundation/app/AppData.h"

namespace {
const bool broadCastAdded = AppData::Add<BroadCastManager>("BroadCastManager");
}

std::optional<BroadCastBase> BroadCastManager::Pop() {
    if (queDatas.empty()) return {};
    BroadCastBase first = std::move(queDatas.front());
    queDatas.pop_front();
    return first;
}

#include "engine/core/DInvokeManager.h"

#include "engine/core/Instance.h"
#include "engine/defense/DefenseManager.h"

namespace Tavo::Mechanism::DInvokeManager {
namespace {
struct DInvoke {
    std::string_view key;
    float targetTime;
    InvokeFunc func;
    bool end = false;  // it has run, or was called off
};

std::vector<DInvoke> InvokeList;
}  // namespace

void Invoke(std::string_view key, InvokeFunc func, float delay) {
    if (Instance::isAlive()) InvokeList.push_back({key, Instance::DEFENSE_MANAGER().CurTime + delay, std::move(func)});
}

// A call may schedule others, call them off, drop them all or set the clock back.
void Update() {
    for (size_t i = 0; i < InvokeList.size(); ++i) {
        DInvoke& call = InvokeList[i];
        if (call.end || !(Instance::DEFENSE_MANAGER().CurTime >= call.targetTime)) continue;
        call.end = true;
        const InvokeFunc func = std::move(call.func);
        func();
    }
}

bool IsInvoking(std::string_view key) {
    return std::ranges::any_of(InvokeList, [&](auto& call) { return !call.end && call.key == key; });
}

void RemoveInvoke(std::string_view key) {
    for (DInvoke& call : InvokeList)
        if (!call.end && call.key == key) call.end = true;
}

void Reset() { InvokeList.clear(); }
}  // namespace Tavo::Mechanism::DInvokeManager

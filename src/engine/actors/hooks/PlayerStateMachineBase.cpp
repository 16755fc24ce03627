#include "engine/actors/hooks/PlayerStateMachineBase.h"

#include <map>

namespace Tavo::Mechanism {
namespace {
auto& HookMakers() {
    static std::map<std::string_view, std::shared_ptr<PlayerStateMachineBase> (*)()> makers;
    return makers;
}
}  // namespace

bool PlayerStateMachineBase::Register(std::string_view name, std::shared_ptr<PlayerStateMachineBase> (*make)()) {
    return HookMakers().emplace(name, make).second;
}

std::shared_ptr<const PlayerStateMachineBase> PlayerStateMachineBase::Make(std::string_view name,
                                                                           HookSettings& settings) {
    auto maker = HookMakers().find(name);
    if (maker == HookMakers().end()) return {};
    auto hook = maker->second();
    hook->Read(settings);
    return hook;
}
}  // namespace Tavo::Mechanism

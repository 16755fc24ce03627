/*
 * Keeps the makers of hooks by name and answers what hooks ask about the play. HOOK registers each
 * maker during static initialisation; Make then builds a new hook and has it read its settings
 * before handing it out as const.
 */
#include "engine/actors/hooks/PlayerStateMachineBase.h"

#include <map>

#include "engine/ball/BallManager.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/fielders/DPlayer.h"
#include "runtime/base/Clock.h"

namespace Tavo::Mechanism {
namespace {
// A static inside the function exists from its first use, which matters because HOOK calls
// Register from other files' initialisers, whose order isn't fixed.
auto& HookMakers() {
    static std::map<std::string_view, std::shared_ptr<PlayerStateMachineBase> (*)()> makers;
    return makers;
}
}  // namespace

void HookCall::RememberPlay() const {
    if (dPlayer()) memory.playKey = dPlayer()->playKey;
}

bool HookCall::IsSamePlayAtEase() const {
    return dPlayer() && dPlayer()->playKey == memory.playKey &&
           Clock::TimeScale() <= DDefine::Too_Fast_Timescale_Standard;
}

bool HookCall::HoldsBall() const { return Instance::BALL_MANAGER().catchPlayerTransform == model.gameObject; }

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

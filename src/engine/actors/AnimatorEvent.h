#pragma once
#include <array>
#include <functional>
#include <vector>

#include "runtime/base/Enum.h"

namespace Tavo::Mechanism {
// The moments at which a body's motion starts something in the play.
class AnimatorEvent {
public:
    NESTED_ENUM(Type, ThrowStart, Throw, ThrowEnd, CatcherCatchReady, CatcherReturn, CatcherReturn1B, CatcherReturn3B,
                StealBase, Hit, RunToFirstBase, AttachBall2Hand, Max)

    void Register(Type type, std::function<void()> handler);
    void Remove(Type type);
    void Remove() { events = {}; }
    void OnEvent(Type type) const;

private:
    std::array<std::vector<std::function<void()>>, size_t(Type::Max)> events;
};
}  // namespace Tavo::Mechanism

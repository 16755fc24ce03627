/*
 * Keeps a list of handlers for each kind of event and calls them in the order they were
 * registered. An event without handlers is logged as an error, except for one kind.
 */
#include "engine/actors/AnimatorEvent.h"

#include "runtime/base/Format.h"
#include "runtime/base/Log.h"

namespace Tavo::Mechanism {
namespace {
bool IsAnimatorEvent(AnimatorEvent::Type type) {
    return type >= AnimatorEvent::Type{} && type < AnimatorEvent::Type::Max;
}

void LogEventFailure(std::string_view text, AnimatorEvent::Type type) {
    Log::Error("[Ani.Event] " + Format(text, IsAnimatorEvent(type) ? NameOf(type) : ToText(+type)));
}
}  // namespace

void AnimatorEvent::Register(Type type, std::function<void()> handler) {
    if (!IsAnimatorEvent(type)) return LogEventFailure("({0}) event register failed!", type);
    events[+type].push_back(std::move(handler));
}

void AnimatorEvent::Remove(Type type) {
    if (IsAnimatorEvent(type)) events[+type].clear();
}

void AnimatorEvent::OnEvent(Type type) const {
    if (IsAnimatorEvent(type) && !events[+type].empty()) {
        // The list itself is walked, so a handler must not register or remove handlers of the
        // event that called it.
        for (auto& handler : events[+type]) handler();
    } else if (type != Type::StealBase) {  // nobody needs to hear of that one
        LogEventFailure("({0}) event action failed!", type);
    }
}
}  // namespace Tavo::Mechanism

/*
 * Keeps a function together with its owner's life and looks at that life at each call, so a call
 * after the owner's end does nothing.
 */
#pragma once
#include <type_traits>
#include <utility>

#include "runtime/object/Life.h"

// A callback that dies with its owner: Bind(this, [this] { … }) or Bind(this, &Screen::OnAnswer).
template <class F>
struct Bound {
    Life owner;
    F fn;

    template <class... Args>
    void operator()(Args&&... args) const {
        if (owner.alive()) fn(std::forward<Args>(args)...);
    }
};

template <class Owner, class F>
auto Bind(Owner* owner, F fn) {
    // A member pointer needs an object, so the owner's plain pointer goes along; it is used only
    // after Bound has found the owner alive.
    if constexpr (std::is_member_function_pointer_v<F>) {
        auto call = [owner, fn](auto&&... args) { (owner->*fn)(std::forward<decltype(args)>(args)...); };
        return Bound<decltype(call)>{owner->life(), call};
    } else {
        return Bound<F>{owner->life(), std::move(fn)};
    }
}

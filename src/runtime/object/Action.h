#pragma once
#include <functional>
#include <memory>

// A callback field. Calling an empty one does nothing, and a callback may clear or replace its own field while it runs.
template <class... Args>
class Action {
public:
    Action() = default;
    Action(std::nullptr_t) {}
    template <class F>
    requires(std::is_invocable_v<F&, Args...> && !std::is_same_v<std::decay_t<F>, Action>) Action(F fn)
        : fn(std::make_shared<std::function<void(Args...)>>(std::move(fn))) {}

    explicit operator bool() const { return bool(fn); }
    void operator()(Args... args) const {
        if (auto running = fn) (*running)(args...);
    }
    // Empties the field and gives what it held: an answer runs its callback once.
    Action Take() { return std::exchange(*this, {}); }

private:
    std::shared_ptr<std::function<void(Args...)>> fn;
};

#pragma once
#include <coroutine>
#include <functional>
#include <memory>
#include <utility>

#include "runtime/object/Life.h"

class Component;

// A function that takes its time: Routine Blink() { Hide(); co_await Seconds(0.5f); Show(); }
// Start it with component.StartRoutine(Blink()). Pass parameters by value, and never use a lambda with captures:
// they are gone at the first wait.
class Routine {
public:
    struct promise_type;
    using Handle = std::coroutine_handle<promise_type>;

    struct promise_type {
        std::function<bool()> ready;  // what it waits for; none: the next frame
        std::exception_ptr error;

        Routine get_return_object() { return Routine(Handle::from_promise(*this)); }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { error = std::current_exception(); }
    };

    Routine() = default;
    Routine(Routine&& other) noexcept : handle(std::exchange(other.handle, {})) {}
    Routine& operator=(Routine&& other) noexcept {
        std::swap(handle, other.handle);
        return *this;
    }
    ~Routine() {
        if (handle) handle.destroy();
    }

private:
    explicit Routine(Handle handle) : handle(handle) {}
    friend class Routines;
    Handle handle;
};

struct WaitBase {
    bool await_ready() const noexcept { return false; }
    void await_resume() const noexcept {}
};
struct NextFrame : WaitBase {
    void await_suspend(Routine::Handle handle) const { handle.promise().ready = nullptr; }
};
// Goes on in the first frame in which the condition holds.
struct Until : WaitBase {
    std::function<bool()> condition;
    explicit Until(std::function<bool()> condition) : condition(std::move(condition)) {}
    void await_suspend(Routine::Handle handle) { handle.promise().ready = std::move(condition); }
};
struct Seconds : Until {
    explicit Seconds(float seconds);  // of game time
};
struct RealSeconds : Until {
    explicit RealSeconds(float seconds);  // whatever the time scale
};

// A routine that runs, to stop it or to ask whether it still does.
class RoutineHandle {
public:
    bool isRunning() const;
    void Stop();

private:
    friend class Routines;
    std::weak_ptr<struct RunningRoutine> routine;
};

// The runtime's list of them.
class Routines {
public:
    static RoutineHandle Start(Component& owner, Routine routine);
    static void StopAllOf(Life owner);
    static void RunFrame();
};

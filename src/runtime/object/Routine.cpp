#include "runtime/object/Routine.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Component.h"
#include "runtime/object/Guard.h"

struct RunningRoutine {
    Routine::Handle handle;
    Life owner;
    std::string ownerName;
    bool stopped = false, running = false;

    ~RunningRoutine() { handle.destroy(); }
};

namespace {
std::vector<std::shared_ptr<RunningRoutine>> routines;

void Resume(RunningRoutine& routine) {
    routine.running = true;
    routine.handle.resume();
    routine.running = false;
    if (!routine.handle.done()) return;
    routine.stopped = true;
    if (auto error = routine.handle.promise().error)
        Guarded(routine.ownerName, "a routine", [&] { std::rethrow_exception(error); });
}
}  // namespace

Seconds::Seconds(float seconds) : Until([end = Clock::GameTime() + seconds] { return Clock::GameTime() >= end; }) {}
RealSeconds::RealSeconds(float seconds)
    : Until([end = Clock::UnscaledTime() + seconds] { return Clock::UnscaledTime() >= end; }) {}

bool RoutineHandle::isRunning() const {
    auto running = routine.lock();
    return running && !running->stopped;
}

void RoutineHandle::Stop() {
    if (auto running = routine.lock()) running->stopped = true;
}

RoutineHandle Routines::Start(Component& owner, Routine routine) {
    RoutineHandle result;
    if (!routine.handle) return result;
    auto running = std::make_shared<RunningRoutine>();
    running->handle = std::exchange(routine.handle, {});
    running->owner = owner.life();
    running->ownerName = owner.type().name;
    routines.push_back(running);
    result.routine = running;
    Resume(*running);
    return result;
}

void Routines::StopAllOf(Life owner) {
    for (auto& routine : routines)
        if (routine->owner == owner) routine->stopped = true;
}

void Routines::RunFrame() {
    // Routines may start others: those have had their first part already.
    for (size_t i = 0, count = routines.size(); i < count; ++i) {
        auto routine = routines[i];
        if (routine->stopped || !routine->owner.alive()) continue;
        auto& ready = routine->handle.promise().ready;
        bool goesOn = true;
        Guarded(routine->ownerName, "a routine's condition", [&] { goesOn = !ready || ready(); });
        if (goesOn) {
            ready = nullptr;
            Resume(*routine);
        }
    }
    std::erase_if(routines, [](auto& routine) { return routine->stopped || !routine->owner.alive(); });
}

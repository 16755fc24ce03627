#include "runtime/object/DelayedCalls.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Guard.h"

namespace {
struct Delayed {
    double due;
    Ref<Component> owner;
    DelayedCalls::Key key;
    std::function<void()> call;
};
std::vector<Delayed> waiting;  // by time

bool Matches(const Delayed& delayed, const Component& owner, const DelayedCalls::Key* key) {
    return delayed.owner == &owner && (!key || delayed.key == *key);
}
}  // namespace

void DelayedCalls::Add(Component& owner, const Key& key, float seconds, std::function<void()> call) {
    double due = Clock::GameTime() + std::max(seconds, 0.0f);
    auto place = std::upper_bound(waiting.begin(), waiting.end(), due,
                                  [](double time, const Delayed& delayed) { return time < delayed.due; });
    waiting.insert(place, {due, &owner, key, std::move(call)});
}

void DelayedCalls::Cancel(const Component& owner, const Key* key) {
    std::erase_if(waiting, [&](const Delayed& delayed) { return Matches(delayed, owner, key); });
}

bool DelayedCalls::Has(const Component& owner, const Key& key) {
    return std::any_of(waiting.begin(), waiting.end(), [&](auto& delayed) { return Matches(delayed, owner, &key); });
}

void DelayedCalls::RunDue() {
    double now = Clock::GameTime();
    // A call that asks for another with no delay gets it in the next frame.
    auto end = std::find_if(waiting.begin(), waiting.end(), [now](auto& delayed) { return delayed.due > now; });
    if (end == waiting.begin()) return;
    std::vector<Delayed> due(std::make_move_iterator(waiting.begin()), std::make_move_iterator(end));
    waiting.erase(waiting.begin(), end);
    for (Delayed& delayed : due)
        if (delayed.owner) Guarded(delayed.owner->type().name, "a delayed call", delayed.call);
}

#include "foundation/timers/EventCache.h"

#include "runtime/object/Bind.h"

void EventCache::Add(std::shared_ptr<IEvent> event) {
    if (event) cache.push_back(std::move(event));
}

void EventCache::Update() {
    if (current || cache.empty()) return;
    auto event = current = cache.front();
    cache.erase(cache.begin());
    if (!event->Active(Bind(this, &EventCache::OnFinish))) OnFinish(event.get());
}

// An event that was broken off may still report its end: that says nothing about the one that runs now.
void EventCache::OnFinish(IEvent* event) {
    if (current.get() == event) current = nullptr;
}

void EventCache::Break(bool isAll) {
    if (isAll) Clear();
    if (auto running = std::exchange(current, nullptr)) running->Break();
}

#pragma once
#include <memory>
#include <vector>

#include "runtime/object/Action.h"
#include "runtime/object/Life.h"

class IEvent;
using dgEventFinish = Action<IEvent*>;

// Something that takes its time: an effect, a series of boxes.
class IEvent {
public:
    virtual ~IEvent() = default;
    // Starts it; it calls onFinish with itself when it is done. False where it can't start.
    virtual bool Active(dgEventFinish onFinish) = 0;
    virtual void Break() = 0;
};

// Events that run one after another.
class EventCache : public Lives {
public:
    explicit EventCache(int capacity = 0) { cache.reserve(size_t(capacity)); }

    void Add(std::shared_ptr<IEvent> event);
    void Update();  // each frame: starts the next one when none runs
    void Break(bool isAll);
    void Clear() { cache.clear(); }  // the running one goes on
    int count() const { return int(cache.size()); }

private:
    void OnFinish(IEvent* event);

    std::vector<std::shared_ptr<IEvent>> cache;
    std::shared_ptr<IEvent> current;
};

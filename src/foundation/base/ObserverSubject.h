#pragma once
#include <algorithm>
#include <memory>
#include <vector>

#include "foundation/Singleton.h"
#include "runtime/object/Action.h"

// A callback that waits for a subject's news. Who registers one keeps it to take it back.
class Observer {
public:
    explicit Observer(Action<> onAction) : onAction(std::move(onAction)) {}
    virtual ~Observer() = default;
    virtual void Update() { onAction(); }

    Action<> onAction;
};

// Something the whole game can watch: class SceneChangeSubject : public ObserverSubject<SceneChangeSubject> {};
template <class T>
class ObserverSubject : public Singleton<T> {
public:
    using Entry = std::shared_ptr<Observer>;
    virtual ~ObserverSubject() = default;

    int observerCount() const { return int(observers.size()); }
    Entry AddObserver(Action<> action) { return observers.emplace_back(std::make_shared<Observer>(std::move(action))); }
    virtual void RemoveObserver(const Entry& observer) {
        auto found = std::find(observers.begin(), observers.end(), observer);
        if (found != observers.end()) observers.erase(found);
    }
    virtual void ClearObservers() { observers.clear(); }

    // Oldest first. Those that join during the round hear the next one; those that leave hear nothing more.
    virtual void NotifyToObservers() {
        for (const Entry& observer : std::vector(observers))
            if (std::find(observers.begin(), observers.end(), observer) != observers.end()) observer->Update();
    }

protected:
    std::vector<Entry> observers;
};

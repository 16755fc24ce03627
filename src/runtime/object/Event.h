#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "runtime/object/Ref.h"

class Component;
struct Method;
struct Twins;

// What a template wired to an event: an operation of a component, with an argument where it takes one.
struct Wire {
    Ref<Component> owner;
    const Method* method = nullptr;
    std::shared_ptr<void> argument;  // none: the event's own value is passed on
};

// The part of an event that doesn't depend on its arguments.
class EventCore {
public:
    const std::vector<Wire>& wires() const { return wires_; }
    void AddWire(Wire wire) { wires_.push_back(std::move(wire)); }
    void CopyWires(const EventCore& from, const Twins& twins);

protected:
    void CallWires(const void* value) const;

private:
    std::vector<Wire> wires_;
};

// Tells listeners that something happened. An Event is a handle: copies share their listeners, a cloned object gets
// its own. Listeners wired in a template and those added by code are two lists; RemoveAll empties the second.
template <class... Args>
class Event {
    static_assert(sizeof...(Args) <= 1, "pass one record instead of several values");

public:
    using Listener = std::function<void(Args...)>;

    Event() : core(std::make_shared<Core>()) {}

    // Gives a number for Remove.
    int Add(Listener listener) const {
        core->entries.push_back({++core->lastId, std::make_shared<const Listener>(std::move(listener))});
        return core->lastId;
    }
    void Remove(int id) const {
        for (auto& entry : core->entries)
            if (entry.id == id) entry = {};
        core->Tidy();
    }
    void RemoveAll() const {
        for (auto& entry : core->entries) entry = {};
        core->Tidy();
    }
    size_t wired() const { return core->wires().size(); }
    size_t added() const { return core->entries.size(); }
    EventCore& Untyped() const { return *core; }

    void operator()(Args... args) const {
        auto running = core;  // a listener may destroy the event's owner
        running->Call(args...);
    }

private:
    struct Entry {
        int id = 0;
        std::shared_ptr<const Listener> listener;  // so that a call holds on to it without a copy
    };
    struct Core : EventCore {
        std::vector<Entry> entries;
        int lastId = 0, depth = 0;

        void Call(Args... args) {
            if constexpr (sizeof...(Args) == 0)
                CallWires(nullptr);
            else
                CallWires(static_cast<const void*>(std::addressof(args))...);
            struct Depth {
                Core& core;
                Depth(Core& core) : core(core) { ++core.depth; }
                ~Depth() { --core.depth, core.Tidy(); }
            } guard(*this);
            // Listeners may add and remove others: those added now wait for the next time.
            for (size_t i = 0, count = entries.size(); i < count; ++i) {
                if (!entries[i].id) continue;
                auto listener = entries[i].listener;
                (*listener)(args...);
            }
        }
        void Tidy() {
            if (!depth) std::erase_if(entries, [](const Entry& entry) { return !entry.id; });
        }
    };
    std::shared_ptr<Core> core;
};

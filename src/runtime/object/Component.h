#pragma once
#include "runtime/object/Action.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Fields.h"
#include "runtime/object/Life.h"
#include "runtime/object/Ref.h"
#include "runtime/object/Routine.h"

class SceneObject;

// What a scene object can do is in its components. The runtime makes one spare of each class to learn its fields, so a
// constructor only sets values: the rest belongs in OnCreated.
class Component : public Lives {
public:
    Component() = default;
    Component(const Component&) = delete;
    Component& operator=(const Component&) = delete;
    virtual ~Component() = default;

    SceneObject& object() const { return *object_; }
    const Type& type() const { return *type_; }

    bool Enabled() const { return enabled_; }
    void SetEnabled(bool enabled);
    // Enabled, and its object and all objects above it are active.
    bool isShown() const { return shown_; }

    // Runs a routine that dies when this component is hidden or destroyed. Its first part runs at once.
    RoutineHandle StartRoutine(Routine routine);
    void StopRoutines();

    // Calls a method after some seconds of game time, also while its object is inactive.
    template <class Owner>
    void CallLater(void (Owner::*method)(), float seconds) {
        AddDelayedCall(Key(method), seconds, [this, method] { (static_cast<Owner*>(this)->*method)(); });
    }
    template <class Owner>
    void CancelCall(void (Owner::*method)()) {
        CancelDelayedCall(Key(method));
    }
    void CancelCalls();
    template <class Owner>
    bool isCallPending(void (Owner::*method)()) const {
        return HasDelayedCall(Key(method));
    }

protected:
    virtual void OnCreated() {}  // once, when the object is active for the first time
    virtual void OnShown() {}    // each time it becomes active
    virtual void OnStarted() {}  // once, before its first step or frame
    virtual void OnStep() {}     // each 0.02 s of game time
    virtual void OnFrame() {}
    virtual void OnLateFrame() {}
    virtual void OnHidden() {}
    virtual void OnRemoved() {}

private:
    using MethodKey = std::array<char, 16>;
    template <class M>
    static MethodKey Key(M method) {
        MethodKey key{};
        static_assert(sizeof method <= sizeof key);
        std::memcpy(key.data(), &method, sizeof method);
        return key;
    }
    void AddDelayedCall(const MethodKey& key, float seconds, std::function<void()> call);
    void CancelDelayedCall(const MethodKey& key);
    bool HasDelayedCall(const MethodKey& key) const;

    friend class SceneObject;
    friend struct Reflect;
    friend struct TreeCloner;
    friend class CallList;
    friend class DelayedCalls;
    friend class Lifecycle;

    SceneObject* object_ = nullptr;
    const Type* type_ = nullptr;
    bool enabled_ = true, created_ = false, shown_ = false, started_ = false;
    uint32_t callPlace_[3] = {};  // one more than its place in the runtime's lists
};

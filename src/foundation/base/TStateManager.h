#pragma once
#include <map>
#include <memory>

#include "runtime/base/Error.h"

// One state of a flow that goes step by step.
class IState {
public:
    virtual ~IState() = default;
    virtual void Enter() {}
    virtual void Execute() {}  // once a frame, as a rule
    virtual void Exit() {}
};

// Keeps a flow in one of its states, each known by a member of an enum. A new machine counts as being in the member of
// value 0 without having entered it: flows that start there force the first change.
template <class T>
class TStateManager {
public:
    using State = std::shared_ptr<IState>;

    bool Initialize() { return true; }
    void Destroy() {
        if (State left = std::exchange(currentObject_, nullptr)) left->Exit();
        previousObject_ = nullptr;
        m_dicState.clear();
    }

    void Add(T value, State state) {
        if (!m_dicState.emplace(value, std::move(state)).second) throw Error("a state was added twice");
    }
    void Remove(T value) { m_dicState.erase(value); }
    State Find(T value) const {
        auto found = m_dicState.find(value);
        return found == m_dicState.end() ? nullptr : found->second;
    }
    bool IsState(T value) const { return currentState_ == value; }

    // Refused when it is the current state already, unless forced: then that state is left and entered again.
    bool ChangeState(T eState, bool forced = false) {
        if (!forced && IsState(eState)) return false;
        if (State left = currentObject_) left->Exit();
        previousState_ = currentState_;
        previousObject_ = currentObject_;
        currentState_ = eState;
        currentObject_ = Find(eState);
        if (State entered = currentObject_) entered->Enter();
        return true;
    }
    void Update() {
        if (State current = currentObject_) current->Execute();
    }

    T currentState() const { return currentState_; }
    T previousState() const { return previousState_; }
    const State& currentObject() const { return currentObject_; }
    const State& previousObject() const { return previousObject_; }

private:
    std::map<T, State> m_dicState;
    T currentState_{}, previousState_{};
    State currentObject_, previousObject_;
};

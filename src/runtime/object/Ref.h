#pragma once
#include <cstddef>
#include <type_traits>
#include <typeinfo>

#include "runtime/base/Error.h"
#include "runtime/object/Life.h"

// A reference to something that another owner may destroy: it reads as empty from that moment.
// A forward declaration of T is enough to hold one.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(U* object) : target(object), life(object ? object->life() : Life()) {}
    // For an interface: the life is that of the object which has it.
    Ref(T* part, Life life) : target(part), life(part ? life : Life()) {}
    template <class U>
    requires(!std::is_same_v<U, T> && std::is_convertible_v<U*, T*>) Ref(const Ref<U>& other)
        : target(other.get()), life(other.life_()) {}

    T* get() const { return life.alive() ? target : nullptr; }
    explicit operator bool() const { return life.alive(); }
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (!life.alive()) [[unlikely]]
            ThrowEmpty("reference", typeid(T).name());
        return *target;
    }
    bool operator==(const Ref& other) const { return get() == other.get(); }
    bool operator==(const T* other) const { return get() == other; }

    Life life_() const { return life; }

private:
    friend struct CloneAccess;
    T* target = nullptr;
    Life life;
};

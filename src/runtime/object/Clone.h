#pragma once
#include <memory>
#include <vector>

#include "runtime/object/Ref.h"

class SceneObject;

// Who became whom while a tree is cloned: references inside it follow to the copy, those that lead out stay.
struct Twins {
    Twins() = default;
    ~Twins();
    Twins(const Twins&) = delete;

    void Add(const void* from, void* to, Life fromLife, Life toLife);
    template <class T>
    void Follow(Ref<T>& ref) const;

private:
    struct Twin {
        const char* from;
        char* to;
        Life life;
        uint32_t slot;
    };
    const Twin* Find(Life life) const;
    std::vector<Twin> twins;
    friend struct CloneAccess;
};

struct CloneAccess {
    template <class T>
    static void Follow(const Twins& twins, Ref<T>& ref) {
        if (!ref) return;
        // A reference may point at any base of the object, so it moves by the same way as the object did.
        if (auto* twin = twins.Find(ref.life)) {
            auto way = reinterpret_cast<const char*>(ref.target) - twin->from;
            ref.target = reinterpret_cast<T*>(twin->to + way);
            ref.life = twin->life;
        }
    }
};

template <class T>
void Twins::Follow(Ref<T>& ref) const {
    CloneAccess::Follow(*this, ref);
}

// A deep copy, asleep and without a parent.
std::unique_ptr<SceneObject> CloneTree(const SceneObject& from);

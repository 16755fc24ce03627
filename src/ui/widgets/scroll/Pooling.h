/*
 * Keeps a list of items cloned from one reference object and uses them again. Initialize has to
 * come first, as it sets the reference, the parent and the start position. Collect then looks for
 * an item that isn't in use, or makes one if it may, places it and calls OnCollect; Release calls
 * OnRelease, which frees it. Items stay in the vector in either state, and the flag in
 * PoolingObject tells which is which.
 */
#pragma once
#include <optional>
#include <vector>

#include "runtime/object/SceneObject.h"
#include "runtime/object/Stage.h"
#include "ui/widgets/scroll/PoolingObject.h"

namespace pooling {
// Every item it ever made, switched on while somebody uses it. T is a PoolingObject.
template <class T>
class Pooling : public std::vector<Ref<T>> {
public:
    bool createMoreIfNeeded = true;
    Action<const Ref<T>&> OnObjectCreationCallBack;

    // Makes nothing ahead; the items come with the first calls of Collect.
    Pooling& Initialize(const Ref<SceneObject>& refObject, const Ref<SceneObject>& parent) {
        return Initialize(0, refObject, parent, false);
    }
    Pooling& Initialize(int amount, const Ref<SceneObject>& refObject, const Ref<SceneObject>& newParent,
                        bool startState, Vec3 position = {}) {
        referenceObject = refObject;
        mParent = newParent;
        mStartPos = position;
        this->clear();
        for (int i = 0; i < amount; ++i)
            if (auto item = CreateObject(mParent)) startState ? item->OnCollect() : item->OnRelease();
        return *this;
    }

    // The first one that is free, put there. None when all are used and no more are made.
    Ref<T> Collect(const Ref<SceneObject>& parent = {}, std::optional<Vec3> position = {}, bool localPosition = true) {
        // A parent given here counts for this use only; without one the item goes back to mParent.
        auto& place = parent ? parent : mParent;
        Ref<T> item = FindFree();
        if (!item && createMoreIfNeeded) item = CreateObject(place);
        if (!item) return {};
        SceneObject& object = item->object();
        object.SetParent(place.get());
        // Placed after SetParent, since a local position counts from the parent, and before
        // OnCollect, so that the item is switched on where it belongs.
        Vec3 at = position.value_or(mStartPos);
        localPosition ? object.SetPosition(at) : object.SetWorldPosition(at);
        item->OnCollect();
        return item;
    }
    void Release(const Ref<T>& item) {
        if (item) item->OnRelease();
    }
    std::vector<Ref<T>> GetAllWithState(bool active) const {
        std::vector<Ref<T>> found;
        for (auto& item : *this)
            if (item && item->isUsing() == active) found.push_back(item);
        return found;
    }

private:
    // Goes through them in the order they were made, so the oldest free one is used first.
    Ref<T> FindFree() const {
        for (auto& item : *this)
            if (item && !item->isUsing()) return item;
        return {};
    }
    // Gives an item not yet marked as used; the caller has to call OnCollect or OnRelease. The
    // callback runs before that, and before Collect sets the position.
    Ref<T> CreateObject(const Ref<SceneObject>& parent) {
        if (!referenceObject) return {};
        SceneObject& object = Stage::Clone(*referenceObject, parent.get());
        auto item = object.template Get<T>();
        if (!item) return {};
        // The size before the item is added serves as its number, so the first gets 0.
        object.name = item->objectName() + std::to_string(this->size());
        this->push_back(item);
        OnObjectCreationCallBack(item);
        return item;
    }

    Ref<SceneObject> mParent, referenceObject;
    Vec3 mStartPos{0};
};
}  // namespace pooling

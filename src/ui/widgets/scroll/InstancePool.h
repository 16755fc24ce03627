#pragma once
#include <deque>

#include "runtime/object/SceneObject.h"

// Copies of one template that are lent to lists and come back, so that a list is filled anew without making its rows
// again.
class InstancePool : public Component {
public:
    static Ref<InstancePool> MakeComponent(SceneObject& go, const Ref<SceneObject>& goTemplate, int initSize,
                                           int stepSize);
    void Setting(const Ref<SceneObject>& newTemplate, int newInitSize, int newStepSize);

    Ref<SceneObject> New();  // asleep; none without a template
    Ref<SceneObject> AddChild(const Ref<SceneObject>& parent);
    template <class T>
    Ref<T> AddChild(const Ref<SceneObject>& parent) {
        auto child = AddChild(parent);
        return child ? child->Get<T>() : Ref<T>();
    }
    // Takes it off its parent. One that isn't the pool's is put away and never lent.
    void Delete(const Ref<SceneObject>& go);
    bool Remove(const Ref<SceneObject>& parent);  // all children of it; false when there are none

protected:
    void OnCreated() override;

private:
    void Fill(int count);
    void Push(SceneObject& go);

    Ref<SceneObject> goRoot, goTemplate;
    std::deque<Ref<SceneObject>> goList;  // free, the one that came back first in front
    std::vector<Ref<SceneObject>> made;
    int initSize = 16, stepSize = 8;

    FIELDS(Component, goTemplate, initSize, stepSize)
};

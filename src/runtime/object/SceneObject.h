#pragma once
#include <memory>
#include <string>
#include <vector>

#include "runtime/base/Math.h"
#include "runtime/object/Fields.h"
#include "runtime/object/Life.h"
#include "runtime/object/Ref.h"

class Component;
class LayoutRect;

// A node of the scene tree: a name, a place, its own active flag and components. Its parent owns it.
class SceneObject : public Lives {
public:
    explicit SceneObject(std::string name = {}) : name(std::move(name)) {}
    SceneObject(const SceneObject&) = delete;
    ~SceneObject();

    std::string name;
    int layer = 0;
    void SetLayerOfAll(int layer);  // its whole tree

    // Components
    Component& Add(const Type& type);
    template <class T>
    Ref<T> Add() {
        return static_cast<T*>(&Add(T::StaticType()));
    }
    // The first component of that class, of one derived from it, or with that interface.
    template <class T>
    Ref<T> Get() const {
        Ref<T> found;
        SearchHere(Take<T>, &found);
        return found;
    }
    template <class T>
    Ref<T> GetOrAdd() {
        auto found = Get<T>();
        return found ? found : Add<T>();
    }
    // In this object and below, in tree order; hidden ones too.
    template <class T>
    std::vector<Ref<T>> GetAllBelow() const {
        std::vector<Ref<T>> all;
        SearchBelow(TakeAll<T>, &all);
        return all;
    }
    template <class T>
    Ref<T> GetBelow() const {
        Ref<T> found;
        SearchBelow(Take<T>, &found);
        return found;
    }
    // In this object, else in the nearest one above.
    template <class T>
    Ref<T> GetAbove() const {
        for (const SceneObject* at = this; at; at = at->parent_)
            if (auto found = at->Get<T>()) return found;
        return {};
    }
    const std::vector<std::unique_ptr<Component>>& components() const { return components_; }

    // The tree
    SceneObject* parent() const { return parent_; }
    size_t childCount() const { return children_.size(); }
    SceneObject& child(size_t index) const { return *children_[index]; }
    const std::vector<std::unique_ptr<SceneObject>>& children() const { return children_; }
    // By name, or by a path of names: "Viewport/Content". The nearest level first.
    Ref<SceneObject> Find(std::string_view path) const;
    Ref<SceneObject> FindBelow(std::string_view name) const;  // anywhere below, depth first
    void SetParent(SceneObject* parent, bool keepWorldPlace = false);
    size_t SiblingIndex() const;
    void SetSiblingIndex(size_t index);
    void SetFirst() { SetSiblingIndex(0); }
    void SetLast() { SetSiblingIndex(~size_t(0)); }
    std::string Path() const;

    bool Active() const { return active_; }
    void SetActive(bool active);
    bool isShown() const { return awake_; }  // it and all above are active, in a running scene

    // Its place in its parent's space. On the interface LayoutRect decides the position.
    Vec3 Position() const { return position_; }
    Quat Rotation() const { return rotation_; }
    Vec3 Scale() const { return scale_; }
    void SetPosition(Vec3 position);
    void SetRotation(Quat rotation);
    void SetScale(Vec3 scale);
    const Mat4& ToWorld() const;
    Vec3 WorldPosition() const;
    void SetWorldPosition(Vec3 position);
    Quat WorldRotation() const;
    void SetWorldRotation(Quat rotation);
    void LookAt(Vec3 place);  // ahead, and upright

    LayoutRect* rect() const { return rect_; }  // none for what isn't on the interface

private:
    template <class T>
    static Ref<T> As(Component& component);
    // A search goes on until it has taken all that it wants; only this part of it is compiled for each class.
    using Taker = bool (*)(Component& component, void* found);
    template <class T>
    static bool Take(Component& component, void* found) {
        return bool(*static_cast<Ref<T>*>(found) = As<T>(component));
    }
    template <class T>
    static bool TakeAll(Component& component, void* all) {
        if (auto found = As<T>(component)) static_cast<std::vector<Ref<T>>*>(all)->push_back(found);
        return false;
    }
    bool SearchHere(Taker take, void* found) const;
    bool SearchBelow(Taker take, void* found) const;

    Component& AddSleeping(const Type& type);
    SceneObject& Adopt(std::unique_ptr<SceneObject> child);
    std::unique_ptr<SceneObject> Release();
    void CopyOwn(const SceneObject& from);
    void MovedBelow();

    friend class Lifecycle;
    friend class Stage;
    friend class LayoutRect;
    friend struct TreeCloner;
    friend class TemplateReader;

    SceneObject* parent_ = nullptr;
    std::vector<std::unique_ptr<SceneObject>> children_;
    std::vector<std::unique_ptr<Component>> components_;
    LayoutRect* rect_ = nullptr;
    bool active_ = true, awake_ = false;
    mutable bool moved_ = true;
    Vec3 position_{0}, scale_{1};
    Quat rotation_{1, 0, 0, 0};
    mutable Mat4 toWorld_{1};
};

#include "runtime/object/Component.h"

template <class T>
Ref<T> SceneObject::As(Component& component) {
    if constexpr (std::is_same_v<T, Component>)
        return &component;
    else if constexpr (std::is_base_of_v<Component, T>)
        return component.type().Is(T::StaticType()) ? static_cast<T*>(&component) : nullptr;
    else
        return {dynamic_cast<T*>(&component), component.life()};
}

// Ends an object, or the object of a component, with all below: OnHidden and OnRemoved run at once, with every
// reference whole; then the tree reads as empty. The memory waits for the end of the frame.
void DestroyObject(SceneObject* object);
inline void DestroyObject(const Ref<SceneObject>& object) { DestroyObject(object.get()); }
template <class T>
requires std::is_base_of_v<Component, T>
void DestroyObject(const Ref<T>& component) {
    if (component) DestroyObject(&component->object());
}

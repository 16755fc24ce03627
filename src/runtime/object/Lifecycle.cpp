#include "runtime/object/Lifecycle.h"

#include "runtime/object/CallList.h"
#include "runtime/object/Guard.h"
#include "runtime/object/SceneObject.h"
#include "runtime/ui/LayoutRect.h"

namespace {
std::vector<Ref<Component>> toStart;
std::vector<std::unique_ptr<SceneObject>> removed;
}  // namespace

void Lifecycle::WakeComponent(Component& component) {
    Ref<Component> ref = &component;
    if (!component.created_) {
        component.created_ = true;
        Guarded(component.type().name, "OnCreated", [&] { component.OnCreated(); });
        if (!ref) return;
    }
    if (!component.enabled_ || component.shown_ || !component.object_->awake_) return;
    component.shown_ = true;
    CallList::Add(component);
    if (!component.started_) toStart.push_back(ref);
    Guarded(component.type().name, "OnShown", [&] { component.OnShown(); });
}

void Lifecycle::SleepComponent(Component& component) {
    if (!component.shown_) return;
    component.shown_ = false;
    CallList::Remove(component);
    Ref<Component> ref = &component;
    Guarded(component.type().name, "OnHidden", [&] { component.OnHidden(); });
    if (ref) component.StopRoutines();
}

void Lifecycle::Wake(SceneObject& object) {
    if (object.awake_ || !object.active_) return;
    Ref<SceneObject> ref = &object;
    object.awake_ = true;
    if (object.rect_) object.rect_->VisibilityChanged();
    // Any of these calls may add, hide or destroy what we walk over.
    for (size_t i = 0; ref && object.awake_ && i < object.components_.size(); ++i)
        WakeComponent(*object.components_[i]);
    for (size_t i = 0; ref && object.awake_ && i < object.children_.size(); ++i) Wake(*object.children_[i]);
}

void Lifecycle::Sleep(SceneObject& object) {
    if (!object.awake_) return;
    Ref<SceneObject> ref = &object;
    object.awake_ = false;
    if (object.rect_) object.rect_->VisibilityChanged();
    for (size_t i = 0; ref && !object.awake_ && i < object.components_.size(); ++i)
        SleepComponent(*object.components_[i]);
    for (size_t i = 0; ref && !object.awake_ && i < object.children_.size(); ++i) Sleep(*object.children_[i]);
}

void Lifecycle::RunStarts() {
    for (size_t i = 0; i < toStart.size(); ++i) {
        Ref<Component> component = toStart[i];
        if (!component || component->started_ || !component->shown_) continue;
        component->started_ = true;
        Guarded(component->type().name, "OnStarted", [&] { component->OnStarted(); });
    }
    toStart.clear();
}

void Lifecycle::RemoveCalls(SceneObject& object) {
    for (size_t i = 0; i < object.components_.size(); ++i) {
        Component& component = *object.components_[i];
        if (component.created_) Guarded(component.type().name, "OnRemoved", [&] { component.OnRemoved(); });
        component.created_ = false;
    }
    for (size_t i = 0; i < object.children_.size(); ++i) RemoveCalls(*object.children_[i]);
}

void Lifecycle::EndLives(SceneObject& object) {
    for (auto& component : object.components_) component->EndLife();
    for (auto& child : object.children_) EndLives(*child);
    object.EndLife();
}

void Lifecycle::Remove(SceneObject& object) {
    if (!object.life().alive()) return;
    Ref<SceneObject> ref = &object;
    Sleep(object);
    if (ref) RemoveCalls(object);
    if (!ref) return;  // one of its calls destroyed it already
    auto owned = object.Release();
    EndLives(object);
    if (owned) removed.push_back(std::move(owned));
}

void Lifecycle::FreeRemoved() {
    auto dead = std::move(removed);
    removed.clear();
}

#include "runtime/object/SceneObject.h"

#include <glm/gtc/matrix_transform.hpp>
#include <glm/gtx/quaternion.hpp>

#include "runtime/draw/RenderScene.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/ui/LayoutRect.h"

SceneObject::~SceneObject() = default;

void SceneObject::SetLayerOfAll(int newLayer) {
    layer = newLayer;
    for (auto& child : children_) child->SetLayerOfAll(newLayer);
}

Component& SceneObject::AddSleeping(const Type& type) {
    auto& component = components_.emplace_back(type.create());
    component->object_ = this;
    component->type_ = &type;
    if (&type == &LayoutRect::StaticType()) rect_ = static_cast<LayoutRect*>(component.get());
    return *component;
}

Component& SceneObject::Add(const Type& type) {
    Component& component = AddSleeping(type);
    if (awake_) Lifecycle::WakeComponent(component);
    return component;
}

bool SceneObject::SearchHere(Taker take, void* found) const {
    for (size_t i = 0; i < components_.size(); ++i)
        if (take(*components_[i], found)) return true;
    return false;
}

bool SceneObject::SearchBelow(Taker take, void* found) const {
    if (SearchHere(take, found)) return true;
    for (size_t i = 0; i < children_.size(); ++i)
        if (children_[i]->SearchBelow(take, found)) return true;
    return false;
}

Ref<SceneObject> SceneObject::Find(std::string_view path) const {
    size_t slash = path.find('/');
    std::string_view first = path.substr(0, slash);
    for (auto& child : children_)
        if (child->name == first)
            return slash == path.npos ? Ref<SceneObject>(child.get()) : child->Find(path.substr(slash + 1));
    return {};
}

Ref<SceneObject> SceneObject::FindBelow(std::string_view wanted) const {
    for (auto& child : children_) {
        if (child->name == wanted) return child.get();
        if (auto found = child->FindBelow(wanted)) return found;
    }
    return {};
}

SceneObject& SceneObject::Adopt(std::unique_ptr<SceneObject> child) {
    child->parent_ = this;
    if (rect_) rect_->ChildrenChanged();
    return *children_.emplace_back(std::move(child));
}

std::unique_ptr<SceneObject> SceneObject::Release() {
    if (!parent_) return nullptr;
    auto& siblings = parent_->children_;
    auto place = std::find_if(siblings.begin(), siblings.end(), [this](auto& child) { return child.get() == this; });
    auto owned = std::move(*place);
    siblings.erase(place);
    if (parent_->rect_) parent_->rect_->ChildrenChanged();
    parent_ = nullptr;
    return owned;
}

void SceneObject::SetParent(SceneObject* parent, bool keepWorldPlace) {
    if (!parent || parent == parent_) return;
    for (SceneObject* at = parent; at; at = at->parent_)
        if (at == this) throw Error("'" + name + "' can't be put below itself");
    Vec3 place = keepWorldPlace ? WorldPosition() : Vec3(0);
    auto owned = Release();
    if (!owned) throw Error("'" + name + "' is a root and can't move");
    parent->Adopt(std::move(owned));
    MovedBelow();
    if (keepWorldPlace) SetWorldPosition(place);
    if (parent->awake_)
        Lifecycle::Wake(*this);
    else
        Lifecycle::Sleep(*this);
}

size_t SceneObject::SiblingIndex() const {
    if (!parent_) return 0;
    auto& siblings = parent_->children_;
    return size_t(std::find_if(siblings.begin(), siblings.end(), [this](auto& child) { return child.get() == this; }) -
                  siblings.begin());
}

void SceneObject::SetSiblingIndex(size_t index) {
    if (!parent_) return;
    auto& siblings = parent_->children_;
    auto from = siblings.begin() + SiblingIndex();
    auto to = siblings.begin() + std::min(index, siblings.size() - 1);
    if (from == to) return;
    if (from < to)
        std::rotate(from, from + 1, to + 1);
    else
        std::rotate(to, from, from + 1);
    if (parent_->rect_) parent_->rect_->ChildrenChanged();
}

std::string SceneObject::Path() const {
    return parent_ && !parent_->name.empty() ? parent_->Path() + "/" + name : name;
}

void SceneObject::SetActive(bool active) {
    if (active_ == active) return;
    active_ = active;
    if (!parent_ || !parent_->awake_) return;
    if (active)
        Lifecycle::Wake(*this);
    else
        Lifecycle::Sleep(*this);
}

void SceneObject::CopyOwn(const SceneObject& from) {
    layer = from.layer;
    active_ = from.active_;
    position_ = from.position_;
    rotation_ = from.rotation_;
    scale_ = from.scale_;
}

void SceneObject::MovedBelow() {
    if (rect_) rect_->Moved();
    if (moved_) return;  // then all below are marked already
    moved_ = true;
    for (auto& child : children_) child->MovedBelow();
}

void SceneObject::SetPosition(Vec3 position) {
    if (position_ == position) return;
    position_ = position;
    MovedBelow();
}

void SceneObject::SetRotation(Quat rotation) {
    if (rotation_ == rotation) return;
    rotation_ = rotation;
    MovedBelow();
}

void SceneObject::SetScale(Vec3 scale) {
    if (scale_ == scale) return;
    scale_ = scale;
    MovedBelow();
}

const Mat4& SceneObject::ToWorld() const {
    if (moved_) {
        moved_ = false;
        Mat4 own = glm::translate(Mat4(1), position_) * glm::mat4_cast(rotation_) * glm::scale(Mat4(1), scale_);
        toWorld_ = parent_ ? parent_->ToWorld() * own : own;
    }
    return toWorld_;
}

Vec3 SceneObject::WorldPosition() const { return rect_ ? rect_->WorldPosition() : Vec3(ToWorld()[3]); }

void SceneObject::SetWorldPosition(Vec3 position) {
    if (rect_) return rect_->SetWorldPosition(position);
    SetPosition(parent_ ? Vec3(glm::inverse(parent_->ToWorld()) * Vec4(position, 1)) : position);
}

Quat SceneObject::WorldRotation() const { return parent_ ? parent_->WorldRotation() * rotation_ : rotation_; }

void SceneObject::SetWorldRotation(Quat rotation) {
    SetRotation(parent_ ? glm::inverse(parent_->WorldRotation()) * rotation : rotation);
}

void SceneObject::LookAt(Vec3 place) {
    Vec3 way = place - WorldPosition();
    if (glm::length(way) > 0) SetWorldRotation(View::Towards(way));
}

void DestroyObject(SceneObject* object) {
    if (object) Lifecycle::Remove(*object);
}

/*
 * Lends clones of a template and takes them back. Fill clones them under a switched-off root and
 * notes each in made, which tells what belongs to the pool, and in goList, which holds the free
 * ones. New takes from the front of goList and makes stepSize more when it is empty; Delete puts
 * the object back under the root and at the end of goList.
 */
#include "ui/widgets/scroll/InstancePool.h"

#include <algorithm>

#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(InstancePool)

Ref<InstancePool> InstancePool::MakeComponent(SceneObject& go, const Ref<SceneObject>& goTemplate, int initSize,
                                              int stepSize) {
    auto pool = go.Add<InstancePool>();
    // Without a template Fill makes nothing, so a pool added by code gets its first copies here.
    pool->Setting(goTemplate, initSize, stepSize);
    return pool;
}

void InstancePool::OnCreated() {
    if (made.empty()) Fill(initSize);
}

void InstancePool::Setting(const Ref<SceneObject>& newTemplate, int newInitSize, int newStepSize) {
    goTemplate = newTemplate;
    initSize = newInitSize;
    stepSize = newStepSize;
    if (goList.empty()) Fill(initSize);
}

void InstancePool::Fill(int count) {
    if (!goTemplate) return;
    if (!goRoot) {
        goRoot = &Stage::Create("_GoPool_", &object());
        goRoot->SetActive(false);
        goRoot->Add<LayoutRect>();
    }
    for (int i = 0; i < count; ++i) {
        SceneObject& go = Stage::Clone(*goTemplate, goRoot.get());
        made.push_back(&go);
        Push(go);
    }
}

void InstancePool::Push(SceneObject& go) {
    go.SetActive(false);
    go.SetParent(goRoot.get());
    go.SetLayerOfAll(object().layer);
    goList.push_back(&go);
}

Ref<SceneObject> InstancePool::New() {
    while (!goList.empty() && !goList.front()) goList.pop_front();
    if (goList.empty()) Fill(stepSize);
    if (goList.empty()) return {};
    auto go = goList.front();
    goList.pop_front();
    return go;
}

Ref<SceneObject> InstancePool::AddChild(const Ref<SceneObject>& parent) {
    auto go = New();
    if (!go) return {};
    if (parent) {
        go->SetParent(parent.get());
        go->SetLayerOfAll(parent->layer);
    }
    go->SetActive(true);
    return go;
}

void InstancePool::Delete(const Ref<SceneObject>& go) {
    // One that is free already is left alone, or it would be in goList twice and be lent to two
    // users.
    if (!go || !goRoot || std::ranges::find(goList, go) != goList.end()) return;
    Push(*go);
    // Push has just put it at the back, so this takes out a foreign object and no other.
    if (std::ranges::find(made, go) == made.end()) goList.pop_back();
}

bool InstancePool::Remove(const Ref<SceneObject>& parent) {
    if (!parent || !parent->childCount()) return false;
    std::vector<Ref<SceneObject>> children;
    // Delete moves each child to another parent, which changes the list of children, so a copy is
    // walked.
    for (auto& child : parent->children()) children.push_back(child.get());
    for (auto& child : children) Delete(child);
    return true;
}

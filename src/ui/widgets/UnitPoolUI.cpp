/*
 * Adds, finds and removes pooled copies of a template, with goList keeping the order in which they
 * came.
 */
#include "ui/widgets/UnitPoolUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(UnitPoolUI)

Ref<SceneObject> UnitPoolUI::AddItem() {
    // Made with the first item, so itemTemplate must be set by then.
    if (!goPool) goPool = InstancePool::MakeComponent(object(), itemTemplate, 4, 4);
    auto item = goPool->AddChild(content ? &content->object() : nullptr);
    if (item) goList.push_back(item);
    return item;
}

Ref<SceneObject> UnitPoolUI::FindItem(int index) const {
    return index >= 0 && index < Count() ? goList[size_t(index)] : Ref<SceneObject>();
}

void UnitPoolUI::RemoveItem(int index) {
    auto item = FindItem(index);
    if (!item) return;
    // An item was found, so AddItem has already made goPool.
    goPool->Delete(item);
    goList.erase(goList.begin() + index);
}

void UnitPoolUI::ClearItem() {
    if (goPool && content) goPool->Remove(&content->object());
    goList.clear();
}

/*
 * Hands out pooled copies of one template and finds them again by index; the typed forms call the
 * untyped ones and then look up a component on the item.
 */
#pragma once
#include "ui/UIBase.h"
#include "ui/widgets/scroll/InstancePool.h"

// Copies of one template in a place that doesn't scroll, counted as they were added.
class UnitPoolUI : public UIBase {
public:
    Ref<LayoutRect> content;

    int Count() const { return int(goList.size()); }
    Ref<SceneObject> AddItem();
    template <class T>
    Ref<T> AddItem() {
        auto item = AddItem();
        return item ? item->Get<T>() : Ref<T>();
    }
    // Empty when out of range. After RemoveItem(0), the former item 1 answers to 0.
    Ref<SceneObject> FindItem(int index) const;
    template <class T>
    Ref<T> FindItem(int index) const {
        auto item = FindItem(index);
        return item ? item->Get<T>() : Ref<T>();
    }
    void RemoveItem(int index);
    void ClearItem();

private:
    Ref<SceneObject> itemTemplate;
    Ref<InstancePool> goPool;
    std::vector<Ref<SceneObject>> goList;

    FIELDS(UIBase, content, itemTemplate)
};

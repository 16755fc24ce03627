#pragma once
#include "foundation/resources/UIResc.h"
#include "ui/widgets/scroll/InstancePool.h"

// Small signs of one template that any screen borrows while it has to show one. They outlive the scenes.
class IconPool {
public:
    IconPool(UIResc resc, int initSize) : resc(std::move(resc)), initSize(initSize) {}

    template <class T>
    Ref<T> Lend(SceneObject& parent) {  // none without the template
        return MakePool() ? goPool->AddChild<T>(&parent) : Ref<T>();
    }
    template <class T>
    void TakeBack(Ref<T>& icon) {
        if (icon && goPool) goPool->Delete(&icon->object());
        if (icon && !goPool) DestroyObject(&icon->object());
        icon = {};
    }
    void Destroy();

private:
    bool MakePool();

    UIResc resc;
    int initSize;
    Ref<InstancePool> goPool;
};

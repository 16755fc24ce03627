#include "ui/IconPool.h"

#include "runtime/object/Stage.h"

bool IconPool::MakePool() {
    if (goPool) return true;
    auto icon = resc.GetObject();
    if (icon) goPool = InstancePool::MakeComponent(Stage::Create(icon->name + "s", &Stage::Kept()), icon, initSize, 1);
    return bool(goPool);
}

void IconPool::Destroy() {
    if (goPool) DestroyObject(&goPool->object());
}

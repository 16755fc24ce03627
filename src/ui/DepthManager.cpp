#include "ui/DepthManager.h"

#include "foundation/resources/UIResc.h"
#include "runtime/base/Format.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/Canvas.h"

COMPONENT(DepthManager)

SceneObject& DepthManager::GetDepthObject(int depth) {
    size_t place = 0;
    for (; place < object().childCount(); ++place) {
        int other = object().child(place).Get<Canvas>()->SortingOrder();
        if (other == depth) return object().child(place);
        if (other > depth) break;
    }
    return AddDepthObject(depth, place);
}

SceneObject& DepthManager::AddDepthObject(int depth, size_t place) {
    SceneObject& layer = Stage::Clone(*UIResc("In_Common", "DepthUnit").GetObject(), &object());
    layer.name = Format("Depth{0:D4}", depth);
    layer.Get<Canvas>()->SetSortingOrder(depth);
    layer.SetSiblingIndex(place);
    return layer;
}

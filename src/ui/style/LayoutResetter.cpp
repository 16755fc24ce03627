/*
 * Keeps a list of rects and updates their layout in OnLateFrame once isReset is set. The static
 * Resetting finds or adds the resetter of an object, enters its rect and sets that flag.
 */
#include "ui/style/LayoutResetter.h"

#include <algorithm>

#include "runtime/object/Reflect.h"
#include "runtime/ui/Layout.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(LayoutResetter)

void LayoutResetter::Resetting(const Ref<SceneObject>& object, bool isAddComponent) {
    if (!object || !object->rect()) return;
    auto resetter = isAddComponent ? object->GetOrAdd<LayoutResetter>() : object->Get<LayoutResetter>();
    if (!resetter) return;
    auto& marked = resetter->rectTransforms;
    // An object marked twice is entered once, so its layout isn't worked out twice in a frame.
    if (std::ranges::find(marked, object->rect()) == marked.end()) marked.push_back(object->rect());
    resetter->Resetting();
}

void LayoutResetter::OnLateFrame() {
    if (!isReset) return;
    for (auto& rect : rectTransforms)
        if (rect) Layout::UpdateNow(*rect);
}

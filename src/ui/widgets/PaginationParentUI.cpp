/*
 * Builds a row from one template and its marks from another, then lights the mark whose index is
 * selected. Make clears the pivot first, so the new row replaces what stood there.
 */
#include "ui/widgets/PaginationParentUI.h"

#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitPaginationUI.h"

COMPONENT(PaginationParentUI)

Ref<PaginationParentUI> PaginationParentUI::Make(const Ref<PaginationParentUI>& marksTemplate,
                                                 const Ref<SceneObject>& pivot, int count) {
    if (!pivot || !marksTemplate) return {};
    UIUtil::DestroyChildren(pivot);
    auto row = MakeUIWithPrefab<PaginationParentUI>(pivot, &marksTemplate->object());
    row->object().name = "PaginationParentUI";
    row->Apply(count);
    return row;
}

void PaginationParentUI::Apply(int count) {
    for (int i = 0; i < count && paginationChildTemplate; ++i)
        marks.push_back(MakeUIWithPrefab<UnitPaginationUI>(&object(), &paginationChildTemplate->object()));
    Select(0);
}

// An index outside the row, such as -1, leaves every mark unlit.
void PaginationParentUI::Select(int index) {
    for (int i = 0; i < int(marks.size()); ++i) marks[size_t(i)]->SetSelect(i == index);
}

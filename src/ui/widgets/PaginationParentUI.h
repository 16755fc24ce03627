#pragma once
#include "ui/UIBase.h"

class UnitPaginationUI;

// The row of marks below a carousel.
class PaginationParentUI : public UIBase {
public:
    // One made anew in that place; none without a template.
    static Ref<PaginationParentUI> Make(const Ref<PaginationParentUI>& marksTemplate, const Ref<SceneObject>& pivot,
                                        int count);
    void Apply(int count);  // makes the marks
    void Select(int index);
    const std::vector<Ref<UnitPaginationUI>>& paginations() const { return marks; }

private:
    Ref<UnitPaginationUI> paginationChildTemplate;
    std::vector<Ref<UnitPaginationUI>> marks;

    FIELDS(UIBase, paginationChildTemplate)
};

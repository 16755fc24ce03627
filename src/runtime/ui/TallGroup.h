#pragma once
#include "runtime/ui/LayoutPart.h"

// Children that were drawn for a screen of 16:9. On a taller one they share what there is more: each grows by its part,
// and the gaps between them stay; or each keeps its size, and those between the edges spread.
class TallGroup : public LayoutPart {
protected:
    void OnCreated() override;

private:
    void Grow(LayoutRect& child) const;
    void Move(LayoutRect& child) const;

    float drawn = 612;  // the height they were drawn for
    float gap = 16;
    bool keepsSizes = false;
    float edge = 40;  // whose middle is nearer to the top or the bottom stays there

    FIELDS(LayoutPart, drawn, gap, keepsSizes, edge)
};

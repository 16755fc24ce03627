/*
 * Row and column groups that lay out their children in reverse, by setting the base's reversed
 * flag on construction.
 */
#pragma once
#include "runtime/ui/Groups.h"

// The last child comes first.
class ReverseHorizontalLayoutGroup : public RowGroup {
public:
    ReverseHorizontalLayoutGroup() { reversed = true; }

    FIELDS(RowGroup)
};

class ReverseVerticalLayoutGroup : public ColumnGroup {
public:
    ReverseVerticalLayoutGroup() { reversed = true; }

    FIELDS(ColumnGroup)
};

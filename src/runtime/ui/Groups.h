#pragma once
#include "runtime/base/Enum.h"
#include "runtime/ui/LayoutPart.h"

// Puts the children one after another. Each gets the size it would like; those with a Flexible wish share the rest.
class LineGroup : public LayoutPart {
public:
    NESTED_ENUM(Align, Start, Center, End)  // Start: left, or top

    float spacing = 0;
    Vec4 padding{0};             // left top right bottom
    Align align = Align::Start;  // along the line
    Align crossAlign = Align::Center;
    bool fill = false;      // across the line each child is as wide as the group
    bool reversed = false;  // the last child comes first

    float Preferred(int axis) const override;
    bool placesChildren() const override { return true; }
    void PlaceChildren(int axis) override;
    void Changed() { ChangedLayout(); }  // after one of these fields was set

protected:
    // The children in the order they are placed; hidden and ignored ones are left out.
    virtual void ListChildren(std::vector<LayoutRect*>& children) const;
    virtual int lineAxis() const { return 0; }

private:
    mutable std::vector<LayoutRect*> children;  // as last listed

    void PlaceAlong(int axis, const std::vector<LayoutRect*>& children);
    void PlaceAcross(int axis, const std::vector<LayoutRect*>& children);

    FIELDS(LayoutPart, spacing, padding, align, crossAlign, fill, reversed)
};

class RowGroup : public LineGroup {
    FIELDS(LineGroup)
};

class ColumnGroup : public LineGroup {
protected:
    int lineAxis() const override { return 1; }

    FIELDS(LineGroup)
};

// Rows of equal cells, filled from the upper left corner.
class GridGroup : public LayoutPart {
public:
    Vec2 cell{100};
    Vec2 spacing{0};
    Vec4 padding{0};  // left top right bottom
    int columns = 0;  // 0: as many as fit

    float Preferred(int axis) const override;
    bool placesChildren() const override { return true; }
    void PlaceChildren(int axis) override;
    void Changed() { ChangedLayout(); }

private:
    mutable std::vector<LayoutRect*> children;  // as last listed

    int ColumnCount() const;

    FIELDS(LayoutPart, cell, spacing, padding, columns)
};

// What an object would like to measure in a group, whatever it shows.
class LayoutWish : public LayoutPart {
public:
    float width = -1, height = -1;
    float flexibleWidth = -1, flexibleHeight = -1;
    bool ignored = false;  // the group leaves it where it is

    float Preferred(int axis) const override { return axis ? height : width; }
    float Flexible(int axis) const override { return axis ? flexibleHeight : flexibleWidth; }
    int priority() const override { return 1; }
    bool isIgnored() const override { return ignored; }
    void Changed() { ChangedLayout(); }

    FIELDS(LayoutPart, width, height, flexibleWidth, flexibleHeight, ignored)
};

// Makes its object as large as what it shows.
class SizeFitter : public LayoutPart {
public:
    bool width = true, height = true;

    bool fits(int axis) const override { return axis ? height : width; }

    FIELDS(LayoutPart, width, height)
};

#pragma once
#include "runtime/base/Math.h"
#include "runtime/draw/DrawList.h"
#include "runtime/object/Component.h"

class Canvas;
class CanvasGroup;
class Graphic;
class LayoutPart;
class Mask;

// The place of an object on the interface, counted in units of a 1280×720 screen, y upwards. Its corners hang on two
// anchors in the parent (0 to 1), and `size` is what it has beyond the anchors' distance.
class LayoutRect : public Component {
public:
    Vec2 AnchorMin() const { return anchorMin; }
    Vec2 AnchorMax() const { return anchorMax; }
    void SetAnchors(Vec2 min, Vec2 max);
    Vec2 Pivot() const { return pivot; }
    void SetPivot(Vec2 value);
    Vec2 Position() const { return position; }  // of the pivot, from the anchors
    void SetPosition(Vec2 value);
    Vec2 Size() const { return size; }
    void SetSize(Vec2 value);
    void SetWidth(float value) { SetSize({value, size.y}); }
    void SetHeight(float value) { SetSize({size.x, value}); }
    Vec2 OffsetMin() const { return position - size * pivot; }  // the lower left corner, from its anchor
    Vec2 OffsetMax() const { return position + size * (Vec2(1) - pivot); }
    void SetOffsets(Vec2 min, Vec2 max);
    void Stretch() { SetAnchors({0, 0}, {1, 1}), SetOffsets({0, 0}, {0, 0}); }

    // Measured: right after a change they are computed first.
    Box LocalBox() const;  // around the pivot
    Vec2 MeasuredSize() const { return LocalBox().size(); }
    float Preferred(int axis) const;
    Vec3 WorldPosition() const;  // of the pivot, in screen pixels, the lower left corner being 0 0
    void SetWorldPosition(Vec3 pixels);
    Box WorldBox() const;
    const Affine& ToScreen() const;
    Vec2 ToLocal(Vec2 pixels) const;

    // "anchor", "size", "at", "pivot", "left", "right", "top", "bottom", "margin", "width", "height" of a template.
    bool ReadAttribute(std::string_view name, std::string_view text);

    // What asks for a new layout of it.
    void ChangedSize();      // a wish of one of its parts changed
    void ChildrenChanged();  // children came, went or changed places
    void VisibilityChanged();
    void Moved();

protected:
    void OnRemoved() override;

private:
    friend class Layout;
    friend class Canvas;
    friend class Screen;
    friend class CanvasGroup;
    friend class Graphic;
    friend class LayoutPart;
    friend class Mask;

    LayoutRect* Above() const;
    bool isDrivenByChildren() const;

    Vec2 anchorMin{0.5f}, anchorMax{0.5f}, pivot{0.5f}, position{0}, size{100};

    Vec2 low{0}, high{0};  // its corners in the parent's box, from the parent's lower left corner
    mutable Vec2 preferred{-1};
    Affine own, world;
    bool dirty = true, dirtyBelow = true, moved = true;

    // Parts that layout and drawing look for, so that they need not search.
    std::vector<LayoutPart*> parts;
    Graphic* graphic = nullptr;
    Canvas* canvas = nullptr;
    CanvasGroup* group = nullptr;
    Mask* mask = nullptr;

    FIELDS(Component, anchorMin, anchorMax, pivot, position, size)
};

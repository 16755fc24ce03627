#pragma once
#include "runtime/object/Component.h"

class LayoutRect;

// A component that has a say in the layout: by the size it would like, or by placing the children.
class LayoutPart : public Component {
public:
    // 0 is the width, 1 the height; the width is settled before heights are asked. Below 0: no wish.
    virtual float Preferred(int axis) const { return -1; }
    virtual float Flexible(int axis) const { return -1; }  // its share of what is left over
    virtual bool givesWay() const { return false; }        // in a row too short for all
    virtual int priority() const { return 0; }             // of several wishes the highest holds

    virtual bool placesChildren() const { return false; }
    virtual void PlaceChildren(int axis) {}
    // A fitter gives its own object the preferred size.
    virtual bool fits(int axis) const { return false; }
    virtual bool isIgnored() const { return false; }  // by a group above

    LayoutRect& rect() const;

protected:
    void ChangedLayout();
    void OnShown() override;
    void OnHidden() override;

    FIELDS(Component)
};

#pragma once
#include "runtime/ui/ScrollRect.h"

// A scroll view whose rows go round: one that has left the window comes in again at its other end. They stand in a
// layout group, from the start of the content.
class RecyclingScrollRect : public ScrollRect {
public:
    bool UpdateItem();  // by itself whenever the list moves; true when rows changed places
    void SetContentPosition(Vec2 position) override;

    // A list that scrolls both ways, or none, stays as it is.
    bool isHorizontal() const { return horizontal && !vertical; }
    bool isVertical() const { return vertical && !horizontal; }

protected:
    virtual bool HasMore(bool atEnd) const { return true; }
    // That row came in there.
    virtual void Renew(SceneObject& row, bool atEnd) {}
    // Gives what is left of a gap after rows that nobody would see.
    virtual float Skip(float gap, bool atEnd) { return gap; }

    // Along the way the list scrolls, from its first row to its last.
    struct Span {
        float start, end;
        float length() const { return end - start; }
    };
    Span Along(const Box& box) const;
    Span Rows() const { return Along(ScrollRect::ContentBox()); }
    void Shift(float by);
    SceneObject* RowAt(bool end) const;  // none in an empty list
    void ScrollBy(float way);            // on, as far as the end of the list allows
    float Spacing() const;
    float Step(const SceneObject& row) const;  // from there to the next one
    float Move(bool toEnd);                    // one row, however much of it is seen; gives its new length

    FIELDS(ScrollRect)
};

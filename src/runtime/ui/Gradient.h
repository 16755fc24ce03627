#pragma once
#include "runtime/base/Enum.h"
#include "runtime/ui/Graphic.h"

// Runs from one colour to another across the graphic, on top of the graphic's own colours.
class Gradient : public GraphicEffect {
public:
    // From left to right, from top to bottom, from the lower left up, from the upper left down.
    NESTED_ENUM(Direction, Horizontal, Vertical, Angle, Diagonal)

    Color First() const { return first; }
    Color Second() const { return second; }
    void SetColors(Color newFirst, Color newSecond);
    void SetDirection(Direction value);

    void Apply(DrawPiece& piece, const Box& box) override;
    bool Apply(TextRequest& request) const override;

private:
    float PartAt(Vec2 place) const;  // 0 where the first colour stands, 1 at the second

    Color first, second;
    Direction direction = Direction::Vertical;

    FIELDS(GraphicEffect, first, second, direction)
};

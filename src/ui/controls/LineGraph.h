#pragma once
#include <span>
#include <vector>

#include "runtime/ui/Graphic.h"

// A line through values from 0 (its lower edge) to 1, each in the middle of a column of its own.
class LineGraph : public Graphic {
public:
    void SetValues(std::span<const float> newValues);

protected:
    void Build(DrawPiece& piece) override;

private:
    Vec2 Point(size_t index) const;

    std::vector<float> values;
    float thickness = 3;

    FIELDS(Graphic, thickness)
};

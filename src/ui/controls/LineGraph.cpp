/*
 * Draws a line through a row of values, one rounded bar between each two neighbours; fewer than
 * two values draw nothing.
 */
#include "ui/controls/LineGraph.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(LineGraph)

void LineGraph::SetValues(std::span<const float> newValues) {
    values.assign(newValues.begin(), newValues.end());
    Redraw();
}

Vec2 LineGraph::Point(size_t index) const {
    Box box = object().rect()->LocalBox();
    // Of four values the first sits at 0.5 / 4, an eighth of the width.
    return box.min + box.size() * Vec2((float(index) + 0.5f) / float(values.size()), values[index]);
}

// Each stretch is a bar with round ends, drawn along x and then laid from one point to the next.
void LineGraph::Build(DrawPiece& piece) {
    float radius = thickness / 2;
    for (size_t i = 1; i < values.size(); ++i) {
        Vec2 from = Point(i - 1), way = Point(i) - from, along = glm::normalize(way);
        size_t first = piece.vertices.size();
        // The bar reaches one radius past both points, so neighbouring bars overlap in a round
        // joint.
        piece.RoundBox({Vec2(-radius), Vec2(glm::length(way) + radius, radius)},
                       {.top = color, .bottom = color, .radius = radius});
        Affine place{along, {-along.y, along.x}, from};
        // Moves only the vertices this bar has added; earlier bars are already in place.
        for (auto& vertex : std::span(piece.vertices).subspan(first)) vertex.position = place(vertex.position);
    }
}

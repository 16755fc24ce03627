/*
 * Tints the vertices of a finished piece by where they lie in the graphic's box, or hands both
 * colours to a text request when the direction is vertical.
 */
#include "runtime/ui/Gradient.h"

#include "runtime/object/Reflect.h"
#include "runtime/text/TextLayout.h"

COMPONENT(Gradient)

void Gradient::SetColors(Color newFirst, Color newSecond) {
    if (first == newFirst && second == newSecond) return;
    first = newFirst;
    second = newSecond;
    Changed();
}

void Gradient::SetDirection(Direction value) {
    if (direction == value) return;
    direction = value;
    Changed();
}

float Gradient::PartAt(Vec2 place) const {
    switch (direction) {
        case Direction::Horizontal: return place.x;
        // The interface's y runs up, so the top edge, y = 1, gives 0 and takes the first colour.
        case Direction::Vertical: return 1 - place.y;
        case Direction::Angle: return (place.x + place.y) / 2;
        case Direction::Diagonal: return (place.x + 1 - place.y) / 2;
    }
    return 0;
}

void Gradient::Apply(DrawPiece& piece, const Box& box) {
    // At least 1 each way, so a flat box does not divide by zero.
    Vec2 size = glm::max(box.size(), Vec2(1));
    for (DrawVertex& vertex : piece.vertices) {
        // Vertices outside the box take the colour of the nearest edge.
        Vec2 place = glm::clamp((vertex.position - box.min) / size, Vec2(0), Vec2(1));
        Color tone = Mix(first, second, PartAt(place));
        vertex.color = (Color::Unpacked(vertex.color) * tone).Packed();
    }
}

bool Gradient::Apply(TextRequest& request) const {
    if (direction != Direction::Vertical) return false;
    request.gradientTop = first;
    request.gradientBottom = second;
    return true;
}

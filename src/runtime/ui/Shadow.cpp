/*
 * Puts one coloured copy, or a ring of them, behind a graphic. For a piece of vertices, AddCopies
 * rebuilds it with the shifted copies first and the original last; for text, the colour and
 * distance go into the request instead. The setters call Changed only when a value really differs.
 */
#include "runtime/ui/Shadow.h"

#include "runtime/object/Reflect.h"
#include "runtime/text/TextLayout.h"

COMPONENT(Shadow)
COMPONENT(Outline)

void Shadow::SetColor(Color value) {
    if (color == value) return;
    color = value;
    Changed();
}

void Shadow::SetDistance(Vec2 value) {
    if (distance == value) return;
    distance = value;
    Changed();
}

void Shadow::SetUsesGraphicAlpha(bool value) {
    if (usesGraphicAlpha == value) return;
    usesGraphicAlpha = value;
    Changed();
}

void Shadow::AddCopies(DrawPiece& piece, const std::vector<Vec2>& shifts) const {
    DrawPiece original = std::move(piece);
    piece.Clear();
    auto dyed = [this](uint32_t packed) {
        // The top byte is alpha. With a shadow alpha of 0.5, a vertex of half alpha gives 0.25;
        // without usesGraphicAlpha it gives 0.5, and only a wholly clear vertex stays clear.
        float alpha = float(packed >> 24) / 255;
        return color.WithAlpha(usesGraphicAlpha ? color.a * alpha : alpha > 0 ? color.a : 0).Packed();
    };
    for (Vec2 shift : shifts) {
        piece.runs.insert(piece.runs.end(), original.runs.begin(), original.runs.end());
        for (DrawVertex vertex : original.vertices) {
            vertex.position += shift;
            vertex.color = dyed(vertex.color);
            vertex.edgeColor = dyed(vertex.edgeColor);
            piece.vertices.push_back(vertex);
        }
    }
    piece.runs.insert(piece.runs.end(), original.runs.begin(), original.runs.end());
    piece.vertices.insert(piece.vertices.end(), original.vertices.begin(), original.vertices.end());
}

void Shadow::Apply(DrawPiece& piece, const Box&) { AddCopies(piece, {distance}); }

bool Shadow::Apply(TextRequest& request) const {
    request.shadowColor = ColorFor(request.color);
    request.shadowOffset = distance;
    request.shadowSoft = 0;
    return true;
}

void Outline::Apply(DrawPiece& piece, const Box&) {
    // 0.7 is close to one over the root of 2, so the corner copies are about as far off as the
    // side ones: a distance of 2, 2 puts them at 1.4, 1.4.
    Vec2 far = glm::abs(distance), near = far * 0.7f;
    AddCopies(piece,
              {{far.x, 0}, {-far.x, 0}, {0, far.y}, {0, -far.y}, near, -near, {near.x, -near.y}, {-near.x, near.y}});
}

bool Outline::Apply(TextRequest& request) const {
    request.outlineColor = ColorFor(request.color);
    request.outlineWidth = std::max(std::abs(distance.x), std::abs(distance.y));
    return true;
}

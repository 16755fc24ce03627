#pragma once
#include "runtime/ui/Graphic.h"

// A second picture of the graphic behind it.
class Shadow : public GraphicEffect {
public:
    Color GetColor() const { return color; }
    void SetColor(Color value);
    Vec2 Distance() const { return distance; }
    void SetDistance(Vec2 value);
    void SetUsesGraphicAlpha(bool value);  // as transparent as what casts it

    void Apply(DrawPiece& piece, const Box& box) override;
    bool Apply(TextRequest& request) const override;

protected:
    void AddCopies(DrawPiece& piece, const std::vector<Vec2>& shifts) const;
    Color ColorFor(const Color& graphic) const {
        return usesGraphicAlpha ? color.WithAlpha(color.a * graphic.a) : color;
    }

    Color color = Color::Hex(0, 0.5f);
    Vec2 distance{1, -1};
    bool usesGraphicAlpha = true;

    FIELDS(GraphicEffect, color, distance, usesGraphicAlpha)
};

// The same picture behind it on all sides.
class Outline : public Shadow {
public:
    void Apply(DrawPiece& piece, const Box& box) override;
    bool Apply(TextRequest& request) const override;

    FIELDS(Shadow)
};

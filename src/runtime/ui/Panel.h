#pragma once
#include "runtime/ui/Graphic.h"

// A rounded box that the theme describes: fill, edge, a light line along its top, a lip below, a shadow.
class Panel : public Graphic {
public:
    enum class Mood { Normal, Highlighted, Pressed, Disabled };

    void SetFill(Color top, Color bottom);
    void SetEdge(Color color, float width);
    void SetRadius(float value);
    // Controls look different in each; pressed ones sink onto their lip.
    void SetMood(Mood value);
    float sunk() const { return mood == Mood::Pressed ? lip : 0; }

protected:
    void Build(DrawPiece& piece) override;

private:
    Color Toned(Color color) const;

    Mood mood = Mood::Normal;
    Color top = Color::White(), bottom = Color::Clear();  // without a bottom colour the fill is even
    Color edge = Color::Clear(), line = Color::Clear(), lipColor = Color::Clear();
    Color disabledFill = Color::Clear(), disabledEdge = Color::Clear();
    float radius = 0, edgeWidth = 0, lip = 0;
    Color shadow = Color::Clear();
    float shadowDrop = 0, shadowSoft = 0;

    FIELDS(Graphic, top, bottom, edge, line, lipColor, disabledFill, disabledEdge, radius, edgeWidth, lip, shadow,
           shadowDrop, shadowSoft)
};

#pragma once
#include "runtime/ui/Graphic.h"

// A rounded box that the theme describes: fill, edge, a light line along its top, a lip below, a shadow.
class Panel : public Graphic {
public:
    enum class Mood { Normal, Highlighted, Pressed, Disabled };

    void SetFill(Color top, Color bottom);
    void SetRadius(float value);
    // Controls look different in each; pressed ones sink onto their lip.
    void SetMood(Mood value);
    float sunk() const { return mood == Mood::Pressed ? lip : 0; }
    // A strong edge that stands for its own until it is given none: focused, open, wrong.
    void SetMark(Color value);
    void SetRing(bool on);  // a ring around it: where the keyboard is

protected:
    void Build(DrawPiece& piece) override;

private:
    struct Fill {
        Color top, bottom;
    };
    Fill Filled() const;
    void BuildFace(DrawPiece& piece, const Box& box) const;

    Mood mood = Mood::Normal;
    Color top = Color::White(), bottom = Color::Clear();  // without a bottom colour the fill is even
    Color edge = Color::Clear(), line = Color::Clear(), lipColor = Color::Clear();
    Color hoverFill = Color::Clear(), pressedFill = Color::Clear();  // without them the fill grows lighter, or darker
    Color disabledFill = Color::Clear(), disabledEdge = Color::Clear();
    float radius = 0, edgeWidth = 0, lip = 0;
    bool flatBottom = false;  // only the upper corners are round: a head
    Color shadow = Color::Clear();
    float shadowDrop = 0, shadowSoft = 0;
    Color mark = Color::Clear();
    bool hasRing = false;

    FIELDS(Graphic, top, bottom, edge, line, lipColor, hoverFill, pressedFill, disabledFill, disabledEdge, radius,
           edgeWidth, lip, flatBottom, shadow, shadowDrop, shadowSoft)
};

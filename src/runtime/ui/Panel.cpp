/*
 * Draws a box in layers from back to front: shadow, ring, lip, then the face with its edge and
 * light line. The setters ask for a redraw only when a value differs. Build places the layers and
 * shifts the face by the mood, and BuildFace colours it with what Filled picks for that mood.
 */
#include "runtime/ui/Panel.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Theme.h"

COMPONENT(Panel)

namespace {
constexpr float markWidth = 2, ringGap = 3;

// Lays one colour over another.
Color Over(const Color& high, const Color& low) {
    // White of alpha 0.06 over an opaque colour stays opaque and shifts it by 0.06. Two clear
    // colours would divide by zero, hence the early return.
    float alpha = high.a + low.a * (1 - high.a);
    if (alpha <= 0) return Color::Clear();
    return Mix(low, high, high.a / alpha).WithAlpha(alpha);
}
}  // namespace

void Panel::SetFill(Color newTop, Color newBottom) {
    if (top == newTop && bottom == newBottom) return;
    top = newTop;
    bottom = newBottom;
    Redraw();
}

void Panel::SetRadius(float value) {
    if (radius == value) return;
    radius = value;
    Redraw();
}

void Panel::SetMood(Mood value) {
    if (mood == value) return;
    mood = value;
    Redraw();
}

void Panel::SetMark(Color value) {
    if (mark == value) return;
    mark = value;
    Redraw();
}

void Panel::SetRing(bool on) {
    if (hasRing == on) return;
    hasRing = on;
    Redraw();
}

Panel::Fill Panel::Filled() const {
    Color low = bottom.a > 0 ? bottom : top;
    switch (mood) {
        case Mood::Normal: break;
        case Mood::Highlighted: {
            if (hoverFill.a > 0) return {hoverFill, hoverFill};
            Color veil = Color::White().WithAlpha(0.06f);
            return {Over(veil, top), Over(veil, low)};
        }
        case Mood::Pressed: {
            // A lip colour pulls the fill 45% towards itself, otherwise a veil of alpha 0.2
            // darkens it. A pressedFill replaces either.
            Color dark = lipColor.a > 0 ? Mix(low, lipColor, 0.45f) : Over(Color::Hex(0, 0.2f), low);
            if (pressedFill.a > 0) dark = pressedFill;
            return {dark, dark};
        }
        case Mood::Disabled:
            // Without a fill of its own a disabled panel leaves the switch and keeps the normal
            // one.
            if (disabledFill.a > 0) return {disabledFill, disabledFill};
    }
    return {top, low};
}

void Panel::Build(DrawPiece& piece) {
    Box box = rect().LocalBox();
    if (shadow.a > 0) {
        Vec2 down{0, -shadowDrop};
        piece.RoundBox({box.min + down, box.max + down}, {shadow, shadow, Color::Clear(), radius, 0, shadowSoft});
    }
    if (hasRing) {
        Color lamp = Theme::FindColor("lamp").value_or(Color::White());
        // The ring lies 5 units out, and its radius grows by as much to keep its corners parallel
        // to the panel's.
        float out = ringGap + markWidth;
        piece.RoundBox(box.grown(out), {lamp.WithAlpha(0), lamp.WithAlpha(0), lamp, radius + out, markWidth});
    }
    // The face is equally high either way. With a height of 40 and a lip of 4 it spans 4 to 40 at
    // rest and 0 to 36 when pressed, where it covers the lip's place.
    if (lipColor.a > 0 && mood == Mood::Pressed) {
        box.max.y -= lip;
    } else {
        Color tone = lipColor * color;
        if (tone.a > 0 && mood != Mood::Disabled)
            piece.RoundBox({box.min, {box.max.x, box.max.y - lip}}, {tone, tone, Color::Clear(), radius});
        box.min.y += lip;
    }
    BuildFace(piece, box);
}

void Panel::BuildFace(DrawPiece& piece, const Box& box) const {
    Fill fill = Filled();
    Color high = fill.top * color, low = fill.bottom * color;
    Color rim = (mood == Mood::Disabled && disabledEdge.a > 0 ? disabledEdge : edge) * color;
    // An edge with a colour is at least one unit wide, even if edgeWidth is 0.
    float width = rim.a > 0 ? std::max(edgeWidth, 1.0f) : 0;
    if (mark.a > 0) {
        rim = mark;
        width = markWidth;
    }
    piece.RoundBox(box, {high, low, rim, radius, width});
    if (flatBottom) {
        // A square strip covers the round lower corners. Its upper colour must match the gradient
        // at that height: a radius of 8 on a height of 40 is 0.2 of the way from low to high.
        float part = std::min(radius / std::max(box.size().y, 1.0f), 1.0f);
        piece.RoundBox({box.min, {box.max.x, box.min.y + radius}}, {Mix(low, high, part), low});
    }
    // Held in by the radius at both ends, the line stays clear of the round corners.
    if (line.a > 0 && mood != Mood::Disabled && mood != Mood::Pressed)
        piece.RoundBox({{box.min.x + radius, box.max.y - 2}, {box.max.x - radius, box.max.y - 1}}, {line, line});
}

#include "runtime/ui/Panel.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(Panel)

void Panel::SetFill(Color newTop, Color newBottom) {
    if (top == newTop && bottom == newBottom) return;
    top = newTop, bottom = newBottom;
    Redraw();
}

void Panel::SetEdge(Color color, float width) {
    if (edge == color && edgeWidth == width) return;
    edge = color, edgeWidth = width;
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

Color Panel::Toned(Color tone) const {
    if (mood == Mood::Highlighted) return Mix(tone, Color::White().WithAlpha(tone.a), 0.06f);
    if (mood == Mood::Pressed) return Mix(tone, (lip > 0 ? lipColor : Color::Hex(0)).WithAlpha(tone.a), lip > 0 ? 0.45f : 0.2f);
    return tone;
}

void Panel::Build(DrawPiece& piece) {
    Box box = rect().LocalBox();
    if (shadow.a > 0) {
        Box below{box.min - Vec2(0, shadowDrop), box.max - Vec2(0, shadowDrop)};
        piece.RoundBox(below, {shadow, shadow, Color::Clear(), radius, 0, shadowSoft});
    }
    bool isDisabled = mood == Mood::Disabled && disabledFill.a > 0;
    if (lip > 0 && !isDisabled) {
        if (mood != Mood::Pressed) {
            Color tone = lipColor * color;
            piece.RoundBox({box.min, {box.max.x, box.max.y - lip}}, {tone, tone, Color::Clear(), radius});
            box.min.y += lip;
        } else {
            box.max.y -= lip;
        }
    }
    Color high = isDisabled ? disabledFill : Toned(top), low = isDisabled || bottom.a == 0 ? high : Toned(bottom);
    Color rim = isDisabled ? disabledEdge : edge;
    piece.RoundBox(box, {high * color, low * color, rim * color, radius, rim.a > 0 ? std::max(edgeWidth, 1.0f) : 0});
    if (line.a > 0 && !isDisabled && mood != Mood::Pressed)
        piece.RoundBox({{box.min.x + radius, box.max.y - 2}, {box.max.x - radius, box.max.y - 1}}, {line, line});
}

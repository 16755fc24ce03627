/*
 * Keeps a graphic's drawn piece until something changes. Redraw marks it stale, and Piece builds
 * it again when next asked, then runs the effects over it in the order they were shown.
 */
#include "runtime/ui/Graphic.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"

COMPONENT(Graphic)
COMPONENT(GraphicEffect)

void Graphic::SetColor(Color value) {
    if (color == value) return;
    color = value;
    Redraw();
}

void Graphic::SetMaterial(Shared<Material> value) {
    material = std::move(value);
    Redraw();
}

void Graphic::Redraw() {
    isStale = true;
    if (isShown()) Screen::Changed();
}

const DrawPiece& Graphic::Piece() {
    if (isStale) {
        // Cleared before Build, so a Redraw raised while building still counts for the next time.
        isStale = false;
        piece.Clear();
        Build(piece);
        for (GraphicEffect* effect : effects)
            if (!Shows(*effect)) effect->Apply(piece, rect().LocalBox());
        reach = piece.Reach();
    }
    return piece;
}

void Graphic::OnShown() {
    LayoutPart::OnShown();
    rect().graphic = this;
    Redraw();
}

void Graphic::OnHidden() {
    // Another graphic may have taken the rect since; its entry must stay.
    if (rect().graphic == this) rect().graphic = nullptr;
    LayoutPart::OnHidden();
}

void GraphicEffect::Changed() {
    if (auto graphic = object().Get<Graphic>()) graphic->Redraw();
}

void GraphicEffect::OnShown() {
    if (auto graphic = object().Get<Graphic>()) graphic->effects.push_back(this);
    Changed();
}

void GraphicEffect::OnHidden() {
    if (auto graphic = object().Get<Graphic>()) std::erase(graphic->effects, this);
    Changed();
}

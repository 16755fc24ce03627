#include "ui/style/UISprite.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(UISprite)
COMPONENT(UITexture)

void UISprite::OnCreated() {
    Image::OnCreated();
    SetColorOption(ColorUnit::State::Normal);
}

void UISprite::Build(DrawPiece& piece) {
    if (GetSprite() || radius < 0) return Image::Build(piece);
    piece.RoundBox(rect().LocalBox(), {color, color, Color::Clear(), radius});
}

void UITexture::OnStarted() {
    RawImage::OnStarted();
    SetColorOption(ColorUnit::State::Normal);
}

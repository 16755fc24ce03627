#pragma once
#include "runtime/ui/Image.h"
#include "ui/style/ColorUnit.h"

// A picture in the colours of the skin, one for each state that its screen gives it. With a radius and without a
// picture it is an even box: the ground of a row, a mark, a line.
class UISprite : public Image {
public:
    void SetColorOption(ColorUnit::State state) { ColorUnit::Set(mColors, state, *this); }

protected:
    void OnCreated() override;
    void Build(DrawPiece& piece) override;

private:
    std::vector<ColorUnit> mColors;
    float radius = -1;

    FIELDS(Image, mColors, radius)
};

// The same for a whole texture.
class UITexture : public RawImage {
public:
    void SetColorOption(ColorUnit::State state) { ColorUnit::Set(mColors, state, *this); }

protected:
    void OnStarted() override;

private:
    std::vector<ColorUnit> mColors;

    FIELDS(RawImage, mColors)
};

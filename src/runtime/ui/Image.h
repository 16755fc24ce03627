#pragma once
#include "runtime/base/Enum.h"
#include "runtime/draw/Texture.h"
#include "runtime/ui/Graphic.h"

// A sprite on the interface. One with a border keeps its corners when it grows; a partly filled one shows a part.
class Image : public Graphic {
public:
    NESTED_ENUM(Fill, None, FromLeft, FromRight, FromBottom, FromTop, Around)  // Around: clockwise from the top

    Shared<Sprite> GetSprite() const { return sprite; }
    void SetSprite(Shared<Sprite> value);
    float FillAmount() const { return fillAmount; }
    void SetFillAmount(float value);  // 0 to 1
    void SetFill(Fill value);
    void SetNativeSize();

    float Preferred(int axis) const override;
    bool isIgnored() const override { return collapses && !sprite; }

protected:
    void Build(DrawPiece& piece) override;

private:
    void BuildSliced(DrawPiece& piece, const Box& box) const;
    void BuildAround(DrawPiece& piece, const Box& box) const;

    Shared<Sprite> sprite;
    Fill fill = Fill::None;
    float fillAmount = 1;
    bool keepsAspect = false, wantsSpriteSize = false;
    bool collapses = false;  // without a sprite it takes no place in a row

    FIELDS(Graphic, sprite, fill, fillAmount, keepsAspect, wantsSpriteSize, collapses)
};

// A whole texture: a photo, a rendered picture, a video.
class RawImage : public Graphic {
public:
    Shared<Texture> GetTexture() const { return texture; }
    void SetTexture(Shared<Texture> value);

protected:
    void Build(DrawPiece& piece) override;

private:
    Shared<Texture> texture;

    FIELDS(Graphic, texture)
};

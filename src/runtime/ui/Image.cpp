/*
 * Turns a sprite or a texture into quads within the object's box. Image::Build first fits the box
 * to the sprite's proportions if asked, then picks one way to draw: nine slices for a bordered
 * sprite without a fill, a pie for a partial Around fill, or else one quad cut to the fill amount.
 * The setters only store values and ask for a redraw, and for a new layout where the sprite
 * affects it.
 */
#include "runtime/ui/Image.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(Image)
COMPONENT(RawImage)

void Image::SetSprite(Shared<Sprite> value) {
    if (sprite == value) return;
    const bool wasEmpty = !sprite;
    sprite = std::move(value);
    // The sprite is already replaced here, so the comparison asks whether the image went from
    // empty to filled or back. Swapping one sprite for another leaves the layout alone unless its
    // size is wanted.
    if (wantsSpriteSize || (collapses && wasEmpty != !sprite)) ChangedLayout();
    Redraw();
}

void Image::SetFillAmount(float value) {
    value = std::clamp(value, 0.0f, 1.0f);
    if (fillAmount == value) return;
    fillAmount = value;
    Redraw();
}

void Image::SetFill(Fill value) {
    fill = value;
    Redraw();
}

void Image::SetNativeSize() {
    if (sprite) rect().SetSize(sprite->size);
}

float Image::Preferred(int axis) const { return wantsSpriteSize && sprite ? sprite->size[axis] : -1; }

void Image::Build(DrawPiece& piece) {
    if (!sprite && GetMaterial()) piece.RoundBox(rect().LocalBox(), {color, color});  // it paints with its own textures
    if (!sprite || !sprite->texture) return;
    Box box = rect().LocalBox(), uv = sprite->area;
    if (keepsAspect && sprite->size.x > 0 && sprite->size.y > 0) {
        // The smaller scale wins, so the sprite fits whole: 50 by 50 in a box of 200 by 100 gives
        // scales 4 and 2, and is drawn 100 by 100 in the middle.
        Vec2 fits = box.size() / sprite->size;
        Vec2 half = sprite->size * std::min(fits.x, fits.y) * 0.5f, center = box.center();
        box = {center - half, center + half};
    }
    // Any fill turns slicing off, and the border is then stretched along with the rest.
    if (sprite->border != Vec4(0) && fill == Fill::None) return BuildSliced(piece, box);
    // A full circle is simply the whole quad, which the default case below leaves uncut.
    if (fill == Fill::Around && fillAmount < 1) return BuildAround(piece, box);
    // A texture's rows run down, the interface up.
    Vec2 size = box.size(), uvSize = uv.size();
    switch (fill) {
        case Fill::FromLeft:
            box.max.x = box.min.x + size.x * fillAmount;
            uv.max.x = uv.min.x + uvSize.x * fillAmount;
            break;
        case Fill::FromRight:
            box.min.x = box.max.x - size.x * fillAmount;
            uv.min.x = uv.max.x - uvSize.x * fillAmount;
            break;
        case Fill::FromBottom:
            box.max.y = box.min.y + size.y * fillAmount;
            // The bottom of the picture is at the high end of v, so a quarter filled from below
            // shows v from 0.75 to 1 of a whole texture. Cutting box and texture alike keeps the
            // picture from being squashed.
            uv.min.y = uv.max.y - uvSize.y * fillAmount;
            break;
        case Fill::FromTop:
            box.min.y = box.max.y - size.y * fillAmount;
            uv.max.y = uv.min.y + uvSize.y * fillAmount;
            break;
        default: break;
    }
    // A fill of 0 leaves an empty box, and nothing is drawn.
    if (!box.empty()) piece.Quad(sprite->texture.get(), box, uv, color);
}

// Nine pieces: the corners keep their size, the edges stretch one way, the middle both.
void Image::BuildSliced(DrawPiece& piece, const Box& box) const {
    Vec4 border = sprite->border;  // left, bottom, right, top
    Vec2 size = box.size();
    // A box smaller than its border squeezes it.
    float squeezeX = std::min(1.0f, size.x / std::max(border.x + border.z, 0.01f));
    float squeezeY = std::min(1.0f, size.y / std::max(border.y + border.w, 0.01f));
    float x[4] = {box.min.x, box.min.x + border.x * squeezeX, box.max.x - border.z * squeezeX, box.max.x};
    float y[4] = {box.min.y, box.min.y + border.y * squeezeY, box.max.y - border.w * squeezeY, box.max.y};
    Vec2 perUnit = sprite->area.size() / sprite->size;
    const Box& area = sprite->area;
    // The texture side is not squeezed, so a narrowed corner still shows all of its picture.
    float u[4] = {area.min.x, area.min.x + border.x * perUnit.x, area.max.x - border.z * perUnit.x, area.max.x};
    // Runs from high to low while y runs up, which is why the uv box below takes its lower end
    // from row + 1.
    float v[4] = {area.max.y, area.max.y - border.y * perUnit.y, area.min.y + border.w * perUnit.y, area.min.y};
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column) {
            Box place{{x[column], y[row]}, {x[column + 1], y[row + 1]}};
            Box uv{{u[column], v[row + 1]}, {u[column + 1], v[row]}};
            if (!place.empty()) piece.Quad(sprite->texture.get(), place, uv, color);
        }
}

// A pie from the top, clockwise: a fan of quads whose first two corners meet in the middle.
void Image::BuildAround(DrawPiece& piece, const Box& box) const {
    // The box's corners lie at 1/8, 3/8, 5/8 and 7/8 of a turn; with 32 slices these fall on slice
    // edges, so no corner is cut off.
    constexpr int slices = 32;
    Vec2 center = box.center(), half = box.size() * 0.5f;
    Vec2 uvCenter = sprite->area.center(), uvHalf = sprite->area.size() * 0.5f;
    auto corner = [&](float turn) {
        float angle = turn * 2 * glm::pi<float>();
        Vec2 way{std::sin(angle), std::cos(angle)};
        // At 1/8 of a turn both parts are about 0.707 and become 1, which is the upper right
        // corner of the box.
        way /= std::max(std::abs(way.x), std::abs(way.y));  // onto the rim of the box
        DrawVertex vertex;
        vertex.position = center + way * half;
        vertex.uv = uvCenter + Vec2(way.x, -way.y) * uvHalf;
        vertex.color = color.Packed();
        return vertex;
    };
    DrawVertex middle;
    middle.position = center;
    middle.uv = uvCenter;
    middle.color = color.Packed();
    for (int i = 0; i < slices && float(i) / slices < fillAmount; ++i) {
        // The last slice ends at the fill amount itself: 0.1 gives three whole slices and one from
        // 0.09375 to 0.1.
        float from = float(i) / slices, to = std::min(float(i + 1) / slices, fillAmount);
        // Each quad is the middle and three points on the rim; the halfway point only supplies the
        // fourth corner.
        piece.Quad(sprite->texture.get(), {middle, corner(from), corner((from + to) / 2), corner(to)});
    }
}

void RawImage::SetTexture(Shared<Texture> value) {
    if (texture == value) return;
    texture = std::move(value);
    Redraw();
}

void RawImage::Build(DrawPiece& piece) {
    // The whole texture is stretched over the box, whatever its proportions.
    if (texture) piece.Quad(texture.get(), rect().LocalBox(), Box{Vec2(0), Vec2(1)}, color);
}

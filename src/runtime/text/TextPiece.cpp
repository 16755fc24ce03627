/*
 * Keeps a text's quads and builds them anew only when the generation of the GlyphCache has moved
 * on. Piece compares generations, clears the old quads and runs the passes from back to front;
 * Draw walks the lines for one pass, and its Pen adds the quads to the layout's own piece. Places
 * count from the area's lower left corner, so moving the text as a whole needs no new quads.
 */
#include "runtime/text/GlyphCache.h"
#include "runtime/text/TextLayout.h"

// A text draws its shadow, then its outline, then itself.
struct TextLayout::Pass {
    Vec2 shift{0};
    float thicker = 0, soft = 0;
    std::optional<Color> color;  // none: each letter's own
};

// Puts glyphs of one style after the other, in pixels.
class TextLayout::Pen {
public:
    Pen(TextLayout& layout, const Pass& pass) : layout(layout), pass(pass) {}

    void Put(const Font::Glyph& glyph, uint32_t style, Vec2 at) {
        if (!glyph.face) return;
        // The sheet is kept while face and style stay the same. A new pen has no face, so its
        // first glyph always goes through Dress.
        if (glyph.face != face || style != dressed) Dress(*glyph.face, style);
        int fine = int(std::lround(at.x * float(steps)));
        // The mask gives the part of a pixel only if the number of steps is a power of two. With
        // one step it is always 0.
        int step = fine & (steps - 1);
        const GlyphCache::Glyph& drawn = sheet->Find(glyph.index, step);
        if (!drawn.page) return;
        float unit = 1 / layout.request.pixelsPerUnit;
        Vec2 pen{std::floor(float(fine) / float(steps)), at.y};
        Box place{(pen + drawn.place.min * stretch) * unit, (pen + drawn.place.max * stretch) * unit};
        uint32_t top = color, bottom = color;
        // Heights are measured from the baseline in units, as `capitals` is. Parts below the
        // baseline get the bottom color, parts above the capitals the top one.
        if (shaded) top = ColorAt(place.max.y - at.y * unit), bottom = ColorAt(place.min.y - at.y * unit);
        DrawVertex corners[4];
        // Texture rows run downwards while places run upwards, so the lower corners take uv.max.y.
        corners[0] = {place.min, {drawn.uv.min.x, drawn.uv.max.y}, bottom};
        corners[1] = {{place.min.x, place.max.y}, drawn.uv.min, top};
        corners[2] = {place.max, {drawn.uv.max.x, drawn.uv.min.y}, top};
        corners[3] = {{place.max.x, place.min.y}, drawn.uv.max, bottom};
        layout.piece.Quad(drawn.page, corners);
    }

private:
    void Dress(const FontFace& newFace, uint32_t newStyle) {
        constexpr float largest = 200;  // beyond that, a glyph is stretched
        face = &newFace;
        dressed = newStyle;
        const Style& style = layout.styles[newStyle];
        float pixels = layout.request.pixelsPerUnit, em = style.size * layout.scale * pixels;
        // Keeps the em asked of the sheet at 200 pixels or less; an em of 500 gives 2.5, by which
        // Put enlarges the quad.
        stretch = std::max(em / largest, 1.0f);
        steps = em < 48 ? GlyphCache::Sheet::steps : 1;
        auto fixed = [&](float length) { return uint16_t(std::lround(std::min(length * pixels / stretch, 100.0f) * 64)); };
        FontFace::Look look{uint32_t(std::lround(em / stretch * 64)), fixed(pass.thicker), fixed(pass.soft), style.slanted};
        sheet = &GlyphCache::Instance().SheetFor(newFace, look);
        base = pass.color.value_or(style.color);
        color = base.Packed();
        // Taken from the style's font, not from the glyph's face, so that letters from another
        // face share the same gradient.
        capitals = style.font->capHeight * style.size * layout.scale;
        const TextRequest& request = layout.request;
        shaded = !pass.color && (request.gradientTop != Color::White() || request.gradientBottom != Color::White());
    }
    // The gradient runs from the head of the capitals to their feet.
    uint32_t ColorAt(float height) const {
        float t = std::clamp(height / capitals, 0.0f, 1.0f);
        return (base * Mix(layout.request.gradientBottom, layout.request.gradientTop, t)).Packed();
    }

    TextLayout& layout;
    const Pass& pass;
    const FontFace* face = nullptr;
    uint32_t dressed = 0;
    GlyphCache::Sheet* sheet = nullptr;
    float stretch = 1, capitals = 1;
    int steps = 1;
    Color base;
    uint32_t color = 0;
    bool shaded = false;
};

const DrawPiece& TextLayout::Piece() {
    uint32_t generation = GlyphCache::Instance().generation();
    if (drawn == generation) return piece;
    // Noted before drawing: should looking up glyphs raise the generation meanwhile, the next call
    // sees a difference and draws again.
    drawn = generation;
    piece.Clear();
    float outline = request.outlineColor.a > 0 ? request.outlineWidth : 0;
    // The shadow is as thick as the outline, so it belongs to the whole outlined shape.
    if (request.shadowColor.a > 0) Draw({request.shadowOffset, outline, request.shadowSoft, request.shadowColor});
    if (outline > 0) Draw({Vec2(0), outline, 0, request.outlineColor});
    Draw({});
    return piece;
}

void TextLayout::Draw(const Pass& pass) {
    Pen pen(*this, pass);
    float pixels = request.pixelsPerUnit;
    Vec2 shift = glm::round(pass.shift * pixels);
    for (const Line& line : lines_) {
        float y = std::round(line.baseline * pixels) + shift.y, start = letters[line.first].x;
        // Letter places run on through the whole text, so the line's first one is subtracted
        // before scaling.
        auto place = [&](float x) { return Vec2((line.x + (x - start) * scale) * pixels + shift.x, y); };
        for (uint32_t i = line.first; i < line.end; ++i) pen.Put(*letters[i].glyph, letters[i].style, place(letters[i].x));
        if (line.dots) {
            // The dots are dressed like the line's first letter and stand where the first letter
            // left out would have stood. An uncut text has its end mark there.
            uint32_t style = letters[line.first].style;
            pen.Put(styles[style].font->GlyphFor(0x2026), style, place(letters[line.end].x));
        }
    }
}

/*
 * Turns a placed text into textured quads on a piece the caller owns. Draw lays up to three passes
 * over each other, back to front. Each pass walks the placed lines with a Pen of its own, which
 * looks glyphs up in GlyphCache sheets and adds a quad for those it finds. The pen reckons in
 * pixels and hands over units. Lines must be placed beforehand, as drawing only reads them.
 */
#include "runtime/text/GlyphCache.h"
#include "runtime/text/TextLayout.h"

// A text draws its shadow, then its outline, then itself.
struct TextLayout::Pass {
    Vec2 shift{0};
    float thicker = 0, soft = 0;
    std::optional<Color> color;  // none: each letter's own
};

// Writes glyphs with pixels as its measure, so that each stands sharp.
class TextLayout::Pen {
public:
    Pen(const TextLayout& layout, const Pass& pass, DrawPiece& piece)
        : layout(layout), request(layout.request), pass(pass), piece(piece) {}

    // Heights are whole pixels already; across, a small glyph may stand between two.
    void Put(const Font::Glyph& glyph, uint32_t style, Vec2 at) {
        // A glyph without a face leaves a gap: the letters after it keep their places, since these
        // come from the layout and not from the pen.
        if (!glyph.face) return;
        if (glyph.face != face || style != dressed) Dress(*glyph.face, style);
        // Counts in fractions of a pixel. With four steps, x = 10.3 gives 41: the glyph is drawn
        // for step 1 and stands at pixel 10. Below zero it holds too: -0.3 gives -1, so step 3 at
        // pixel -1.
        int fine = int(std::lround(at.x * float(steps)));
        const GlyphCache::Glyph& drawn = sheet->Find(glyph.index, fine & (steps - 1));
        if (!drawn.page) return;
        Vec2 pen{std::floor(float(fine) / float(steps)), at.y};
        float unit = 1 / request.pixelsPerUnit;
        Box place{(pen + drawn.place.min * stretch) * unit, (pen + drawn.place.max * stretch) * unit};
        uint32_t top = color, bottom = color;
        if (isShaded) {
            top = ColorAt(place.max.y - at.y * unit);
            bottom = ColorAt(place.min.y - at.y * unit);
        }
        DrawVertex corners[4];
        corners[0] = {place.min, {drawn.uv.min.x, drawn.uv.max.y}, bottom};
        corners[1] = {{place.min.x, place.max.y}, drawn.uv.min, top};
        corners[2] = {place.max, {drawn.uv.max.x, drawn.uv.min.y}, top};
        corners[3] = {{place.max.x, place.min.y}, drawn.uv.max, bottom};
        piece.Quad(drawn.page, corners);
    }

private:
    void Dress(const FontFace& newFace, uint32_t newStyle) {
        constexpr float largest = 200, lastFine = 48;  // beyond them glyphs are stretched, and stand on whole pixels
        face = &newFace;
        dressed = newStyle;
        const Style& style = layout.styles[newStyle];
        float em = style.size * layout.scale * request.pixelsPerUnit;
        // An em of 300 pixels is taken from the sheet for 200 and its quads grow by 1.5; up to 200
        // nothing is stretched.
        stretch = std::max(em / largest, 1.0f);
        steps = em < lastFine ? GlyphCache::Sheet::steps : 1;
        auto fixed = [&](float length) {
            // Lengths are divided by the stretch because the quad multiplies them again. The upper
            // bound keeps the result at 6400 or less, which fits 16 bits.
            return uint16_t(std::lround(std::clamp(length * request.pixelsPerUnit / stretch, 0.0f, 100.0f) * 64));
        };
        sheet = &GlyphCache::Instance().SheetFor(
            newFace, {uint32_t(std::lround(em / stretch * 64)), fixed(pass.thicker), fixed(pass.soft), style.slanted});
        base = pass.color.value_or(style.color);
        color = base.Packed();
        capitals = style.font->capHeight * style.size * layout.scale;
        // Shadow and outline bring their own color and so take no gradient. Two white ends would
        // change nothing, so the color is then packed just once per style.
        isShaded = !pass.color && (request.gradientTop != Color::White() || request.gradientBottom != Color::White());
    }
    // The gradient runs from the heads of the capitals to their feet.
    uint32_t ColorAt(float height) const {
        float part = std::clamp(height / capitals, 0.0f, 1.0f);
        return (base * Mix(request.gradientBottom, request.gradientTop, part)).Packed();
    }

    const TextLayout& layout;
    const TextRequest& request;
    const Pass& pass;
    DrawPiece& piece;
    const FontFace* face = nullptr;
    uint32_t dressed = 0;
    GlyphCache::Sheet* sheet = nullptr;
    float stretch = 1, capitals = 1;
    int steps = 1;
    Color base;
    uint32_t color = 0;
    bool isShaded = false;
};

void TextLayout::Draw(DrawPiece& piece, Vec2 corner) const {
    if (request.pixelsPerUnit <= 0) return;
    // A clear outline counts as no width, so it doesn't thicken the shadow either.
    float outline = request.outlineColor.a > 0 ? request.outlineWidth : 0;
    if (request.shadowColor.a > 0)
        DrawPass({request.shadowOffset, outline, request.shadowSoft, request.shadowColor}, piece, corner);
    if (outline > 0) DrawPass({Vec2(0), outline, 0, request.outlineColor}, piece, corner);
    DrawPass({}, piece, corner);
}

void TextLayout::DrawPass(const Pass& pass, DrawPiece& piece, Vec2 corner) const {
    Pen pen(*this, pass, piece);
    float pixels = request.pixelsPerUnit;
    Vec2 shift = glm::round(pass.shift * pixels);
    for (const Line& line : lines_) {
        // Takes away where the line began in the unbroken text. With a first letter at 120, scale
        // 0.5 and line.x 10, a letter at 140 lands at 10 + 20 * 0.5 = 20 from the corner.
        float left = corner.x + line.x - letters[line.first].x * scale;
        // Baseline and shift are rounded apart, so the shadow lies equally far from each line.
        float y = std::round((corner.y + line.baseline) * pixels) + shift.y;
        auto at = [&](const Letter& letter) { return Vec2((left + letter.x * scale) * pixels + shift.x, y); };
        for (uint32_t i = line.first; i < line.end; ++i) pen.Put(*letters[i].glyph, letters[i].style, at(letters[i]));
        if (line.dots) pen.Put(Dots(line), DotsStyle(line), at(letters[line.end]));
    }
}

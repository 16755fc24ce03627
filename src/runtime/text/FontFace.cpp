#include "runtime/text/FontFace.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_ADVANCES_H
#include FT_GLYPH_H
#include FT_OUTLINE_H
#include FT_STROKER_H
#include FT_TRUETYPE_TABLES_H

#include "runtime/base/Error.h"
#include "runtime/text/GlyphAtlas.h"

namespace {
FT_Library FreeType() {
    static FT_Library library = [] {
        FT_Library made = nullptr;
        if (FT_Init_FreeType(&made)) throw Error("the font library does not start");
        return made;
    }();
    return library;
}

struct GlyphEnd {
    void operator()(FT_Glyph glyph) const { FT_Done_Glyph(glyph); }
};
using GlyphPointer = std::unique_ptr<FT_GlyphRec_, GlyphEnd>;

void Thicken(GlyphPointer& glyph, int by) {
    static FT_Stroker stroker = [] {
        FT_Stroker made = nullptr;
        FT_Stroker_New(FreeType(), &made);
        return made;
    }();
    FT_Stroker_Set(stroker, by, FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
    FT_Glyph thick = glyph.get();
    if (FT_Glyph_StrokeBorder(&thick, stroker, false, false) == 0) glyph.reset(thick);
}

// A bell curve along one line of pixels, `step` apart.
void Fade(const uint8_t* from, uint8_t* to, int count, int step, const std::vector<float>& bell) {
    int reach = int(bell.size()) - 1;
    for (int i = 0; i < count; ++i) {
        float sum = from[i * step] * bell[0];
        for (int k = 1; k <= reach; ++k) {
            if (i >= k) sum += from[(i - k) * step] * bell[k];
            if (i + k < count) sum += from[(i + k) * step] * bell[k];
        }
        to[i * step] = uint8_t(std::min(sum + 0.5f, 255.0f));
    }
}

void Soften(FontFace::Picture& picture, float soft) {
    int reach = int(std::ceil(soft));
    std::vector<float> bell(reach + 1);
    float total = 0;
    for (int i = 0; i <= reach; ++i) {
        bell[i] = std::exp(-2 * float(i * i) / (soft * soft));
        total += i ? bell[i] * 2 : bell[i];
    }
    for (float& weight : bell) weight /= total;

    int width = picture.width + reach * 2, height = picture.height + reach * 2;
    std::vector<uint8_t> grown(size_t(width) * height), faded(grown.size());
    for (int y = 0; y < picture.height; ++y)
        std::copy_n(&picture.pixels[size_t(y) * picture.width], picture.width,
                    &grown[size_t(y + reach) * width + reach]);
    for (int y = 0; y < height; ++y) Fade(&grown[size_t(y) * width], &faded[size_t(y) * width], width, 1, bell);
    for (int x = 0; x < width; ++x) Fade(&faded[x], &grown[x], height, width, bell);
    picture = {width, height, picture.left - reach, picture.top + reach, std::move(grown)};
}
}  // namespace

FontFace::FontFace(std::string_view bytes, float thicker) : thicker(thicker) {
    auto* data = reinterpret_cast<const FT_Byte*>(bytes.data());
    if (FT_New_Memory_Face(FreeType(), data, FT_Long(bytes.size()), 0, &face)) throw Error("it is no font");
    if (!FT_IS_SCALABLE(face)) {
        FT_Done_Face(face);
        throw Error("it has no outlines");
    }
    float em = face->units_per_EM;
    if (auto* table = static_cast<TT_HoriHeader*>(FT_Get_Sfnt_Table(face, FT_SFNT_HHEA)))
        lineHeight = float(table->Ascender - table->Descender) / em;
    if (auto* table = static_cast<TT_OS2*>(FT_Get_Sfnt_Table(face, FT_SFNT_OS2)); table && table->sCapHeight)
        capHeight = table->sCapHeight / em;
}

FontFace::~FontFace() { FT_Done_Face(face); }

uint32_t FontFace::Index(char32_t character) const { return FT_Get_Char_Index(face, character); }

float FontFace::Advance(uint32_t glyph) const {
    FT_Fixed advance = 0;
    FT_Get_Advance(face, glyph, FT_LOAD_NO_SCALE, &advance);
    return float(advance) / face->units_per_EM;
}

float FontFace::Kerning(uint32_t left, uint32_t right) const {
    FT_Vector kerning{0, 0};
    FT_Get_Kerning(face, left, right, FT_KERNING_UNSCALED, &kerning);
    return float(kerning.x) / face->units_per_EM;
}

FontFace::Picture FontFace::Draw(uint32_t index, const Look& look, int shift) const {
    FT_Set_Char_Size(face, 0, look.size, 72, 72);
    // Fitted to the pixel rows, so that feet and heads of letters are sharp, but not to the columns: spacing stays
    // even.
    if (FT_Load_Glyph(face, index, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT)) return {};
    if (thicker > 0) FT_Outline_Embolden(&face->glyph->outline, FT_Pos(thicker * float(look.size)));
    FT_Glyph loaded = nullptr;
    if (FT_Get_Glyph(face->glyph, &loaded)) return {};
    GlyphPointer glyph(loaded);
    if (look.slanted) {
        FT_Matrix slant{0x10000, 0x3300, 0, 0x10000};
        FT_Glyph_Transform(glyph.get(), &slant, nullptr);
    }
    if (look.outline) Thicken(glyph, look.outline);
    FT_BBox box;
    FT_Glyph_Get_CBox(glyph.get(), FT_GLYPH_BBOX_PIXELS, &box);
    if (std::max(box.xMax - box.xMin, box.yMax - box.yMin) > GlyphAtlas::largest) return {};  // no room for it there

    FT_Glyph drawn = glyph.get();
    FT_Vector origin{shift, 0};
    if (FT_Glyph_To_Bitmap(&drawn, FT_RENDER_MODE_NORMAL, &origin, false)) return {};
    GlyphPointer keeper(drawn);
    auto* picture = reinterpret_cast<FT_BitmapGlyph>(drawn);
    const FT_Bitmap& bitmap = picture->bitmap;
    Picture result{int(bitmap.width), int(bitmap.rows), picture->left, picture->top, {}};
    result.pixels.resize(size_t(result.width) * result.height);
    for (int y = 0; y < result.height; ++y)
        std::copy_n(bitmap.buffer + y * bitmap.pitch, result.width, &result.pixels[size_t(y) * result.width]);
    if (look.soft && !result.pixels.empty()) Soften(result, look.soft / 64.0f);
    return result;
}

#pragma once
#include <unordered_map>

#include "runtime/text/FontFace.h"
#include "runtime/text/GlyphAtlas.h"

// The glyphs drawn so far, each at the very size, thickness and softness it shows with.
class GlyphCache {
public:
    struct Glyph {
        const Texture* page = nullptr;  // none: nothing to see
        Box uv;                         // upper left first
        Box place;                      // pixels from the pen, y up
    };
    // All glyphs of a face that look alike.
    class Sheet {
    public:
        Sheet(GlyphAtlas& atlas, const FontFace& face, const FontFace::Look& look)
            : atlas(atlas), face(face), look(look) {}
        // Small text stands between pixels; its glyphs come in so many steps.
        static constexpr int steps = 4;
        const Glyph& Find(uint32_t index, int step);

    private:
        Glyph Draw(uint32_t index, int step) const;

        GlyphAtlas& atlas;
        const FontFace& face;
        FontFace::Look look;
        std::unordered_map<uint32_t, Glyph> glyphs;
    };

    static GlyphCache& Instance();
    Sheet& SheetFor(const FontFace& face, const FontFace::Look& look);
    // Between frames: lets all glyphs go when too many gathered. Then every text must be drawn anew.
    bool Trim(size_t mostPages = 16);

private:
    struct Key {
        const FontFace* face;
        FontFace::Look look;
        bool operator==(const Key&) const = default;
    };
    struct Hash {
        size_t operator()(const Key& key) const;
    };
    GlyphAtlas atlas;
    std::unordered_map<Key, Sheet, Hash> sheets;
};

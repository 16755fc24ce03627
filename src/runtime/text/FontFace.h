#pragma once
#include <cstdint>
#include <string_view>
#include <vector>

struct FT_FaceRec_;

// One font file. Its measures are in ems: times the size of a text they are units.
class FontFace {
public:
    // `thicker` in ems fattens every stroke. Throws when it can't be read; the bytes must stay.
    explicit FontFace(std::string_view bytes, float thicker = 0);
    FontFace(const FontFace&) = delete;
    FontFace& operator=(const FontFace&) = delete;
    ~FontFace();

    uint32_t Index(char32_t character) const;  // 0: the face lacks it
    float Advance(uint32_t glyph) const;
    float Kerning(uint32_t left, uint32_t right) const;

    // How a glyph is drawn, in 64ths of a pixel.
    struct Look {
        uint32_t size = 0;     // of the em
        uint16_t outline = 0;  // how much thicker it is on every side
        uint16_t soft = 0;     // how far its rim fades
        bool slanted = false;
        bool operator==(const Look&) const = default;
    };
    struct Picture {
        int width = 0, height = 0;
        int left = 0, top = 0;        // of its upper left corner, from the pen, y up
        std::vector<uint8_t> pixels;  // coverage, rows from the top
    };
    Picture Draw(uint32_t glyph, const Look& look, int shift) const;  // shifted right by 64ths of a pixel

    float lineHeight = 1.2f, capHeight = 0.7f;

private:
    FT_FaceRec_* face = nullptr;
    float thicker;
};

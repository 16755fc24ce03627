#pragma once
#include <string_view>
#include <unordered_map>
#include <vector>

#include "runtime/object/Shared.h"
#include "runtime/text/FontFace.h"

// A face by its name in the theme, with others behind it for the characters it lacks.
class Font {
public:
    // "Bebas", "Lato", "LatoBold", "LatoBlack"; empty for any other name. Fonts stay for the life of the game.
    static Shared<Font> Find(std::string_view name);

    struct Glyph {
        const FontFace* face = nullptr;  // none: no font at all is there
        uint32_t index = 0;
        float advance = 0.5f;
    };
    const Glyph& GlyphFor(char32_t character);
    static float Kerning(const Glyph& left, const Glyph& right) {
        return left.face == right.face && left.face ? left.face->Kerning(left.index, right.index) : 0;
    }

    Font* bold = this;      // what stands out in a text of this font
    bool capitals = false;  // it writes nothing else
    // The line around a text, in ems. Capitals stand in its middle, so that labels sit right in their buttons.
    float ascent = 0.96f, descent = 0.24f, capHeight = 0.72f;

private:
    struct File {
        const char* name;
        float thicker = 0;  // so that it looks as heavy as the first one
    };
    static const FontFace* Open(const File& file);
    explicit Font(std::vector<File> files);
    static std::vector<Shared<Font>> LoadAll();
    Glyph Search(char32_t character) const;

    std::string name;
    std::vector<File> files;                  // the best first
    std::vector<std::optional<Glyph>> latin;  // the first 256 characters: nearly all texts need no more
    std::unordered_map<char32_t, Glyph> others;
};

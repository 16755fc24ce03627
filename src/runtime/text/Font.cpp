#include "runtime/text/Font.h"

#include "runtime/asset/Assets.h"
#include "runtime/base/Error.h"
#include "runtime/base/Log.h"

// Opened when the first character needs it: those for Hangul are large. A missing one is told once.
const FontFace* Font::Open(const File& file) {
    static auto* faces = new std::map<std::pair<std::string, float>, std::unique_ptr<FontFace>>;
    auto [place, isNew] = faces->try_emplace({file.name, file.thicker});
    if (!isNew) return place->second.get();
    if (auto bytes = Assets::Read(std::string("fonts/") + file.name)) try {
            place->second = std::make_unique<FontFace>(*bytes, file.thicker);
        } catch (const Error& error) {
            Log::Error(std::string("Font ") + file.name + " can't be read: " + error.what());
        }
    return place->second.get();
}

Font::Font(std::vector<File> list) : files(std::move(list)), latin(256) {
    const FontFace* face = Open(files[0]);
    if (!face) return;
    capHeight = face->capHeight;
    ascent = (face->lineHeight + capHeight) / 2;
    descent = face->lineHeight - ascent;
}

std::vector<Shared<Font>> Font::LoadAll() {
    auto made = [](std::string name, std::vector<File> files) {
        Shared<Font> font(new Font(std::move(files)));
        font->name = std::move(name);
        return font;
    };
    Shared<Font> bebas = made("Bebas", {{"BebasNeue-Bold.otf"}, {"NanumSquareB.ttf", 0.04f}, {"Lato-Black.ttf"}});
    Shared<Font> lato = made("Lato", {{"Lato-Regular.ttf"}, {"NanumSquareR.ttf"}});
    Shared<Font> bold = made("LatoBold", {{"Lato-Bold.ttf"}, {"NanumSquareB.ttf"}});
    Shared<Font> black = made("LatoBlack", {{"Lato-Black.ttf"}, {"NanumSquareB.ttf", 0.03f}});
    bebas->capitals = true;
    lato->bold = bold.get();
    bold->bold = black.get();
    return {bebas, lato, bold, black};
}

Shared<Font> Font::Find(std::string_view name) {
    static auto* fonts = new std::vector<Shared<Font>>(LoadAll());
    for (const Shared<Font>& font : *fonts)
        if (font->name == name) return font;
    return {};
}

const Font::Glyph& Font::GlyphFor(char32_t character) {
    if (character < latin.size()) {
        std::optional<Glyph>& glyph = latin[character];
        if (!glyph) glyph = Search(character);
        return *glyph;
    }
    auto [place, isNew] = others.try_emplace(character);
    if (isNew) place->second = Search(character);
    return place->second;
}

Font::Glyph Font::Search(char32_t character) const {
    for (const File& file : files)
        if (const FontFace* face = Open(file))
            if (uint32_t index = face->Index(character)) return {face, index, face->Advance(index)};
    const FontFace* first = Open(files[0]);  // its box for what is missing
    return first ? Glyph{first, 0, first->Advance(0)} : Glyph{};
}

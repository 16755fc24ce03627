#pragma once
#include <string>
#include <vector>

#include "runtime/base/Enum.h"
#include "runtime/draw/DrawList.h"
#include "runtime/text/Font.h"
#include "runtime/text/TextTag.h"

ENUM(TextAlign, TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight)

// What becomes of a text that is larger than its area.
ENUM(TextFit, Spill, Cut, Dots, Shrink)

struct TextRequest {
    std::string text;   // "\n" starts a new line
    Shared<Font> font;  // none: Lato
    float size = 16;    // of the em
    float pixelsPerUnit = 1;
    Color color;
    Color gradientTop, gradientBottom;  // the colour is multiplied by these
    Color outlineColor = Color::Clear();
    float outlineWidth = 0;
    Color shadowColor = Color::Clear();
    Vec2 shadowOffset{0, -2};
    float shadowSoft = 0;  // how far it fades
    TextAlign align = TextAlign::TopLeft;
    TextFit fit = TextFit::Spill;
    float smallestSize = 12;  // for TextFit::Shrink
    float lineSpacing = 1;    // times the font's own
    float letterSpacing = 0;
    bool wraps = false;
    bool tags = true;
    bool capitals = false;

    bool operator==(const TextRequest&) const = default;
};

// A text put into lines. Each step is done when it is asked for and kept until something it depends on changes;
// a layout that is used again allocates nothing.
class TextLayout {
public:
    struct Line {
        uint32_t first, end, next;  // letters; what stands between `end` and `next` broke the line
        float width, ascent, descent;
        float x = 0, baseline = 0;
        bool dots = false;
    };

    // Tells whether the request differs from the last one.
    bool Set(const TextRequest& request);
    float PreferredWidth() const { return preferredWidth; }  // with no line wrapped
    float PreferredHeight(float width) const;

    // Puts the text into an area whose lower left corner is 0, 0. All places below count from there.
    void Place(Vec2 area);
    const std::vector<Line>& lines() const { return lines_; }
    float shownSize() const { return styles[0].size * scale; }
    // Adds it to a piece whose origin will lie on a whole pixel; `corner` is the area's lower left one.
    void Draw(DrawPiece& piece, Vec2 corner) const;

    size_t letterCount() const { return letters.empty() ? 0 : letters.size() - 1; }
    Box CaretBefore(size_t letter) const;
    size_t CaretAt(Vec2 place) const;

private:
    struct Style {
        Font* font;
        float size;
        Color color;
        bool slanted = false;
        uint32_t outer = 0;
    };
    struct Letter {
        float x;  // as if the whole text were one line
        char32_t character;
        uint32_t style;
        const Font::Glyph* glyph;
    };
    struct Pass;
    class Pen;

    void Shape();
    uint32_t Enter(const TextTag& tag, uint32_t style);
    void AddLetter(char32_t character, uint32_t style, float& x);
    float WidthOf(uint32_t first, uint32_t end) const;
    Line LineOf(uint32_t first, uint32_t end, uint32_t next) const;
    Line NextLine(uint32_t first, float width) const;
    void Break(float width, std::vector<Line>& into) const;
    float HeightOf(const std::vector<Line>& lines) const;
    void BreakToSize(float size);
    bool Fits() const;
    void Shrink();
    void Shorten();
    void ShortenLine(Line& line);
    void Align();
    uint32_t DotsStyle(const Line& line) const;
    const Font::Glyph& Dots(const Line& line) const;
    void DrawPass(const Pass& pass, DrawPiece& piece, Vec2 corner) const;

    TextRequest request;
    std::vector<TextTag> tags;
    std::vector<Style> styles;    // the request's own first
    std::vector<Letter> letters;  // and one more that marks the end
    float preferredWidth = 0;

    Vec2 area{0};
    float scale = 1;
    std::vector<Line> lines_;
    bool placed = false;
};

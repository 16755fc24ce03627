/*
 * Checks text layout from measuring and wrapping to the pixels drawn. A TextLayout is given a
 * request with Set, which is enough to ask for preferred sizes and letter counts; Place then fits
 * it into an area, and only after that are its lines, carets and quads read. The helpers below
 * follow this order, and Painted carries it through to a PaintedText whose ink can be measured.
 */
#include "runtime/text/TextLayout.h"

#include <gmock/gmock.h>

#include "runtime/asset/Assets.h"
#include "runtime/base/Utf.h"
#include "runtime/text/GlyphCache.h"
#include "tests/runtime/text/PaintedText.h"

using testing::ElementsAreArray;

namespace {
TextRequest Request(std::string text, float size = 16, const char* font = "Lato") {
    TextRequest request;
    request.text = std::move(text);
    request.font = Font::Find(font);
    request.size = size;
    return request;
}

float WidthOf(std::string text, float size = 16, const char* font = "Lato") {
    TextLayout layout;
    layout.Set(Request(std::move(text), size, font));
    return layout.PreferredWidth();
}

std::vector<std::string> LinesOf(const TextLayout& layout, const std::string& text) {
    std::vector<std::string> lines;
    for (const TextLayout::Line& line : layout.lines()) {
        // Lines give their ends in letters, but substr needs bytes. For "경기 시" the end is 4
        // letters and 10 bytes, as each Korean letter takes 3 bytes in UTF-8.
        size_t start = Utf::Start(text, line.first).size(), end = Utf::Start(text, line.end).size();
        lines.push_back(text.substr(start, end - start) + (line.dots ? "…" : ""));
    }
    return lines;
}

DrawPiece Drawn(const TextLayout& layout) {
    DrawPiece piece;
    layout.Draw(piece, Vec2(0));
    return piece;
}

PaintedText Painted(TextLayout& layout, Vec2 area, float pixelsPerUnit = 1) {
    layout.Place(area);
    // The size is cut to whole pixels: an area of 120 by 54 at 1.5 pixels per unit gives 180 by
    // 81. A test that scans the edges must work out its size in the same way.
    PaintedText painted(int(area.x * pixelsPerUnit), int(area.y * pixelsPerUnit), Color::Hex(0));
    painted.Paint(Drawn(layout), pixelsPerUnit);
    return painted;
}
}  // namespace

TEST(Text, MeasuresAsTheFontsSay) {
    for (const char* font : {"Bebas", "Lato", "LatoBold", "LatoBlack"}) {
        SCOPED_TRACE(font);
        EXPECT_FLOAT_EQ(WidthOf("1,111", 20, font), WidthOf("7,408", 20, font));  // columns of numbers align
        // The pair is set closer together than its two letters would be apart.
        EXPECT_LT(WidthOf("AV", 20, font), WidthOf("A", 20, font) + WidthOf("V", 20, font));
        EXPECT_NEAR(WidthOf("Rexball", 40, font), WidthOf("Rexball", 20, font) * 2, 0.01f);
    }
    // In this font small letters measure the same as capitals, accented ones too.
    EXPECT_FLOAT_EQ(WidthOf("Play é", 20, "Bebas"), WidthOf("PLAY É", 20, "Bebas"));
    EXPECT_EQ(Font::Find("Comic"), nullptr);
}

TEST(Text, WrapsWhereAReaderExpects) {
    struct Case {
        std::string text;
        std::string widest;  // what just fits
        std::vector<std::string> lines;
    };
    // A space at a break stays with the line before it and may hang over the edge: "one two " is
    // wider than the area, which just fits "one two". A newline belongs to no line, but one at the
    // end of the text opens an empty last line. A word too wide for the area is split between
    // letters, a hyphen before a number stays with it, and an empty text still has one line.
    const Case cases[] = {
        {"one two three", "one two", {"one two ", "three"}},
        {"one two", "one tw", {"one ", "two"}},
        {"one\ntwo\n", "one two", {"one", "two", ""}},
        {"\n\na", "a", {"", "", "a"}},
        {"two-thirds", "two-th", {"two-", "thirds"}},
        {"home -5", "home -", {"home ", "-5"}},
        {"unbelievable", "unbe", {"unbe", "lieva", "ble"}},
        {"나만의 팀으로", "나만의 팀", {"나만의 팀", "으로"}},
        {"경기 시작!", "경기 시작", {"경기 시", "작!"}},  // no line starts with a mark
        {"", "a", {""}},
    };
    for (const Case& c : cases) {
        TextLayout layout;
        TextRequest request = Request(c.text);
        request.wraps = true;
        layout.Set(request);
        // The area is exactly as wide as the text said to fit, so a layout that breaks too early
        // fails as well as one that breaks too late.
        layout.Place({WidthOf(c.widest), 100});
        EXPECT_THAT(LinesOf(layout, c.text), ElementsAreArray(c.lines)) << c.text;
    }
}

TEST(Text, PreferredSizeIsWhatItTakes) {
    const std::string text = "The last light over a ballpark, 경기 시작";
    TextLayout layout;
    TextRequest request = Request(text);
    request.wraps = true;
    layout.Set(request);
    // The height depends on the width offered. At the full width the text takes one line, and one
    // unit less pushes it into two.
    float whole = layout.PreferredWidth(), line = layout.PreferredHeight(whole);
    EXPECT_NEAR(line, 16 * 1.2f, 0.1f);
    layout.Place({whole, line});
    EXPECT_EQ(layout.lines().size(), 1u);
    EXPECT_NEAR(layout.PreferredHeight(whole - 1), line * 2, 0.01f);
    layout.Set(Request(""));
    // An empty text asks for no height, even though a placed one has a line.
    EXPECT_EQ(layout.PreferredHeight(100), 0);
}

TEST(Text, OnlyWholeTagsDress) {
    struct Case {
        std::string text, shown;
    };
    // A tag dresses the text only if it is known, has a valid value and is closed. Otherwise its
    // characters are shown and counted like any others.
    const Case cases[] = {
        {"<b>a</b>b", "ab"},
        {"<color=#FF0000>a<i>b</i></color>", "ab"},
        {"<size=20>a</size><color=#FF000080>b</color>", "ab"},
        {"a < b > c <b>", "a < b > c <b>"},
        {"<u>a</u>", "<u>a</u>"},
        {"<b>a", "<b>a"},
        {"a</b>", "a</b>"},
        {"<color=red>a</color>", "<color=red>a</color>"},
        {"<size=>a</size>", "<size=>a</size>"},
        {"<size=1e9>a</size>", "<size=1e9>a</size>"},
        {"<b><i>a</b></i>", "<i>a</i>"},  // the pair that closes first counts
        {"<b", "<b"},
    };
    for (const Case& c : cases) {
        TextLayout layout;
        layout.Set(Request(c.text));
        // Compares only the number of letters, so the shown text in each case stands for its
        // length.
        EXPECT_EQ(layout.letterCount(), Utf::Count(c.shown)) << c.text;
    }
    EXPECT_FLOAT_EQ(WidthOf("<size=32>a</size>"), WidthOf("a", 32));
    EXPECT_FLOAT_EQ(WidthOf("<b>a</b>"), WidthOf("a", 16, "LatoBold"));

    TextLayout layout;
    TextRequest request = Request("a<color=#FF0000>b<color=#00FF0080>c</color>d</color>e");
    request.color = Color::Hex(0x0000FF, 0.5f);
    layout.Set(request);
    layout.Place({100, 20});
    std::vector<uint32_t> colors;
    DrawPiece piece = Drawn(layout);
    for (size_t i = 0; i < piece.vertices.size(); i += 4) colors.push_back(piece.vertices[i].color);
    // Colours are packed with red in the lowest byte. The tag for b changes the colour but keeps
    // the request's alpha of 0.5, giving 0x80. The tag for c has an alpha of its own, 0x80, which
    // is multiplied by that 0.5 to give 0x40. After each closing tag the colour around it returns.
    EXPECT_THAT(colors, ElementsAreArray({0x80FF0000u, 0x800000FFu, 0x4000FF00u, 0x800000FFu, 0x80FF0000u}));
    request.tags = false;
    layout.Set(request);
    // With tags off every character counts, and as the text is plain ASCII its bytes equal its
    // letters.
    EXPECT_EQ(layout.letterCount(), request.text.size());
}

TEST(Text, TooLongTextsStayInTheirArea) {
    const std::string text = "A long name for a small club";
    const Vec2 area{100, 20};
    TextRequest request = Request(text);
    TextLayout layout;
    // The request is shared between the calls, so a smallestSize set further down holds for the
    // calls after it.
    auto lines = [&](TextFit fit, bool wraps) {
        request.fit = fit;
        request.wraps = wraps;
        layout.Set(request);
        layout.Place(area);
        return LinesOf(layout, text);
    };
    EXPECT_THAT(lines(TextFit::Spill, false), ElementsAreArray({text}));
    EXPECT_THAT(lines(TextFit::Cut, false), ElementsAreArray({"A long name f"}));
    EXPECT_LE(layout.lines()[0].width, area.x);
    EXPECT_THAT(lines(TextFit::Dots, false), ElementsAreArray({"A long name…"}));
    EXPECT_LE(layout.lines()[0].width, area.x);
    // Wrapping changes nothing here: a line at size 16 is about 19.2 high, so an area 20 high has
    // room for only one, and the dots go on that.
    EXPECT_THAT(lines(TextFit::Dots, true), ElementsAreArray({"A long name…"}));

    request.smallestSize = 8;
    EXPECT_THAT(lines(TextFit::Shrink, false), ElementsAreArray({text}));
    EXPECT_LE(layout.lines()[0].width, area.x);
    // The size found must also be the largest that fits, within one unit.
    EXPECT_GT(WidthOf(text, layout.shownSize() + 1), area.x);
    request.smallestSize = 14;
    // Shrinking stops at the smallest size. What is still too long at 14 is then cut with dots.
    EXPECT_THAT(lines(TextFit::Shrink, false), ElementsAreArray({"A long name f…"}));
    EXPECT_EQ(layout.shownSize(), 14);
}

TEST(Text, CaretsFindTheirLetters) {
    const std::string text = "Kim 이정\n후 batting";
    TextLayout layout;
    TextRequest request = Request(text);
    request.align = TextAlign::Center;
    layout.Set(request);
    layout.Place({200, 60});
    // Runs up to and including the letter count, since there is a caret after the last letter too.
    for (size_t i = 0; i <= layout.letterCount(); ++i) {
        Box caret = layout.CaretBefore(i);
        EXPECT_EQ(layout.CaretAt(caret.center()), i);
        // Carets move right from letter to letter, except for the first, which has none before it,
        // and number 7, which follows the newline at 6 and starts again at the left of the second
        // line.
        if (i != 0 && i != 7) {
            EXPECT_GT(caret.min.x, layout.CaretBefore(i - 1).min.x);
        }
    }
    // Points outside the text go to the nearest end: y grows upwards, so this one is above and to
    // the left.
    EXPECT_EQ(layout.CaretAt({-50, 500}), 0u);
    EXPECT_EQ(layout.CaretAt({500, -50}), layout.letterCount());
}

TEST(Text, ShowsSharpAndInTheMiddle) {
    for (float pixelsPerUnit : {1.0f, 1.5f}) {
        TextLayout layout;
        TextRequest request = Request("HEH", 26, "Bebas");
        request.align = TextAlign::Center;
        request.pixelsPerUnit = pixelsPerUnit;
        layout.Set(request);
        PaintedText painted = Painted(layout, {120, 54}, pixelsPerUnit);
        int width = int(120 * pixelsPerUnit), height = int(54 * pixelsPerUnit);
        // Each edge moves inwards until it meets a row or column with ink, so the loops rely on
        // the text having been drawn.
        int bottom = 0, top = height, left = 0, right = width;
        while (painted.Ink(0, bottom, width, bottom + 1) == 0) ++bottom;
        while (painted.Ink(0, top - 1, width, top) == 0) --top;
        while (painted.Ink(left, 0, left + 1, height) == 0) ++left;
        while (painted.Ink(right - 1, 0, right, height) == 0) --right;
        // The space left over may be an odd number of pixels, so the two sides may differ by one.
        EXPECT_NEAR(bottom, height - top, 1.01);
        EXPECT_NEAR(left, width - right, 2.01);
        // The capitals are 0.7 of the font size high: 18.2 pixels at one pixel per unit, 27.3 at
        // one and a half.
        EXPECT_NEAR(top - bottom, 26 * 0.7 * pixelsPerUnit, 1.01);
        // The feet of the letters end with a pixel row: full ink at once.
        EXPECT_GT(painted.Ink(0, bottom, width, bottom + 1), painted.Ink(0, bottom + 3, width, bottom + 4) * 0.9f);
    }
}

TEST(Text, EveryCharacterShowsSomething) {
    for (const char* font : {"Bebas", "Lato", "LatoBold", "LatoBlack"})
        for (const char* text : {"a", "한", "▲", "★", "→", "é", "\U0001F3DF"}) {
            TextLayout layout;
            layout.Set(Request(text, 20, font));
            // Ink is summed over the pixels, so 5 is as much as five pixels of full difference.
            // This tells a drawn character from an empty one, not whether it is the right one.
            EXPECT_GT(Painted(layout, {30, 30}).Ink(0, 0, 30, 30), 5) << font << " " << text;
        }
}

TEST(Text, ShadowAndOutlineReachAsFarAsAsked) {
    TextRequest request = Request("I", 40, "Bebas");
    request.align = TextAlign::Center;
    // Gives the first column from the left with noticeable ink, so a smaller number means a
    // farther reach. The threshold passes over the faintest edge of a blur.
    auto reach = [&] {
        TextLayout layout;
        layout.Set(request);
        PaintedText painted = Painted(layout, {60, 60});
        int left = 0;
        while (left < 60 && painted.Ink(left, 0, left + 1, 60) < 0.2f) ++left;
        return left;
    };
    int plain = reach();
    request.outlineColor = Color::White();
    request.outlineWidth = 3;
    EXPECT_NEAR(plain - reach(), 3, 1);
    request.shadowColor = Color::White();
    request.shadowOffset = {-4, 0};
    // The shadow is cast by the outlined letter, so the offset of 4 adds to the outline's 3.
    EXPECT_NEAR(plain - reach(), 7, 1);
    request.shadowSoft = 8;
    EXPECT_NEAR(plain - reach(), 14, 2);
}

TEST(Text, IsLaidOutOnlyWhenSomethingChanged) {
    TextLayout layout;
    TextRequest request = Request("Lineup saved");
    // No font is needed, as Set only has to tell whether the request differs from the last one.
    request.font = {};
    EXPECT_TRUE(layout.Set(request));
    EXPECT_FALSE(layout.Set(request));
    request.color = Color::Hex(0xFFB640);
    EXPECT_TRUE(layout.Set(request));
}

TEST(Text, DrawsAgainAfterTheGlyphsWereLetGo) {
    TextLayout layout;
    layout.Set(Request("Lineup saved"));
    float ink = Painted(layout, {200, 20}).Ink(0, 0, 200, 20);
    EXPECT_GT(ink, 50);
    EXPECT_FALSE(GlyphCache::Instance().Trim());
    // A limit of 0 lets the glyphs go that the plain Trim kept. The layout is not set again, so
    // painting it must bring them back by itself, with exactly the same ink.
    EXPECT_TRUE(GlyphCache::Instance().Trim(0));
    EXPECT_EQ(Painted(layout, {200, 20}).Ink(0, 0, 200, 20), ink);
}

// Fonts come from a friend's machine, too.
TEST(Text, AFontMadeToHarmDrawsNothing) {
    // This is a bitmap font in the BDF text format, which FontFace refuses as soon as it is built.
    const std::string pixels =
        "STARTFONT 2.1\nFONT x\nSIZE 16 75 75\nFONTBOUNDINGBOX 16 16 0 0\nSTARTPROPERTIES 2\nFONT_ASCENT 16\n"
        "FONT_DESCENT 0\nENDPROPERTIES\nCHARS 1\nSTARTCHAR A\nENCODING 65\nSWIDTH 500 0\nDWIDTH 16 0\n"
        "BBX 16 4 0 0\nBITMAP\nFFFF\nFFFF\nFFFF\nFFFF\nENDCHAR\nENDFONT\n";
    EXPECT_THROW(FontFace{pixels}, Error);

    // With so few units in an em a letter is as wide as a stadium.
    constexpr size_t emInHead = 18;
    std::string huge(*Assets::Read("fonts/Lato-Black.ttf"));
    // In a TrueType file the table directory comes first. Each entry holds a tag and a checksum of
    // 4 bytes each, then the table's offset, so the offset lies 8 bytes after the start of the
    // tag.
    const auto* place = reinterpret_cast<const uint8_t*>(&huge[huge.find("head") + 8]);
    const size_t head = size_t(place[0]) << 24 | size_t(place[1]) << 16 | size_t(place[2]) << 8 | place[3];
    // Numbers in the file have their high byte first, so these two bytes make 16 units to an em.
    // The string is a copy, and the asset itself stays as it was.
    huge[head + emInHead] = 0;
    huge[head + emInHead + 1] = 16;
    const FontFace face(huge);
    // The changed font still opens; it is the drawing of the oversized letter that comes back
    // empty.
    EXPECT_TRUE(face.Draw(face.Index('W'), {.size = 100 * 64}, 0).pixels.empty());
}

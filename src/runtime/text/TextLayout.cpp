#include "runtime/text/TextLayout.h"

#include <limits>

#include "runtime/base/Utf.h"

namespace {
constexpr float endless = std::numeric_limits<float>::max();
constexpr float slack = 0.05f;  // a text always fits the width it asked for

bool IsSpace(char32_t c) { return c == ' ' || c == '\t' || c == 0x3000; }
bool IsSilent(char32_t c) {
    return c < ' ' || (c >= 0x200B && c <= 0x200F) || (c >= 0xFE00 && c <= 0xFE0F) || c == 0xFEFF;
}
// Scripts that may part between any two characters: Hangul, Kana, Han.
bool PartsAnywhere(char32_t c) {
    return (c >= 0x1100 && c < 0x1200) || (c >= 0x3040 && c < 0xA4D0) || (c >= 0xAC00 && c < 0xD7B0) ||
           (c >= 0xF900 && c < 0xFB00) || (c >= 0x20000 && c < 0x30000);
}
bool IsAnyOf(std::u32string_view set, char32_t c) { return set.find(c) != set.npos; }

bool MayBreakBetween(char32_t left, char32_t right) {
    if (IsSpace(right)) return false;
    if (IsSpace(left)) return true;
    if (left < 0x80 && right < 0x80) return left == '-' && std::isalpha(int(right));
    if (!PartsAnywhere(left) && !PartsAnywhere(right)) return left == U'–' || left == U'—';
    return !IsAnyOf(U".,!?:;%)]}>~'\"…’”»、。」』】〉》", right) && !IsAnyOf(U"([{<'\"‘“«「『【〈《", left);
}

char32_t Capital(char32_t c) {
    if (c < 0x80) return c >= 'a' && c <= 'z' ? c - 32 : c;
    if ((c >= 0xE0 && c <= 0xFE && c != 0xF7) || (c >= 0x3B1 && c <= 0x3C9 && c != 0x3C2) || (c >= 0x430 && c <= 0x44F))
        return c - 32;
    bool pairsEven = (c >= 0x100 && c <= 0x137 && c != 0x131) || (c >= 0x14A && c <= 0x177);
    bool pairsOdd = (c >= 0x139 && c <= 0x148) || (c >= 0x179 && c <= 0x17E);
    return (pairsEven && c % 2 == 1) || (pairsOdd && c % 2 == 0) ? c - 1 : c;
}
}  // namespace

bool TextLayout::Set(const TextRequest& wanted) {
    if (!letters.empty() && wanted == request) return false;
    request = wanted;
    Shape();
    placed = false;
    return true;
}

void TextLayout::Shape() {
    tags.clear();
    if (request.tags) TextTag::FindAll(request.text, tags);
    Font* font = request.font ? request.font.get() : Font::Find("Lato").get();
    styles.assign(1, {font, std::max(request.size, 1.0f), request.color});
    letters.clear();
    std::string_view text = request.text;
    uint32_t style = 0;
    float x = 0;
    auto tag = tags.begin();
    for (size_t at = 0; at < text.size();) {
        while (tag != tags.end() && (tag->start < at || !tag->paired)) ++tag;
        if (tag != tags.end() && tag->start == at) {
            style = tag->closes ? styles[style].outer : Enter(*tag, style);
            at = tag->end;
        } else {
            AddLetter(Utf::Next(text, at), style, x);
        }
    }
    letters.push_back({x, 0, style, nullptr});

    preferredWidth = 0;
    for (uint32_t first = 0; first < letterCount();) {
        Line line = NextLine(first, endless);
        preferredWidth = std::max(preferredWidth, line.width);
        first = line.next;
    }
}

uint32_t TextLayout::Enter(const TextTag& tag, uint32_t outer) {
    Style style = styles[outer];
    style.outer = outer;
    switch (tag.kind) {
        case TextTag::Kind::Bold: style.font = style.font->bold; break;
        case TextTag::Kind::Slanted: style.slanted = true; break;
        case TextTag::Kind::Size: style.size = tag.size; break;
        case TextTag::Kind::Color: style.color = tag.color.WithAlpha(tag.color.a * request.color.a); break;
    }
    styles.push_back(style);
    return uint32_t(styles.size() - 1);
}

void TextLayout::AddLetter(char32_t character, uint32_t index, float& x) {
    static const Font::Glyph silent{nullptr, 0, 0};
    const Style& style = styles[index];
    if (request.capitals || style.font->capitals) character = Capital(character);
    if (IsSilent(character) && character != '\t') {
        letters.push_back({x, character, index, &silent});
        return;
    }
    const Font::Glyph& glyph = style.font->GlyphFor(character == '\t' ? ' ' : character);
    if (!letters.empty()) x += Font::Kerning(*letters.back().glyph, glyph) * style.size;
    letters.push_back({x, character, index, &glyph});
    x += glyph.advance * style.size * (character == '\t' ? 4 : 1) + request.letterSpacing;
}

float TextLayout::WidthOf(uint32_t first, uint32_t end) const {
    while (end > first && IsSpace(letters[end - 1].character)) --end;
    return end > first ? letters[end].x - letters[first].x - request.letterSpacing : 0;
}

TextLayout::Line TextLayout::LineOf(uint32_t first, uint32_t end, uint32_t next) const {
    Line line{first, end, next, WidthOf(first, end), 0, 0};
    uint32_t seen = ~0u;
    for (uint32_t i = first; i < std::max(end, first + 1); ++i) {
        if (letters[i].style == seen) continue;
        seen = letters[i].style;
        const Style& style = styles[seen];
        line.ascent = std::max(line.ascent, style.font->ascent * style.size);
        line.descent = std::max(line.descent, style.font->descent * style.size);
    }
    return line;
}

TextLayout::Line TextLayout::NextLine(uint32_t first, float width) const {
    uint32_t count = uint32_t(letterCount()), breakable = first, i = first;
    for (; i < count && letters[i].character != '\n'; ++i) {
        if (i > first && MayBreakBetween(letters[i - 1].character, letters[i].character)) breakable = i;
        if (IsSpace(letters[i].character) || WidthOf(first, i + 1) <= width + slack) continue;
        uint32_t end = breakable > first ? breakable : std::max(i, first + 1);  // a word wider than all is parted
        if (end < count) return LineOf(first, end, end);
    }
    return LineOf(first, i, i + 1);
}

void TextLayout::Break(float width, std::vector<Line>& into) const {
    into.clear();
    for (uint32_t first = 0; first < letters.size();) {
        into.push_back(NextLine(first, width));
        first = into.back().next;
    }
}

float TextLayout::HeightOf(const std::vector<Line>& lines) const {
    float height = 0;
    for (const Line& line : lines)
        height += (line.ascent + line.descent) * (&line == &lines.back() ? 1 : request.lineSpacing);
    return height;
}

float TextLayout::PreferredHeight(float width) const {
    static std::vector<Line> measured;
    if (letterCount() == 0) return 0;
    Break(request.wraps ? width : endless, measured);
    return HeightOf(measured);
}

void TextLayout::Place(Vec2 wanted) {
    if (placed && wanted == area) return;
    placed = true;
    area = wanted;
    BreakToSize(styles[0].size);
    if (request.fit == TextFit::Shrink && !Fits()) Shrink();
    if (request.fit != TextFit::Spill) Shorten();
    Align();
}

// All widths grow with the size, so a smaller text in this area breaks as the full one does in a larger area.
void TextLayout::BreakToSize(float size) {
    scale = size / styles[0].size;
    Break(request.wraps ? area.x / scale : endless, lines_);
}

bool TextLayout::Fits() const {
    if (HeightOf(lines_) * scale > area.y + slack) return false;
    return std::all_of(lines_.begin(), lines_.end(),
                       [&](const Line& line) { return line.width * scale <= area.x + slack; });
}

void TextLayout::Shrink() {
    float full = styles[0].size;
    int low = int(std::clamp(request.smallestSize, 1.0f, full)), high = int(std::ceil(full)) - 1;
    while (low < high) {
        int middle = (low + high + 1) / 2;
        BreakToSize(float(middle));
        if (Fits())
            low = middle;
        else
            high = middle - 1;
    }
    BreakToSize(float(low));
}

void TextLayout::Shorten() {
    size_t shown = 0;
    for (float height = 0; shown < lines_.size(); ++shown) {
        const Line& line = lines_[shown];
        if (shown > 0 && (height + line.ascent + line.descent) * scale > area.y + slack) break;
        height += (line.ascent + line.descent) * request.lineSpacing;
    }
    bool dropped = shown < lines_.size();
    lines_.resize(shown);
    for (Line& line : lines_)
        if (line.width * scale > area.x + slack || (dropped && &line == &lines_.back())) ShortenLine(line);
}

// They look like the last letter before them.
uint32_t TextLayout::DotsStyle(const Line& line) const {
    return letters[line.end > line.first ? line.end - 1 : line.end].style;
}
const Font::Glyph& TextLayout::Dots(const Line& line) const { return styles[DotsStyle(line)].font->GlyphFor(U'…'); }

void TextLayout::ShortenLine(Line& line) {
    line.dots = request.fit != TextFit::Cut;
    auto width = [&] {
        float tail = line.dots ? Dots(line).advance * styles[DotsStyle(line)].size : 0;
        return WidthOf(line.first, line.end) + tail;
    };
    while (line.end > line.first && width() * scale > area.x + slack) --line.end;
    while (line.end > line.first && IsSpace(letters[line.end - 1].character)) --line.end;
    line.width = width();
}

void TextLayout::Align() {
    int column = +request.align % 3, row = +request.align / 3;
    float top = area.y - (area.y - HeightOf(lines_) * scale) * float(row) / 2;
    for (Line& line : lines_) {
        line.width *= scale;
        line.ascent *= scale;
        line.descent *= scale;
        line.x = (area.x - line.width) * float(column) / 2;
        line.baseline = top - line.ascent;
        top -= (line.ascent + line.descent) * request.lineSpacing;
    }
}

Box TextLayout::CaretBefore(size_t letter) const {
    const Line* line = &lines_.front();
    for (const Line& other : lines_)
        if (other.first <= letter) line = &other;
    size_t inside = std::clamp<size_t>(letter, line->first, line->end);
    float x = line->x + (letters[inside].x - letters[line->first].x) * scale;
    return {{x, line->baseline - line->descent}, {x, line->baseline + line->ascent}};
}

size_t TextLayout::CaretAt(Vec2 place) const {
    const Line* line = &lines_.front();
    for (const Line& other : lines_)
        if (place.y < line->baseline - line->descent) line = &other;
    size_t nearest = line->first;
    float best = endless;
    for (size_t i = line->first; i <= line->end; ++i) {
        float distance = std::abs(CaretBefore(i).min.x - place.x);
        if (distance < best) {
            best = distance;
            nearest = i;
        }
    }
    return nearest;
}

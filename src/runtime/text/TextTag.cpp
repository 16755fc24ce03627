/*
 * Finds the tags in a text and pairs each closing one with the innermost open tag of its kind.
 * FindAll looks at every "<", lets Read judge what follows, and records known tags in text order,
 * paired or not. Open tags are chained through `outer`, which serves as a stack.
 */
#include "runtime/text/TextTag.h"

#include <array>
#include <charconv>

bool TextTag::Read(std::string_view inside, TextTag& tag) {
    constexpr std::pair<std::string_view, Kind> names[] = {
        {"b", Kind::Bold}, {"i", Kind::Slanted}, {"size", Kind::Size}, {"color", Kind::Color}};
    tag.closes = inside.starts_with('/');
    if (tag.closes) inside.remove_prefix(1);
    size_t equals = std::min(inside.find('='), inside.size());
    // The value keeps its "=", so "b" is accepted while "b=" is not.
    std::string_view name = inside.substr(0, equals), value = inside.substr(equals);
    for (auto [known, kind] : names) {
        if (name != known) continue;
        tag.kind = kind;
        if (tag.closes || kind == Kind::Bold || kind == Kind::Slanted) return value.empty();
        if (value.empty()) return false;
        value.remove_prefix(1);
        if (kind == Kind::Color) {
            auto color = ::Color::Parse(value);
            if (color) tag.color = *color;
            return color.has_value();
        }
        auto [end, error] = std::from_chars(value.data(), value.data() + value.size(), tag.size);
        // The number must use up the whole value: "20" passes, "20px" doesn't.
        return error == std::errc() && end == value.data() + value.size() && tag.size >= 1 && tag.size <= 500;
    }
    return false;
}

void TextTag::FindAll(std::string_view text, std::vector<TextTag>& tags) {
    constexpr size_t longest = 24;
    tags.clear();
    std::array<int, 4> open{};  // how many of each kind
    int innermost = -1;
    for (size_t at = text.find('<'); at != text.npos; at = text.find('<', at + 1)) {
        // The ">" must be among these 24 characters, which leaves 22 for the inside. For "<b>" the
        // length is 2 and the end 3 past the start.
        size_t length = text.substr(at, longest).find('>');
        TextTag tag;
        if (length == text.npos || !Read(text.substr(at + 1, length - 1), tag)) continue;
        tag.start = at;
        tag.end = at + length + 1;
        if (!tag.closes) {
            tag.outer = innermost;
            innermost = int(tags.size());
            ++open[size_t(tag.kind)];
        } else if (open[size_t(tag.kind)]) {
            // Tags left open inside it never find their end.
            while (tags[innermost].kind != tag.kind) {
                --open[size_t(tags[innermost].kind)];
                innermost = tags[innermost].outer;
            }
            tag.paired = tags[innermost].paired = true;
            --open[size_t(tag.kind)];
            innermost = tags[innermost].outer;
        }
        tags.push_back(tag);
    }
}

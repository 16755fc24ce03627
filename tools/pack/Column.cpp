#include "tools/pack/Column.h"

#include <algorithm>
#include <charconv>
#include <cstdint>
#include <limits>

#include "runtime/base/Error.h"

namespace {
template <class T>
bool Reads(std::string_view cell) {
    T value;
    auto [end, error] = std::from_chars(cell.data(), cell.data() + cell.size(), value);
    return error == std::errc() && end == cell.data() + cell.size();
}

template <class T>
std::optional<std::string> WrongNumber(std::string_view cell) {
    if (Reads<T>(cell)) return {};
    using Limits = std::numeric_limits<T>;
    return "is no whole number from " + std::to_string(Limits::min()) + " to " + std::to_string(Limits::max());
}

std::optional<std::string> WrongBool(std::string_view cell) {
    std::string lower(cell);
    std::ranges::transform(lower, lower.begin(), [](unsigned char c) { return std::tolower(c); });
    if (lower == "true" || lower == "false") return {};
    return "is neither True nor False";
}

std::optional<std::string> WrongEnum(std::string_view cell, const std::string& names) {
    bool isName =
        !cell.empty() && std::ranges::all_of(cell, [](unsigned char c) { return std::isalnum(c) || c == '_'; });
    if (!isName && !Reads<int>(cell)) return "is neither a name nor a number";
    if (names.empty() || ("|" + names + "|").find("|" + std::string(cell) + "|") != std::string::npos) return {};
    return "is none of " + names;
}
}  // namespace

Column::Column(std::string name, std::string_view type) : name(std::move(name)) {
    auto takeEnd = [&](std::string_view end) {
        bool there = type.ends_with(end);
        if (there) type.remove_suffix(end.size());
        return there;
    };
    repeats = takeEnd("...");
    optional = takeEnd("?");
    size_t colon = type.find(':');
    kind = type.substr(0, colon);
    if (colon != type.npos) of = type.substr(colon + 1);

    auto isOneOf = [&](std::initializer_list<std::string_view> kinds) {
        return std::ranges::find(kinds, kind) != kinds.end();
    };
    bool plain = isOneOf({"id", "int", "long", "byte", "ushort", "float", "bool", "text", "enum", "sprite"});
    bool withMore = isOneOf({"enum", "ref", "sprite", "file"});
    if (of.empty() ? !plain : !withMore)
        throw Error("column " + this->name + " has the unknown type \"" + std::string(type) + "\". There are " +
                    std::string(types) + "; ? after one lets cells be empty, ... repeats the last one.");
}

std::optional<std::string> Column::Wrong(std::string_view cell) const {
    if (kind == "text" || None(cell)) return {};
    if (cell.empty()) return "is empty";
    if (kind == "id" || kind == "int") return WrongNumber<int32_t>(cell);
    if (kind == "long") return WrongNumber<int64_t>(cell);
    if (kind == "byte") return WrongNumber<uint8_t>(cell);
    if (kind == "ushort") return WrongNumber<uint16_t>(cell);
    if (kind == "bool") return WrongBool(cell);
    if (kind == "enum") return WrongEnum(cell, of);
    if (kind == "float" && !Reads<double>(cell)) return "is no number";
    return {};
}

bool Column::None(std::string_view cell) const {
    return optional && (cell.empty() || (kind == "ref" && (cell == "0" || cell == "-1")));
}

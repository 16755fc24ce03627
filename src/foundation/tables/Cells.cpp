/*
 * Cuts a CSV line into cells at its commas and turns each into a number, enum member or bool. The
 * readers all fetch through Next, which on the header line compares column names instead. Any
 * mistake throws an Error that names the file and line.
 */
#include "foundation/tables/Cells.h"

#include <charconv>

#include "runtime/base/Error.h"
#include "runtime/base/Format.h"

namespace {
std::string_view Trim(std::string_view text) {
    while (!text.empty() && uint8_t(text.front()) <= ' ') text.remove_prefix(1);
    while (!text.empty() && uint8_t(text.back()) <= ' ') text.remove_suffix(1);
    // The unsigned casts keep bytes of 128 and above, as in UTF-8 text, from counting as blanks.
    return text;
}

// A number as people write it: spaces around it and a plus before it don't matter.
template <class T>
std::from_chars_result Parse(std::string_view text, T& value) {
    text = Trim(text);
    // from_chars takes no plus. "+-5" keeps its plus and so fails, instead of passing as -5.
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
    auto result = std::from_chars(text.data(), text.data() + text.size(), value);
    // Text left after the number makes it invalid, as in "12a".
    if (result.ptr != text.data() + text.size() && result.ec == std::errc()) result.ec = std::errc::invalid_argument;
    return result;
}

// Most numbers are a few plain digits.
bool ParseDigits(std::string_view text, int64_t& value) {
    value = 0;
    if (text.empty() || text.size() > 18) return false;  // what is longer may not fit
    for (char c : text) {
        if (uint8_t(c - '0') > 9) return false;
        value = value * 10 + (c - '0');
    }
    return true;
}

bool IsWord(std::string_view text, std::string_view lower) {
    return std::ranges::equal(text, lower, {}, [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; });
}
}  // namespace

std::string_view Cells::Next() {
    // Counted before the check, so a missing cell is reported at its own column.
    ++column;
    if (ended) Fail("the line ends before it");
    size_t comma = 0;
    while (comma < rest.size() && rest[comma] != ',') ++comma;
    cell = rest.substr(0, comma);
    // Only a cell without a comma after it ends the line: "5,," holds three cells, the last two
    // empty.
    ended = comma == rest.size();
    if (!ended) rest.remove_prefix(comma + 1);
    if (isHeader) [[unlikely]] {
        if (!cell.starts_with(fieldName())) FailCell("another column");
        // A value that the number, enum and bool readers accept, so the same calls can walk the
        // header.
        return "0";
    }
    return cell;
}

void Cells::Take(const Skip& skip) {
    for (int i = 0; i < skip.count; ++i) {
        // Skipped columns have no field to compare with, so the header check is off meanwhile.
        bool wasHeader = std::exchange(isHeader, false);
        Next();
        isHeader = wasHeader;
    }
}

int64_t Cells::Integer(int64_t min, int64_t max) {
    int64_t value;
    // Next runs once and leaves its text in cell. " 42" is no run of plain digits, so Parse reads
    // it from there.
    std::errc error = ParseDigits(Next(), value) ? std::errc() : Parse(cell, value).ec;
    if (error == std::errc::invalid_argument) FailCell("no whole number");
    if (error != std::errc() || value < min || value > max) FailCell("out of range");
    return value;
}

int Cells::Member(const EnumInfo& info) {
    std::string_view name = Trim(Next());
    if (auto value = info.ValueOf(name)) return *value;
    int value;
    if (Parse(name, value).ec != std::errc()) FailCell(Format("no {0}", info.name));
    // A number is taken as it is, without checking that a member has that value.
    return value;
}

void Cells::Take(float& value) {
    if (Parse(Next(), value).ec != std::errc()) FailCell("no number");
}

void Cells::Take(double& value) {
    if (Parse(Next(), value).ec != std::errc()) FailCell("no number");
}

void Cells::Take(bool& value) {
    std::string_view text = Trim(Next());
    int number;
    if (Parse(text, number).ec == std::errc()) {
        value = number > 0;
    } else if (IsWord(text, "true") || IsWord(text, "false")) {
        value = IsWord(text, "true");
    } else {
        FailCell("neither True nor False");
    }
}

// "b" of "a, b, c", "x" of "position.x", "flag" of "IfOne(flag)".
std::string_view Cells::fieldName() const {
    std::string_view list = names;
    int depth = 0, skip = field;
    size_t begin = 0, end = 0;
    for (; end < list.size() && (skip || depth || list[end] != ','); ++end) {
        if (list[end] == '(') ++depth;
        if (list[end] == ')') --depth;
        // Commas inside parentheses don't separate fields: in "a, F(b, c), d" field 2 is d.
        if (list[end] == ',' && !depth && skip--) begin = end + 1;
    }
    std::string_view name = Trim(list.substr(begin, end - begin));
    name = name.substr(0, name.find_first_of(")},"));
    // Without such a character npos + 1 wraps to 0, and the whole name stays.
    return name.substr(name.find_last_of("({.") + 1);
}

void Cells::FailCell(std::string_view reason) const { Fail(Format("\"{0}\" is {1}", cell, reason)); }

void Cells::Fail(std::string_view reason) const {
    auto name = fieldName();
    std::string field = name.empty() ? "" : Format(" ({0})", name);
    throw Error(Format("{0}.csv, line {1}, column {2}{3}: {4}", file, line, column, field, reason));
}

void Cells::FailLine(std::string_view reason) const {
    throw Error(Format("{0}.csv, line {1}: {2}", file, line, reason));
}

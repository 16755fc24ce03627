/*
 * Turns numbers into the comma-ended fields of a replay line, and takes such lines apart again.
 * BeginAny has to open a line before its fields can be read; from then on Text cuts off one field
 * at a time, and Whole and Real check it. Whatever fails goes to Refuse, which throws with the
 * line's number.
 */
#include "match/replay/ClipLines.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "runtime/base/Error.h"
#include "runtime/base/Format.h"

namespace Replay {
namespace {
constexpr double longestPlay = 600;
constexpr int mostPlays = 1'000'000;
}  // namespace

void ClipWriter::Field(int value) {
    char* const field = Room();
    Close(std::to_chars(field, field + longestField - 1, value).ptr);
}

// "18.25", "-1", "1E-05"
void ClipWriter::Real(double value, int digits) {
    // The size is tested first, because turning a double beyond an int's range into an int is
    // undefined. Negative zero takes the long way, to keep its sign.
    const bool isWhole = std::abs(value) < 1e6 && value == int(value);  // most are, and that is far quicker
    if (isWhole && !(value == 0 && std::signbit(value))) return Field(int(value));
    char* const field = Room();
    char* const end = std::to_chars(field, field + longestField - 1, value, std::chars_format::general, digits).ptr;
    if (char* exponent = std::find(field, end, 'e'); exponent != end) *exponent = 'E';
    Close(end);
}

void ClipReader::Begin(int order) {
    if (BeginAny() != order) Refuse(Format("belongs to another play than {0}", order));
}

int ClipReader::BeginAny() {
    const size_t end = rest.find_first_of("\r\n");
    ++lineNumber;
    hasMore = end != rest.npos && end > 0;  // a line that was cut off has no end
    if (!hasMore) Refuse("is missing or cut off");
    line = rest.substr(0, end);
    rest.remove_prefix(end + (rest.substr(end).starts_with("\r\n") ? 2 : 1));
    return int(Whole(0, mostPlays));
}

std::string_view ClipReader::Text() {
    if (!hasMore) Refuse("ends too soon");
    const size_t comma = line.find(',');
    field = line.substr(0, comma);
    // Without a comma this was the last field: Has then finds nothing more, and another Text is
    // refused.
    hasMore = comma != line.npos;
    line.remove_prefix(hasMore ? comma + 1 : line.size());
    return field;
}

int64_t ClipReader::Whole(int64_t least, int64_t most) {
    int64_t value = 0;
    Text();
    auto [end, error] = std::from_chars(field.begin(), field.end(), value);
    // The number must fill the whole field, so "12x" and an empty field are refused.
    if (error != std::errc() || end != field.end() || value < least || value > most) Refuse("can't be right");
    return value;
}

double ClipReader::Real(double most) {
    double value = 0;
    Text();
    if (field.starts_with('+')) field.remove_prefix(1);
    auto [end, error] = std::from_chars(field.begin(), field.end(), value);
    // Put this way round, the test refuses NaN too, since no comparison with it holds.
    if (error != std::errc() || end != field.end() || !(std::abs(value) <= most)) Refuse("can't be right");
    return value;
}

void ClipReader::Field(double& value) {
    value = Real(longestPlay);
    if (value < 0) Refuse("can't be right");
}

void ClipReader::Refuse(const std::string& fault) const {
    throw Error(Format("line {0} {1}: \"{2}\"", lineNumber, fault, field.substr(0, 40)));
}
}  // namespace Replay

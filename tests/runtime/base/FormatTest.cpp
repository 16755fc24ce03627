/*
 * Fills numbered placeholders in format strings and compares the text with what is expected. A
 * table runs single values through FormatList, the next test covers several arguments and
 * malformed formats through Format, and the last one reads the output of ToText back as a number.
 */
#include "runtime/base/Format.h"

#include <gtest/gtest.h>

#include <limits>

// Halves go away from zero as the decimal is written, not as it is stored: 2.675 is a little less
// than that in a double, yet gives 2.68. A negative number that rounds to zero loses its sign, so
// -0.04 gives 0.0. The extreme 64-bit integers must keep every digit, which a detour through
// double would lose.
TEST(Format, PrintsNumbersAsPlayersExpect) {
    struct {
        std::string_view format;
        FormatArg value;
        std::string_view text;
    } const cases[] = {
        {"{0}", 5, "5"},
        {"{0}", -1.5f, "-1.5"},
        {"{0}", true, "True"},
        {"{0:D2}", 7, "07"},
        {"{0:d2}", -7, "-07"},
        {"{0:D2}", 123, "123"},
        {"{0:D4}", uint8_t(9), "0009"},
        {"{0:X2}", 10, "0A"},
        {"{0:x}", int8_t(-1), "ff"},
        {"{0:X16}", int64_t(-2), "FFFFFFFFFFFFFFFE"},
        {"{0:n0}", 1234567, "1,234,567"},
        {"{0:n0}", -123, "-123"},
        {"{0:n0}", 16777216.0f, "16,777,216"},
        {"{0:N}", 1234.5, "1,234.50"},
        {"{0:n0}", std::numeric_limits<int64_t>::min(), "-9,223,372,036,854,775,808"},
        {"{0:n0}", std::numeric_limits<uint64_t>::max(), "18,446,744,073,709,551,615"},
        {"{0:F1}", 0.25, "0.3"},
        {"{0:F2}", 2.675, "2.68"},
        {"{0:F1}", -0.04f, "0.0"},
        {"{0:F0}", 0.5f, "1"},
        {"{0:F1}", 9.96f, "10.0"},
        {"{0:F2}", 0.004f, "0.00"},
        {"{0:F2}", 0.005f, "0.01"},
        {"{0:0.000}", 0.2845f, "0.285"},
        {"{0:.000}", 0.32f, ".320"},
        {"{0:.000}", 1.f, "1.000"},
        {"{0:.000}", 0.f, ".000"},
        {"{0:0.0}", 12, "12.0"},
        {"{0:00}", 3.5f, "04"},
        {"{0:0.}", 2.5f, "3"},
        {"{0:0}", 0, "0"},
        {"{0:000}", 12, "012"},
        {"{0:#,##0}", 0, "0"},
        {"{0:#,##0}", 1234567, "1,234,567"},
        {"{0:#.##}", 0.5f, ".5"},
        {"{0:0.##}", 1.5f, "1.5"},
        {"{0:0.0}", std::numeric_limits<float>::quiet_NaN(), "NaN"},
        {"[{0,5}]", 12, "[   12]"},
        {"[{0,-5}]", "Jos\u00e9", "[Jos\u00e9 ]"},
        {"[{0,8:F1}]", 3.14f, "[     3.1]"},
        {"[{0,2}]", 1234, "[1234]"},
    };
    for (auto& c : cases) EXPECT_EQ(FormatList(c.format, {&c.value, 1}), c.text) << c.format;
}

TEST(Format, LeavesWhatItCantFillAsItStands) {
    // Doubled braces stand for one brace, so the three around the last 1 are a written brace next
    // to a placeholder.
    EXPECT_EQ(Format("{1} beats {0}, {{{1}}}", "Owls", std::string("Bears")), "Bears beats Owls, {Bears}");
    // A malformed placeholder or one without an argument comes back unchanged; it neither throws
    // nor vanishes.
    for (auto broken : {"{1}", "{", "}", "{0", "{a}", "{}", "{0:Q7}", "{0:D-1}", "{0:F999999999999}", "{0,x}", "{-1}",
                        "{0:0.0.0}", "{0,999999999}", "{99999999999}"})
        EXPECT_EQ(Format(broken, 5), broken);
    // A stray brace does not stop the placeholder after it from being filled.
    EXPECT_EQ(Format("{ {0}", 5), "{ 5");
    EXPECT_EQ(Format("100%s {0}"), "100%s {0}");
}

TEST(Format, ShortestTextReadsBack) {
    for (float v : {0.1f, 1.0f / 3, 16777216.0f, 1e-7f, 3.4e38f, -0.5f, 100000.0f}) EXPECT_EQ(std::stof(ToText(v)), v);
    EXPECT_EQ(ToText(0.1f), "0.1");
    EXPECT_EQ(ToText(100000.0f), "100000");
    EXPECT_EQ(ToText(-0.0f), "0");
}

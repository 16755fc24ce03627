/*
 * Converts text between UTF-8 and UTF-16 bytes, counts and cuts it, and folds it for searching and
 * sorting. Sound text has to survive the way there and back. Broken text has to come out as valid
 * text with replacement marks, so later steps never meet bad bytes.
 */
#include "runtime/base/Utf.h"

#include <gtest/gtest.h>

static std::string BytesOf(const std::u16string& units) {
    return {reinterpret_cast<const char*>(units.data()), units.size() * 2};
}

TEST(Utf, GoesThereAndBack) {
    struct Case {
        std::string text;
        std::u16string units;
        size_t characters;
    };
    // The stadium lies beyond the first 65536 characters and takes two units, so the last text has
    // 4 characters but 5 units.
    const Case cases[] = {{"", u"", 0}, {"Kim 7", u"Kim 7", 5}, {"é한국", u"é한국", 3}, {"a⚾🏟b", u"a⚾🏟b", 4}};
    for (const Case& c : cases) {
        EXPECT_EQ(Utf::ToBytes16(c.text), BytesOf(c.units)) << c.text;
        EXPECT_EQ(Utf::FromBytes16(BytesOf(c.units)), c.text);
        EXPECT_EQ(Utf::Count(c.text), c.characters) << c.text;
        EXPECT_EQ(Utf::CountUnits(c.text), c.units.size()) << c.text;
    }
    // The low byte comes first: the Korean letter is U+D55C and is written 5C D5.
    EXPECT_EQ(Utf::ToBytes16("A한"), std::string("A\0\x5C\xD5", 4));
    // The length is in characters: 2 of them are 4 bytes here.
    EXPECT_EQ(Utf::Start("a한국", 2), "a한");
    EXPECT_EQ(Utf::Start("a한", 9), "a한");
}

TEST(Utf, BrokenInputReadsAsMarks) {
    const std::string mark = "\uFFFD";
    const std::pair<std::string, std::string> cases[] = {
        {"\xFF", mark},  // no first byte
        {"\x80"
         "a",
         mark + "a"},        // a rest without its start
        {"\xED\x95", mark},  // cut off
        {"\xED"
         "a",
         mark + "a"},                // the next character survives
        {"\xC0\x80", mark + mark},   // the long way to write 0
        {"\xE0\x80\xAF", mark},      // the long way to write /
        {"\xED\xA0\x80", mark},      // half a pair
        {"\xF4\x90\x80\x80", mark},  // beyond the last character
    };
    for (auto& [bytes, read] : cases) {
        EXPECT_EQ(Utf::FromBytes16(Utf::ToBytes16(bytes)), read);
        EXPECT_FALSE(Utf::IsValid(bytes));
        EXPECT_TRUE(Utf::IsValid(read));
    }
    // These two units would form one character side by side; with a letter between them each is a
    // lone half and gets its own mark.
    EXPECT_EQ(Utf::FromBytes16(BytesOf({u'a', 0xD83C, u'b', 0xDFDF})), "a" + mark + "b" + mark);
    // Reading ends at the zero unit or the odd byte left over, and neither shows in the result.
    EXPECT_EQ(Utf::FromBytes16(std::string_view("A\0B", 3)), "A");
}

TEST(Utf, FindsAndSortsNamesAsPeopleDo) {
    EXPECT_EQ(Utf::Fold("JOSÉ Nuñez Łukasz Ørsted Straße"), "jose nunez lukasz orsted strasse");
    EXPECT_EQ(Utf::Fold("Jose\u0301 김"), "jose 김");
    EXPECT_LT(Utf::Compare("Álvarez", "Baker"), 0);
    EXPECT_LT(Utf::Compare("adams", "Baker"), 0);
    // Both fold to the same text, so the accents must decide the order.
    EXPECT_LT(Utf::Compare("Nunez", "Núñez"), 0);
    EXPECT_EQ(Utf::Compare("Kim", "Kim"), 0);
}

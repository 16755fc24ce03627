#include "runtime/base/Utf.h"

#include <gtest/gtest.h>

TEST(Utf, GoesToTheWireAndBack) {
    for (std::string text : {"", "Kim", "José Núñez", "김철수 3루수", "home run ⚾ 🎉!"}) {
        auto units = Utf::ToUtf16(text);
        EXPECT_EQ(Utf::FromUtf16(units), text);
        EXPECT_EQ(Utf::CountUnits(text), units.size());
        EXPECT_TRUE(Utf::IsValid(text));
    }
    EXPECT_EQ(Utf::ToUtf16("a🎉"), u"a🎉");
    const uint8_t bytes[] = {0x40, 0xAE, 0x21, 0};
    EXPECT_EQ(Utf::FromUtf16Bytes(bytes), "김!");
}

TEST(Utf, DamagedTextStaysReadable) {
    struct {
        std::string_view text;
        size_t characters;
    } const cases[] = {{"a\xFF"
                        "b",
                        3},
                       {"\xED\xA0\x80", 3},
                       {"\xC0\xAF", 2},
                       {"\xE0\x80\x80", 3},
                       {"ab\xEA\xB9", 4},
                       {"\xF4\x90\x80\x80", 4}};
    for (auto& c : cases) {
        EXPECT_FALSE(Utf::IsValid(c.text));
        EXPECT_EQ(Utf::Count(c.text), c.characters);
        EXPECT_TRUE(Utf::IsValid(Utf::FromUtf16(Utf::ToUtf16(c.text))));
    }
    const char16_t halves[] = {0xD83C, u'x', 0xDF89};
    EXPECT_EQ(Utf::FromUtf16({halves, 3}), "\uFFFDx\uFFFD");
}

TEST(Utf, CutsBetweenCharacters) {
    EXPECT_EQ(Utf::First("김철수", 2), "김철");
    EXPECT_EQ(Utf::First("김", 5), "김");
    EXPECT_EQ(Utf::Count("🎉é"), 2u);
}

TEST(Utf, FindsAndSortsNamesAsPeopleDo) {
    EXPECT_EQ(Utf::Fold("JOSÉ Nuñez Łukasz Ørsted Straße"), "jose nunez lukasz orsted strasse");
    EXPECT_EQ(Utf::Fold("Jose\u0301 김"), "jose 김");
    EXPECT_LT(Utf::Compare("Álvarez", "Baker"), 0);
    EXPECT_LT(Utf::Compare("adams", "Baker"), 0);
    EXPECT_LT(Utf::Compare("Nunez", "Núñez"), 0);
    EXPECT_EQ(Utf::Compare("Kim", "Kim"), 0);
}

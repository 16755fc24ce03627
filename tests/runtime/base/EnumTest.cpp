/*
 * Turns enum members into text and back, for enums declared with the ENUM and NESTED_ENUM macros.
 * The static assertions settle at compile time which types count as named and what values members
 * get. The tests then go through InfoOf, NameOf, FromName and Format at run time.
 */
#include "runtime/base/Enum.h"

#include <gtest/gtest.h>

#include "runtime/base/Format.h"

namespace {
constexpr int Larger(int a, int b) { return a > b ? a : b; }

// The values run 0, 1, 30, 35, 36, -1, 0, 35, 36, so None repeats First, Plate repeats Home and
// Last repeats Bench. NameOf gives the earliest name of a repeated value.
ENUM(Base, First, Second, Third = 30, Home = Third + Larger(1, 5), Bench, Out = -1, None, Plate = Home, Last)

class Dialog {
public:
    NESTED_ENUM(Type, Ok, Cancel = 5, Close)
};

enum class Nameless : uint8_t { A = 7 };
static_assert(!NamedEnum<Nameless> && NamedEnum<Dialog::Type> && !NamedEnum<int>);
static_assert(+Nameless::A == 7 && +Base::Last == 36);
}  // namespace

TEST(Enum, NamesEveryMemberBothWays) {
    EXPECT_EQ(InfoOf<Base>().members.size(), 9u);
    for (auto [member, name] : {std::pair(Base::First, "First"),
                                {Base::Second, "Second"},
                                {Base::Third, "Third"},
                                {Base::Home, "Home"},
                                {Base::Out, "Out"},
                                {Base::Last, "Bench"}}) {
        EXPECT_EQ(NameOf(member), name);
        EXPECT_EQ(FromName<Base>(name), member);
    }
    EXPECT_EQ(FromName<Base>("Plate"), Base::Home);
    EXPECT_EQ(FromName<Base>("None"), Base::First);
    EXPECT_EQ(FromName<Base>("home"), std::nullopt);
    EXPECT_EQ(NameOf(Base(99)), "");
}

TEST(Enum, WorksInsideAClassAndInFormats) {
    EXPECT_EQ(InfoOf<Dialog::Type>().name, "Type");
    EXPECT_EQ(FromName<Dialog::Type>("Close"), Dialog::Type(6));
    // 9 has no member, so the number itself is printed.
    EXPECT_EQ(Format("{0} {0:D2} {1}", Dialog::Type::Cancel, Dialog::Type(9)), "Cancel 05 9");
}

/*
 * Checks the table reader from the outside in: text is cut into lines, lines into cells, and cells
 * are turned into fields in the order that COLUMNS lists them. Everything has a field of each
 * supported kind, so Read takes a single line through all conversions. Errors are compared by
 * their full message, since the place in it is what helps to mend a table.
 */
#include "foundation/tables/TableReader.h"

#include <gmock/gmock.h>

#include "runtime/base/Error.h"

using testing::ElementsAre;

namespace {
ENUM(Hand, Left, Right = 4)

struct Reward {
    int item = 0, count = 0;

    COLUMNS(item, count)
};

struct Everything {
    int8_t small = 0;
    uint64_t large = 0;
    float ratio = 0;
    double exact = 0;
    bool flag = false, one = true;
    Hand hand = Hand::Left;
    std::string text;
    std::array<int, 2> pair{};
    std::vector<Reward> rewards;

    // The order here is the order of the cells. Skip takes two cells that no field reads, and
    // rewards stands last because it takes all that is left.
    COLUMNS(small, large, ratio, exact, flag, IfOne(one), hand, Skip(2), text, pair, rewards)
};

Everything Read(std::string_view line) {
    Everything row;
    // The name and the line number are used only for the messages of errors.
    Cells cells("Test", 1, line);
    row.ReadColumns(cells);
    return row;
}

std::vector<std::string> Lines(std::string_view text) {
    TableReader reader("Test", text);
    std::vector<std::string> lines;
    for (std::string_view line; reader.ReadLine(line);) lines.emplace_back(line);
    return lines;
}
}  // namespace

TEST(TableReader, LinesEndWithTheFileOrTheFirstEmptyOne) {
    EXPECT_THAT(Lines("a\nb\n"), ElementsAre("a", "b"));
    // The byte order mark is dropped, and all three kinds of line ends count, even mixed in one
    // file.
    EXPECT_THAT(Lines("\uFEFFa\r\nb\rc"), ElementsAre("a", "b", "c"));
    // A space makes a line not empty, so reading goes on until the truly empty one and never
    // reaches b.
    EXPECT_THAT(Lines("a\n \n\nb\n"), ElementsAre("a", " "));
    EXPECT_THAT(Lines("a\r\n\r\nb"), ElementsAre("a"));
    EXPECT_THAT(Lines(""), ElementsAre());
}

TEST(TableReader, CellsAreCutAtEveryComma) {
    // Quotes have no meaning and do not protect a comma. A comma at the end leaves one more, empty
    // cell.
    TableReader reader("Test", "7,,\"x,");
    Cells cells;
    ASSERT_TRUE(reader.ReadLine(cells));
    std::vector<std::string> found;
    while (!cells.isEnd()) found.emplace_back(cells.Next());
    EXPECT_THAT(found, ElementsAre("7", "", "\"x", ""));
}

TEST(TableReader, FieldsTakeTheirKindOfCell) {
    // The flag is true for any number but 0, while IfOne wants exactly 1, so the two cells with 2
    // differ. Numbers may have spaces or a plus, but a text keeps its spaces. The last four cells
    // make two rewards, 5 with 50 and 6 with 60.
    auto row = Read("-128,9000000000, 0.25 ,1e-3,2,2,Right,?,?, as it stands ,+1,  2,5,50,6,60");
    EXPECT_EQ(row.small, -128);
    EXPECT_EQ(row.large, 9000000000u);
    EXPECT_EQ(row.ratio, 0.25f);
    EXPECT_EQ(row.exact, 0.001);
    EXPECT_TRUE(row.flag);
    EXPECT_FALSE(row.one);
    EXPECT_EQ(row.hand, Hand::Right);
    EXPECT_EQ(row.text, " as it stands ");
    EXPECT_THAT(row.pair, ElementsAre(1, 2));
    ASSERT_EQ(row.rewards.size(), 2u);
    EXPECT_EQ(row.rewards[1].count, 60);

    // True is read in any case, an enum also by its number, and a line that ends after pair gives
    // no rewards.
    row = Read("0,0,0,0,tRUE,1,4,?,?,,0,0");
    EXPECT_TRUE(row.flag);
    EXPECT_TRUE(row.one);
    EXPECT_EQ(row.hand, Hand::Right);
    EXPECT_TRUE(row.rewards.empty());
}

TEST(TableReader, AMistakeIsNamedWithItsPlace) {
    struct {
        // Each line is good up to its last cell, so the message must name that one. Skipped cells
        // count as columns: text is column 10, and pair takes 11 and 12. Inside rewards the inner
        // field is named, as with count in column 14.
        const char *line, *message;
    } cases[] = {
        {"128", "Test.csv, line 1, column 1 (small): \"128\" is out of range"},
        {"1,-1", "Test.csv, line 1, column 2 (large): \"-1\" is out of range"},
        {"1,", "Test.csv, line 1, column 2 (large): \"\" is no whole number"},
        {"1,2,3x", "Test.csv, line 1, column 3 (ratio): \"3x\" is no number"},
        {"1,2,3,4,yes", "Test.csv, line 1, column 5 (flag): \"yes\" is neither True nor False"},
        {"1,2,3,4,5,x", "Test.csv, line 1, column 6 (one): \"x\" is no whole number"},
        {"1,2,3,4,5,6,left", "Test.csv, line 1, column 7 (hand): \"left\" is no Hand"},
        {"1,2,3,4,5,6,0,,,text,1", "Test.csv, line 1, column 12 (pair): the line ends before it"},
        {"1,2,3,4,5,6,0,,,text,1,2,7,x", "Test.csv, line 1, column 14 (count): \"x\" is no whole number"},
    };
    for (auto& [line, message] : cases) {
        try {
            Read(line);
            // Reached only if the line was read without an error.
            ADD_FAILURE() << line;
        } catch (const Error& error) {
            EXPECT_STREQ(error.what(), message);
        }
    }
}

TEST(TableReader, SomeFilesTellTheirVersion) {
    int version = -1;
    Cells cells;
    TableReader plain("Test", "12,1\n13,1");
    // A file without a version sets the number to 0 and loses no line: the first row is still
    // there to read.
    EXPECT_FALSE(plain.ReadVersion(version));
    EXPECT_EQ(version, 0);
    ASSERT_TRUE(plain.ReadLine(cells));
    EXPECT_EQ(cells.Next(), "12");

    TableReader versioned("Test", "Ver.3\r\n13,1");
    EXPECT_TRUE(versioned.ReadVersion(version));
    EXPECT_EQ(version, 3);
    ASSERT_TRUE(versioned.ReadLine(cells));
    EXPECT_EQ(cells.Next(), "13");
    // The reader hands its version on to the cells of each line, so a row can read its columns
    // accordingly.
    EXPECT_EQ(cells.version, 3);

    EXPECT_THROW(TableReader("Test", "Ver.new").ReadVersion(version), Error);
}

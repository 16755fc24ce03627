/*
 * Writes, reads and moves real files in a temporary folder that each test makes for itself, and
 * checks names without touching the disk. A missing file reads as nullopt, while one that is there
 * but can't be read throws an Error.
 */
#include "runtime/base/Files.h"

#include <gtest/gtest.h>
#include <sys/stat.h>

#include "runtime/base/Error.h"
#include "tests/runtime/TemporaryFolder.h"

TEST(Files, KeepWhatWasWritten) {
    TemporaryFolder folder;
    std::string big(3'000'000, 'x');
    big += '\0';
    // The order matters: an empty text after three million bytes shows that nothing of a longer,
    // older file stays behind.
    for (std::string_view content : {std::string_view("old"), std::string_view(big), std::string_view()}) {
        Files::Write(folder / "save", content);
        EXPECT_EQ(Files::Read(folder / "save"), content);
    }
    // No helper file may be left beside the saved one.
    EXPECT_EQ(folder.count(), 1u);
    struct stat about {};
    stat((folder / "save").c_str(), &about);
    EXPECT_EQ(about.st_mode & 0777, 0600u);
}

TEST(Files, TellMissingFromUnreadable) {
    TemporaryFolder folder;
    EXPECT_EQ(Files::Read(folder / "nothing"), std::nullopt);
    EXPECT_THROW(Files::Read(folder.path), Error);
    EXPECT_THROW(Files::Write(folder / "no/such/place", "x"), Error);
    Files::MakeFolder(folder / "a/b/c");
    Files::Write(folder / "a/b/c/file", "x");
    EXPECT_THROW(Files::MakeFolder(folder / "a/b/c/file/d"), Error);
}

TEST(Files, DamagedOnesNeverReplaceEachOther) {
    TemporaryFolder folder;
    for (auto content : {"first", "second", "third"}) {
        Files::Write(folder / "save", content);
        Files::KeepAside(folder / "save");
    }
    EXPECT_EQ(Files::Read(folder / "save.damaged"), "first");
    // The first damaged file keeps the plain name; later ones get a number, so the third ends in
    // -3.
    EXPECT_EQ(Files::Read(folder / "save.damaged-3"), "third");
    EXPECT_FALSE(Files::Exists(folder / "save"));
}

TEST(Files, NamesFromOutsideStayInside) {
    // Dots are refused only when a whole part of the path is "..", so "a..b" and "..." pass.
    for (auto name : {"a.png", "ui/a.png", "a..b", "...", "./a"})
        EXPECT_EQ(Files::Inside("/data", name), std::string("/data/") + name);
    for (auto name : {"", "/etc/passwd", "../a", "a/../../b", "a/..", ".."})
        EXPECT_EQ(Files::Inside("/data", name), std::nullopt) << name;
    EXPECT_EQ(Files::Inside("/data", std::string_view("a\0b", 3)), std::nullopt);
}

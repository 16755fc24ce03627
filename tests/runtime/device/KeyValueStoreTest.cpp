/*
 * Stores settings under names, closes the store and opens it again to see what reached the file.
 * Leaving a scope matters throughout, since the closing store writes its changes before the next
 * one reads them. The tests also cover damaged files, a path that can't be read and a process
 * killed while saving. Errors are gathered through a log listener into a list shared by the tests.
 */
#include "runtime/device/KeyValueStore.h"

#include <gmock/gmock.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cmath>

#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "tests/runtime/TemporaryFolder.h"

namespace {
std::vector<std::string> errors;
void Hear(Log::Level level, std::string_view text) {
    if (level == Log::Level::Error) errors.emplace_back(text);
}
}  // namespace

TEST(KeyValueStore, KeepsEveryKindOfValue) {
    TemporaryFolder folder;
    // Quotes, a line break, a backslash and braces must survive being stored; the single byte FF
    // is not valid UTF-8.
    const std::string text = "김 \"A\"\n\\ {0}", broken = "a\xFF";
    {
        KeyValueStore store(folder / "settings");
        store.SetInt("int", INT32_MIN);
        store.SetFloat("float", 0.1f);
        store.SetFloat("whole", 1);
        store.SetFloat("endless", INFINITY);
        store.SetText("text", text);
        store.SetText("broken", broken);
        store.SetInt("gone", 1);
        store.Delete("gone");
        EXPECT_EQ(store.GetText("text"), text);
    }
    KeyValueStore store(folder / "settings");
    EXPECT_EQ(store.GetInt("int"), INT32_MIN);
    EXPECT_EQ(store.GetFloat("float"), 0.1f);
    EXPECT_EQ(store.GetFloat("whole"), 1);
    // Infinity comes back as 0 and not as the fallback 5, so the key itself was kept.
    EXPECT_EQ(store.GetFloat("endless", 5), 0);
    EXPECT_EQ(store.GetText("text"), text);
    // The bad byte turns into a replacement mark on its way through the file.
    EXPECT_EQ(store.GetText("broken"), "a\uFFFD");
    EXPECT_FALSE(store.Has("gone"));
    // A value of another kind counts as missing and gives the fallback.
    EXPECT_EQ(store.GetInt("text", 7), 7);
    EXPECT_EQ(store.GetInt("missing", 8), 8);
}

TEST(KeyValueStore, DamagedSettingsAreKeptAside) {
    TemporaryFolder folder;
    const std::string path = folder / "settings";
    {
        KeyValueStore store(path);
        store.SetInt("a", 1);
        store.SetText("b", "two");
    }
    const std::string sound = *Files::Read(path);
    std::vector<std::string> damages = {"[1]",
                                        "null",
                                        "{\"a\": [1]}",
                                        "{\"a\": 99999999999}",
                                        std::string(64, '\0'),
                                        "\x7F"
                                        "ELF\x02\x01",
                                        std::string(100000, '[')};
    // Adds every beginning of the sound file that lacks three bytes or more, the empty one
    // included.
    for (size_t size = 0; size < sound.size() - 2; ++size) damages.push_back(sound.substr(0, size));
    Log::Listen(Hear);
    for (auto& damage : damages) {
        // Cleared each round, so the one error expected below belongs to this damage.
        errors.clear();
        Files::Write(path, damage);
        {
            // The damaged file is put aside on opening, the store starts empty, and its new value
            // is written when the scope ends.
            KeyValueStore store(path);
            EXPECT_FALSE(store.Has("a"));
            store.SetInt("a", 5);
        }
        EXPECT_EQ(KeyValueStore(path).GetInt("a"), 5);
        EXPECT_EQ(Files::Read(path + ".damaged"), damage);
        ASSERT_EQ(errors.size(), 1u) << damage;
        EXPECT_THAT(errors[0], testing::HasSubstr(path + ".damaged"));
        // Otherwise the next damaged file would get a numbered name and the checks above would
        // read the old one.
        std::filesystem::remove(path + ".damaged");
    }
}

TEST(KeyValueStore, WhatCantBeReadIsNotOverwritten) {
    TemporaryFolder folder;
    // A folder in the file's place is there but can't be read as a file, which is a different case
    // from damage.
    std::filesystem::create_directory(folder / "settings");
    Log::Listen(Hear);
    KeyValueStore store(folder / "settings");
    store.SetInt("a", 1);
    store.Flush();
    // The value still works in memory though it can't be saved.
    EXPECT_EQ(store.GetInt("a"), 1);
    EXPECT_TRUE(std::filesystem::is_directory(folder / "settings"));
    EXPECT_EQ(errors.size(), 1u);
}

TEST(KeyValueStore, SurvivesAKillAtAnyMoment) {
    TemporaryFolder folder;
    const std::string path = folder / "settings";
    int saved[2], last = 0;
    ASSERT_EQ(pipe(saved), 0);
    for (int round = 0; round < 30; ++round) {
        pid_t child = fork();
        // The child never leaves its loop, so only the kill ends it and no destructor gets to
        // save.
        if (child == 0) {
            KeyValueStore store(path);
            // Counting goes on from what the last round left in the file.
            for (int i = store.GetInt("first") + 1;; ++i) {
                store.SetInt("first", i);
                // This long text lies between the two numbers, so a half-written save would show
                // as numbers that differ.
                store.SetText("middle", std::string(5000, 'x'));
                store.SetInt("second", i);
                // Odd counts use SaveChanges and even ones Flush; the byte for the parent is sent
                // only after Flush has returned.
                if (i % 2)
                    store.SaveChanges();
                else
                    store.Flush(), write(saved[1], "", 1);
            }
        }
        char once;
        ASSERT_EQ(read(saved[0], &once, 1), 1);
        // The delay grows from 0 to 8.7 milliseconds over the rounds, so the kill strikes at
        // different points of saving.
        usleep(round * 300);
        kill(child, SIGKILL);
        // The child must be gone before the parent opens the same file.
        waitpid(child, nullptr, 0);
        KeyValueStore store(path);
        // All three values come from the same save or none does, and a later round may not fall
        // back behind an earlier one.
        EXPECT_EQ(store.GetInt("first"), store.GetInt("second"));
        EXPECT_GE(store.GetInt("first"), last);
        last = store.GetInt("first");
    }
    EXPECT_GT(last, 1);
    EXPECT_FALSE(Files::Exists(path + ".damaged"));
}

#include "service/server/StoreKeeper.h"

#include <gtest/gtest.h>

#include <fstream>

#include "runtime/base/Clock.h"
#include "runtime/base/Files.h"
#include "service/server/StoreSalvage.h"
#include "tests/club/Club.h"
#include "tests/runtime/TemporaryFolder.h"

using Service::DamagedStoreError;
using Service::StoreKeeper;

namespace {
// All rows of all tables, and what they are made of.
std::string Content(const std::string& path) {
    const auto database = Service::OpenDatabase(path);
    std::string content;
    auto add = [](void* to, int count, char** values, char**) {
        for (int i = 0; i < count; ++i) static_cast<std::string*>(to)->append(values[i] ? values[i] : "-").append("|");
        static_cast<std::string*>(to)->append("\n");
        return 0;
    };
    auto read = [&](const std::string& sql, std::string& into) {
        EXPECT_EQ(sqlite3_exec(database.get(), sql.c_str(), add, &into, nullptr), SQLITE_OK) << sql;
    };
    read("SELECT type, name, sql FROM sqlite_schema ORDER BY name", content);
    std::string tables;
    read("SELECT name FROM sqlite_schema WHERE type = 'table' ORDER BY name", tables);
    for (size_t at = 0; at < tables.size(); at = tables.find('\n', at) + 1)
        read("SELECT * FROM \"" + tables.substr(at, tables.find('|', at) - at) + "\"", content);
    return content;
}

struct StoreKeeperTest : WithClub {
    TemporaryFolder folder;
    const std::string path = folder / "service.db";
    const StoreKeeper keeper{path};

    void Write(long at, const std::string& bytes) const {
        std::fstream(path, std::ios::in | std::ios::out | std::ios::binary).seekp(at) << bytes;
    }
    // As `cp` does it: the file stays the same one.
    void Copy(const std::string& content) const { std::ofstream(path, std::ios::binary) << content; }
    // When the copy was made that is offered in place of the store; none when there is none.
    std::optional<DateTime> Offered() const {
        try {
            keeper.Check();
            ADD_FAILURE() << "nothing is damaged";
            return {};
        } catch (const DamagedStoreError& damaged) {
            return damaged.copy;
        }
    }
};
}  // namespace

TEST_F(StoreKeeperTest, NoDamagedPageCostsAClub) {
    ASSERT_TRUE(Found());
    store.Run("VACUUM INTO ?", path);
    keeper.Check();
    const std::string good = *Files::Read(path), content = Content(path);
    const long page = 4096, pages = long(good.size()) / page;
    int mended = 0, offered = 0;
    for (long i = 0; i < pages; ++i) {
        Files::Write(path, good);
        Write(i * page, std::string(page, '\0'));
        try {
            keeper.Check();
            ++mended;
        } catch (const DamagedStoreError& damaged) {
            ASSERT_TRUE(damaged.copy) << "page " << i;
            keeper.GoBack();
            ++offered;
        }
        ASSERT_EQ(Content(path), content) << "page " << i;
    }
    std::printf("%ld pages: %d mended, %d gone back to the copy\n", pages, mended, offered);
}

TEST_F(StoreKeeperTest, WhatIsGoneOrCutShortIsOfferedAgain) {
    ASSERT_TRUE(Found());
    EXPECT_NO_THROW(keeper.Check()) << "a new player has nothing";
    store.Run("VACUUM INTO ?", path);
    Clock::SetUtcNow(DateTime::Of(2026, 5, 12, 12));
    keeper.Check();
    Clock::SetUtcNow(DateTime::Of(2026, 5, 14, 12));
    const std::string good = *Files::Read(path), content = Content(path);
    for (size_t left : {size_t(0), size_t(100), good.size() / 2}) {
        Files::Write(path, good.substr(0, left));
        EXPECT_EQ(Offered(), DateTime::Of(2026, 5, 12, 12)) << left;
    }
    std::filesystem::remove(path);
    EXPECT_EQ(Offered(), DateTime::Of(2026, 5, 12, 12));
    keeper.GoBack();
    EXPECT_EQ(Content(path), content);
}

// Whoever plays meanwhile hears of it, and that a new start helps.
TEST_F(StoreKeeperTest, DamageWhileItIsOpenIsCalledDamage) {
    ASSERT_TRUE(Found());
    store.Run("VACUUM INTO ?", path);
    keeper.Check();
    const auto cards = *Service::Store(path).Value<long>(
        "SELECT pageno FROM dbstat WHERE name = 'card' AND pagetype = 'leaf' ORDER BY pageno");
    Service::Store open(path);
    Write((cards - 1) * 4096, std::string(4096, '\0'));
    EXPECT_THROW(open.Rows<std::string>("SELECT * FROM card"), DamagedStoreError);
}

TEST_F(StoreKeeperTest, WhoseStoreWasReplacedChoosesOnceAndKeepsBoth) {
    ASSERT_TRUE(Found());
    const auto replace = [&] {
        std::filesystem::remove(path);
        store.Run("VACUUM INTO ?", path);
        keeper.Check();
        Service::Store open(path);
        open.Run("UPDATE account SET exp = exp + 1");
        const std::string before = Content(path);
        std::filesystem::copy_file(Copies(path).All().at(0).path, folder / "other");
        Service::Store(folder / "other").Run("UPDATE account SET exp = 7");
        std::filesystem::rename(folder / "other", path);
        EXPECT_THROW(open.StayInFolder(), Service::ReplacedStoreError);
        return before;
    };
    for (bool goesBack : {true, false}) {
        const std::string own = replace(), other = Content(path);
        EXPECT_THROW(keeper.Check(), Service::ReplacedStoreError);
        EXPECT_THROW(keeper.Check(), Service::ReplacedStoreError) << "who leaves without an answer is asked again";
        goesBack ? keeper.GoBack() : keeper.GoOn();
        EXPECT_EQ(Content(path), goesBack ? own : other);
        EXPECT_EQ(Content(Copies(path + ".unchosen").All().at(0).path), goesBack ? other : own);
        EXPECT_NO_THROW(keeper.Check());
        Service::Store(path).Run("UPDATE account SET exp = exp + 1");
        EXPECT_NO_THROW(keeper.Check());
    }
    replace();
    std::filesystem::copy_file(Copies(path + ".replaced").All().at(0).path, path,
                               std::filesystem::copy_options::overwrite_existing);
    EXPECT_NO_THROW(keeper.Check()) << "he has put it back by hand";
    Service::Store(path).Run("UPDATE account SET exp = exp + 1");
    EXPECT_NO_THROW(keeper.Check());
}

// SQLite would write the log of the one into the other.
TEST_F(StoreKeeperTest, WhatIsCopiedOverTheStoreIsNotMixedWithIt) {
    constexpr auto change = "UPDATE account SET exp = exp + 1";
    ASSERT_TRUE(Found());
    store.Run("VACUUM INTO ?", path);
    keeper.Check();
    const std::string own = *Files::Read(path), ownContent = Content(path);
    Service::Store(path).Run("UPDATE account SET exp = 7");
    const std::string other = *Files::Read(path), otherContent = Content(path);

    Copy(own);
    {
        Service::Store open(path);
        const auto play = [&] { open.Transact([&] { return open.Run(change), true; }); };
        const std::string earlier = *Files::Read(path);
        play();
        open.Run("PRAGMA wal_checkpoint");
        play();
        Copy(earlier);
        EXPECT_THROW(play(), Service::ReplacedStoreError) << "the log doesn't hold all that has been since";
        Copy(other);
        EXPECT_THROW(play(), Service::ReplacedStoreError);
    }
    EXPECT_THROW(keeper.Check(), Service::ReplacedStoreError);
    keeper.GoBack();
    EXPECT_EQ(Content(path), ownContent);

    Service::Store(path).Run(change);
    keeper.Check();
    std::string killed, log;
    {
        Service::Store open(path);
        open.Run(change);
        killed = *Files::Read(path), log = *Files::Read(path + "-wal");
    }
    const std::string playedContent = Content(path);
    Copy(other);
    Files::Write(path + "-wal", log);
    std::filesystem::create_directory(path + ".mended");
    EXPECT_ANY_THROW(keeper.Check()) << "there is no room for it";
    EXPECT_THROW(keeper.Check(), Service::ReplacedStoreError);
    keeper.GoBack();
    EXPECT_EQ(Content(path), playedContent) << "the last copy and the log are all that he had";
    Copy(killed);
    Files::Write(path + "-wal", log);
    EXPECT_NO_THROW(keeper.Check());
    EXPECT_EQ(Content(path), playedContent);
}

// An evening is kept whole, whether it is his first or so long that its log has been full.
TEST_F(StoreKeeperTest, NoEveningIsLostToAFileThatIsCopiedOverIt) {
    ASSERT_TRUE(Found());
    store.Run("VACUUM INTO ?", folder / "other");
    for (const std::string& other : {*Files::Read(folder / "other"), std::string()}) {
        std::filesystem::remove_all(folder / "copies");
        Copy(other);  // one from before the marks, and a new player's
        for (auto [plays, isRead] : {std::pair(1, false), {1, true}, {30, true}, {90, false}}) {  // thirty fill a log
            std::string evening;
            keeper.Check();
            {
                auto reader = Service::OpenDatabase(path);
                if (isRead) sqlite3_exec(reader.get(), "BEGIN; SELECT * FROM account", nullptr, nullptr, nullptr);
                Service::Store open(path);
                reader.reset();
                const auto play = [&] {
                    open.Transact([&] {
                        open.Run("INSERT INTO account (login, token) VALUES (hex(randomblob(50000)), '')");
                        return true;
                    });
                    open.BeginNextLogOnceFull();
                };
                for (int i = 0; i < plays; ++i) play();
                evening = Content(path);
                Copy(other);
                EXPECT_THROW(play(), Service::ReplacedStoreError);
            }
            EXPECT_THROW(keeper.Check(), Service::StoreError);
            keeper.GoBack();
            EXPECT_TRUE(Content(path) == evening) << plays << " plays, and a file of " << other.size();
        }
    }
}

// As long as somebody looks at it, the log of one evening goes on in the next.
TEST_F(StoreKeeperTest, NorIsOneThatBeganWithAViewerStillOpen) {
    constexpr auto play = "UPDATE account SET exp = exp + 1";
    ASSERT_TRUE(Found());
    store.Run("VACUUM INTO ?", path);
    const std::string other = *Files::Read(path);
    keeper.Check();
    auto open = std::make_unique<Service::Store>(path);
    open->Run(play);
    const auto viewer = Service::OpenDatabase(path);
    sqlite3_db_config(viewer.get(), SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr);
    sqlite3_exec(viewer.get(), "SELECT * FROM account", nullptr, nullptr, nullptr);
    open.reset();
    ASSERT_TRUE(Files::Exists(path + "-wal"));
    keeper.Check();
    open = std::make_unique<Service::Store>(path);
    open->Run(play);
    const std::string evening = Content(path);
    Copy(other);
    EXPECT_THROW(open->StayInFolder(), Service::ReplacedStoreError);
    open.reset();
    EXPECT_THROW(keeper.Check(), Service::ReplacedStoreError);
    keeper.GoBack();
    EXPECT_EQ(Content(path), evening);
}

// A viewer or a backup, say. SQLite then brings a part of the log into the file, and doesn't wait for the disk.
TEST_F(StoreKeeperTest, APowerCutWhileSomebodyReadsItAsksNothing) {
    ASSERT_TRUE(Found());
    store.Run("VACUUM INTO ?", path);
    std::string onDisk, log, content;
    {
        Service::Store open(path);
        const auto play = [&] { open.Transact([&] { return open.Run("UPDATE account SET exp = exp + 1"), true; }); };
        play();
        onDisk = *Files::Read(path);
        const auto reader = Service::OpenDatabase(path);
        sqlite3_exec(reader.get(), "BEGIN; SELECT * FROM account", nullptr, nullptr, nullptr);
        play();
        open.Run("PRAGMA wal_checkpoint");
        play();
        log = *Files::Read(path + "-wal"), content = Content(path);
    }
    Copy(onDisk);
    Files::Write(path + "-wal", log);
    EXPECT_NO_THROW(keeper.Check());
    EXPECT_EQ(Content(path), content);
}

TEST_F(StoreKeeperTest, WithoutACopyWhatCanBeReadIsKept) {
    ASSERT_TRUE(Found());
    for (int i = 0; i < 500; ++i) GiveItem(1, i + 1);
    store.Run("VACUUM INTO ?", path);
    const auto [first, lost] =
        Service::Store(path)
            .Rows<long, int>("SELECT pageno, ncell FROM dbstat WHERE name = 'item' AND pagetype = 'leaf'")
            .at(0);
    const auto items = *store.Value<int>("SELECT count(*) FROM item"),
               cards = *store.Value<int>("SELECT count(*) FROM card");
    Write((first - 1) * 4096, std::string(4096, '\0'));
    EXPECT_FALSE(Offered());
    keeper.GoBack();
    Service::Store rest(path);
    EXPECT_EQ(rest.Value<int>("SELECT count(*) FROM card"), cards);
    EXPECT_EQ(rest.Value<int>("SELECT count(*) FROM item"), items - lost);
    EXPECT_TRUE(Files::Exists(path + ".damaged"));
}

#include "service/server/Store.h"

#include <gtest/gtest.h>

#include <fstream>
#include <nlohmann/json.hpp>
#include <sstream>

#include "runtime/base/Clock.h"
#include "runtime/base/Copies.h"
#include "service/account/Keys.h"
#include "tests/Walk.h"

namespace {
struct StoreSteps : testing::Test {
    static constexpr auto create = "CREATE TABLE bat (wood TEXT)", fill = "INSERT INTO bat (wood) VALUES ('ash')",
                          weigh = "ALTER TABLE bat ADD COLUMN grams INTEGER DEFAULT 900";
    Service::Store Open(Service::Schema::Steps steps, const std::string& name = "store.db") {
        return Service::Store(folder / name, {{"bats", std::move(steps)}});
    }

    TemporaryFolder folder;
};

struct SavesWalk : Walk {
    // What version 1.0.0 left of a player who bought and wore things, and counted his foul balls.
    void LayOutOldSave() {
        const std::string kept = "tests/service/save-1.0.0/";
        Files::Write(data / "platform.json", *Files::Read(kept + "platform.json"));
        sqlite3* database = nullptr;
        sqlite3_open((data / "service.db").c_str(), &database);
        EXPECT_EQ(sqlite3_exec(database, Files::Read(kept + "service.sql")->c_str(), nullptr, nullptr, nullptr),
                  SQLITE_OK);
        sqlite3_close(database);
    }
};
}  // namespace

TEST_F(StoreSteps, RunOnceAfterACopyWasPutAside) {
    Open({create, fill});
    EXPECT_FALSE(Files::Read(folder / "store.db.before-1")) << "there was nothing to keep";
    Open({create, fill, weigh});
    EXPECT_EQ(Open({create, fill, weigh}).Value<int>("SELECT sum(grams) FROM bat"), 900);
    EXPECT_EQ(Open({create, fill}, "store.db.before-3").Value<std::string>("SELECT wood FROM bat"), "ash");
}

// Who would rather have the earlier version puts it back.
TEST_F(StoreSteps, AreNotMixedWithThatCopy) {
    Open({create, fill});
    auto store = Open({create, fill, weigh});
    std::ofstream(folder / "store.db", std::ios::binary) << *Files::Read(folder / "store.db.before-3");
    EXPECT_THROW(store.StayInFolder(), Service::ReplacedStoreError);
}

TEST_F(StoreSteps, AreTakenAllOrNotAtAll) {
    Open({create});
    EXPECT_THROW(Open({create, fill, "ALTER TABLE glove ADD COLUMN size"}), Service::StoreError);
    EXPECT_EQ(Open({create}).Value<int>("SELECT count(*) FROM bat"), 0);
}

TEST_F(StoreSteps, WaitForTheDiskAgainAfterAHurry) {
    auto store = Open({create});
    try {
        const Service::Store::Hurry hurry(store);
        store.Transact([]() -> bool { throw Error("a full disk"); });
    } catch (const Error&) {
    }
    EXPECT_EQ(store.Value<int>("PRAGMA synchronous"), 2);
}

TEST_F(StoreSteps, OfANewerGameAreLeftAlone) {
    Open({create, fill});
    const auto before = Files::Read(folder / "store.db");
    EXPECT_THROW(Open({create}), Service::NewerStoreError);
    EXPECT_THROW(Service::Store(folder / "store.db", {{"gloves", {"CREATE TABLE glove (size)"}}}),
                 Service::NewerStoreError);
    EXPECT_EQ(Files::Read(folder / "store.db"), before);
}

// A store that has been through more than the game knows is taken for a newer one. So a topic that is gone keeps its
// name, and as many steps as it had.
TEST_F(StoreSteps, OfEarlierGamesAreAllKnown) {
    std::istringstream earlier(*Files::Read("tests/service/earlier-steps.txt"));
    std::string topic;
    size_t count = 0;
    while (earlier >> topic >> count) {
        auto known = Service::Schema::all().find(topic);
        EXPECT_TRUE(known != Service::Schema::all().end() && known->second.size() >= count) << topic;
    }
    EXPECT_GT(count, 0);
}

// Levels once took more experience. Their gifts were sent up to the level that it gave then.
TEST_F(StoreSteps, KeepWhichLevelsHaveBroughtTheirGift) {
    constexpr size_t before = 2;
    auto steps = Service::Schema::all().at("accounts");
    ASSERT_GT(steps.size(), before);
    Service::Store(folder / "store.db", {{"accounts", {steps.begin(), steps.begin() + before}}})
        .Run(
            "INSERT INTO account (login, token, exp) VALUES ('new', '', 0), ('ten', '', 5110), ('most', '', 300000),"
            " ('some', '', 60000), ('nearly', '', 58319)");
    auto store = Service::Store(folder / "store.db", {{"accounts", steps}});
    std::map<std::string, int> levels;
    for (auto& [who, level] : store.Rows<std::string, int>("SELECT login, giftedLevel FROM account"))
        levels[who] = level;
    EXPECT_EQ(levels,
              (std::map<std::string, int>{{"new", 1}, {"ten", 11}, {"most", 50}, {"some", 28}, {"nearly", 27}}));
}

// Whoever has lost his key is asked which of the clubs here is his.
TEST_F(StoreSteps, KnowAFriendFromAClubOfThisMachine) {
    const std::string path = folder / "service.db";
    auto before = Service::Schema::all();
    before.at("friends").resize(1);
    {
        Service::Store old(path, before);
        for (int account : {1, 2, 3}) {
            const std::string name = "Player" + std::to_string(account);
            old.Run("INSERT INTO account (id, login, token, name) VALUES (?1, ?2, 'x', ?2)", account, name);
            old.Run("INSERT INTO lastVisit VALUES (?, ?)", account, account);
        }
        old.Run("INSERT INTO friendship (account, friend) VALUES (1, 2), (2, 1), (1, 1000001), (1000001, 1)");
    }
    Service::Store store(path);
    std::vector<int> clubs;
    for (auto& club : nlohmann::json::parse(Service::Keys::ClubsHere(store))) clubs.push_back(club.at("account"));
    EXPECT_EQ(clubs, (std::vector{3, 1}));
}

TEST_F(SavesWalk, AnOldSaveLogsInWithAllItOwned) {
    LayOutOldSave();
    ASSERT_TRUE(Play("save-old"));
    auto store = Store();
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM account WHERE id < 1000000"), 1);
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM card WHERE account = 1"), 1);
    EXPECT_EQ(store.Value<int>("SELECT sum(count) FROM item WHERE account = 1"), 5);
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM look WHERE account = 1"), 3);
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM letter WHERE uid <= 2"), 2);
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM playPath"), 0) << "his habits are begun anew";
}

TEST_F(SavesWalk, ANewerSaveIsRefusedInPlainWords) {
    Store().Run("UPDATE schemaSteps SET done = done + 1 WHERE topic = 'cards'");
    EXPECT_TRUE(Play("save-newer"));
}

TEST_F(SavesWalk, ADamagedOneGoesBackToItsCopy) {
    ASSERT_TRUE(Play("login-new"));
    const auto spoil = [&] { std::filesystem::resize_file(data / "service.db", 5000); };
    const std::string before = *Files::Read(data / "service.db");
    spoil();
    EXPECT_TRUE(Play("save-unreadable"));
    Files::Write(data / "service.db", before);
    ASSERT_TRUE(Play("login-again"));  // whose service makes the first copy
    spoil();
    ASSERT_TRUE(Play("save-damaged"));
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM account WHERE id < 1000000"), 1);
    EXPECT_TRUE(Files::Exists(data / "service.db.damaged-2"));
}

TEST_F(SavesWalk, WhoseFileWasReplacedWhileHePlayedChoosesOne) {
    ASSERT_TRUE(Play("login-new"));
    ASSERT_TRUE(Play("login-again"));  // whose service makes the first copy
    const auto replace = [&] {
        std::filesystem::copy_file(Copies(data / "service.db").All().back().path, data / "older");
        std::filesystem::rename(data / "older", data / "service.db");
    };
    for (auto choice : {"save-get-back", "save-use-other"}) {
        ASSERT_TRUE(Play("save-replaced", "", {{"an older file comes", replace}}));
        ASSERT_TRUE(Play("save-ask-later"));
        ASSERT_TRUE(Play(choice));
        ASSERT_TRUE(Play("login-again")) << "he isn't asked again";
        Clock::MoveDate(TimeSpan::FromDays(1));
    }
}

TEST_F(SavesWalk, WhoWasForgottenByThePlatformTakesUpHisClub) {
    ASSERT_TRUE(Play("login-new"));
    const std::string record = *Files::Read(data / "platform.json");
    Files::Write(data / "platform.json", "");
    ASSERT_TRUE(Play("save-key-copy"));
    EXPECT_EQ(*Files::Read(data / "platform.json"), record);
    Store().Run("INSERT INTO lastVisit VALUES (1, unixepoch())");
    std::filesystem::remove(data / "platform.json");
    std::filesystem::remove_all(data / "copies");
    ASSERT_TRUE(Play("save-without-key"));
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM account WHERE id < 1000000"), 1);
}

TEST_F(SavesWalk, TwoGamesDoNotShareOne) {
    std::optional<LocalService> other(std::in_place, data.path, Build() / "rexball-service");
    EXPECT_TRUE(Play("save-in-use", "", {{"it ends", [&] { other.reset(); }}}));
}

TEST_F(SavesWalk, TheServiceFollowsTheWalksDate) {
    ASSERT_TRUE(Play("days"));
    const auto visit = DateTime::FromUnix(*Store().Value<double>("SELECT at FROM lastVisit WHERE account = 1"));
    EXPECT_EQ(visit.toLocal().Text("yyyy-MM-dd HH"), "2026-05-14 18");
}

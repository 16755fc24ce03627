/*
 * Stores season records in a real database in a temporary folder and reads them back. Updates and
 * selects go through the shared GlobalDataBase; selected rows come back through a read callback,
 * which the fixture collects in found. Besides the sums, the tests check that a match day is
 * stored whole or not at all, even if the process is killed while writing. The last test covers
 * the lock on statement numbers by itself.
 */
#include "foundation/records/GlobalDataBase.h"

#include <gmock/gmock.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <thread>

#include "foundation/records/DBLock.h"
#include "runtime/device/Folders.h"
#include "tests/runtime/TemporaryFolder.h"

using namespace Tavo::DB;
using testing::ElementsAre;

namespace {
constexpr int account = 7;

class GameRecordTest : public testing::Test {
protected:
    void SetUp() override {
        // Must come before Open, so that the database is made in the folder of this test.
        Folders::Use(folder.path);
        Open();
        ASSERT_TRUE(data.OnExec_CREATE_GAMERECORD());
    }
    // Runs before the members are destroyed, so the database is closed while its folder still
    // exists.
    void TearDown() override { data.dbMgr.Destroy(); }
    void Open() {
        data.dbMgr.Initialize();
        data.dbMgr.AddDataBase(GlobalDataBase::USEDB);
        data.dbMgr.RegistReadCallback([this](int key, DataBaseReader& reader) {
            // The callback is called for other statements as well, so only rows of the select are
            // read.
            if (key == +DATABASE_KEY::SELECT_MYCLUB_SEASON_RECORD) Read(reader);
        });
    }
    void Read(DataBaseReader& reader) {
        while (reader.NextRecord()) {
            GameRecord record;
            // Cells are read in the order of the selected columns: both ids first, then every
            // value of rec.
            record.cardUID = reader.ReadInt32();
            record.cardTID = reader.ReadInt32();
            for (int& value : record.rec) value = reader.ReadInt32();
            found.push_back(record);
        }
    }
    std::vector<GameRecord> Select(int accountID) {
        // The callback appends, so rows of an earlier select have to go first.
        found.clear();
        EXPECT_TRUE(data.OnExec_SELECT_MYCLUB_SEASON_RECORD(accountID));
        return found;
    }

    static GameRecord Record(int cardUID, int games, int last = 0) {
        // Card 1 gets the table id 1001. Only the first and the last value of rec are filled,
        // which shows whether both ends reach the database.
        GameRecord record{cardUID, 1000 + cardUID};
        record.rec.front() = games;
        record.rec.back() = last;
        return record;
    }

    TemporaryFolder folder;
    GlobalDataBase& data = GlobalDataBase::Inst();
    std::vector<GameRecord> found;
};
}  // namespace

TEST_F(GameRecordTest, MatchDaysAddUp) {
    const GameRecord day[] = {Record(1, 1, 3), Record(2, 1)};
    EXPECT_TRUE(data.OnExec_UPDATE_MYCLUB_SEASON_RECORD(account, day));
    // Passes the first record alone. Card 1 then has 1 + 1 games and 3 + 3 in its last value,
    // while card 2 stays at 1. The update for the next account uses the same cards and must not
    // add to these.
    EXPECT_TRUE(data.OnExec_UPDATE_MYCLUB_SEASON_RECORD(account, {day, 1}));
    EXPECT_TRUE(data.OnExec_UPDATE_MYCLUB_SEASON_RECORD(account + 1, day));
    auto records = Select(account);
    ASSERT_EQ(records.size(), 2u);
    EXPECT_EQ(records[0].cardTID, 1001);
    EXPECT_EQ(records[0].rec.front(), 2);
    EXPECT_EQ(records[0].rec.back(), 6);
    EXPECT_EQ(records[1].rec.front(), 1);
}

TEST_F(GameRecordTest, AFailureIsToldAndChangesNothing) {
    const GameRecord day[] = {Record(1, 1)};
    // An exception from the reader must come back as false and take the written rows with it.
    data.dbMgr.RegistReadCallback([](int, DataBaseReader&) { throw std::runtime_error("the reader failed"); });
    EXPECT_FALSE(data.OnExec_UPDATE_MYCLUB_SEASON_RECORD(account, day));
    data.dbMgr.Query(1).Line("no statement at all");
    EXPECT_FALSE(data.dbMgr.ExecuteEx());
    // Puts the collecting callback back in place of the throwing one, as Select depends on it.
    Open();
    EXPECT_TRUE(Select(account).empty());

    data.dbMgr.Destroy();
    EXPECT_FALSE(data.OnExec_UPDATE_MYCLUB_SEASON_RECORD(account, day)) << "no database";
}

TEST_F(GameRecordTest, AKillLeavesWholeMatchDays) {
    std::vector<GameRecord> day;
    for (int card = 1; card <= 10; ++card) day.push_back(Record(card, 1));
    ASSERT_TRUE(data.OnExec_UPDATE_MYCLUB_SEASON_RECORD(account, day));
    // Different waits let the kill fall at different points of the writing.
    for (int wait : {15, 40, 70}) {
        pid_t child = fork();
        // The child never leaves this loop, so it cannot go on with the test of its parent.
        if (!child)
            while (true) data.OnExec_UPDATE_MYCLUB_SEASON_RECORD(account, day);
        std::this_thread::sleep_for(std::chrono::milliseconds(wait));
        kill(child, SIGKILL);
        // The writer has to be gone before the rows are read.
        waitpid(child, nullptr, 0);
        ASSERT_EQ(Select(account).size(), day.size());
        // A day adds one game to each of the ten cards, so unequal counts would mean that part of
        // a day was stored.
        for (auto& record : found) EXPECT_EQ(record.rec.front(), found.front().rec.front());
    }
    EXPECT_TRUE(data.OnExec_UPDATE_MYCLUB_SEASON_RECORD(account, day));
}

TEST(DBLock, AStatementIsAskedForOnce) {
    EXPECT_FALSE(DBLock::IsDisorder(0));
    EXPECT_TRUE(DBLock::Lock(5));
    EXPECT_FALSE(DBLock::Lock(5));
    // While 5 is locked, a limit of 0 is already passed and one of 60 is not. With nothing locked
    // even 0 reports no disorder.
    EXPECT_TRUE(DBLock::IsDisorder(0));
    EXPECT_FALSE(DBLock::IsDisorder(60));
    DBLock::Unlock(5);
    EXPECT_FALSE(DBLock::IsLock(5));
}

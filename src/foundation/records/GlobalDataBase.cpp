/*
 * Builds the statements for the GameRecord table and runs them through dbMgr, whose single writer
 * each Query empties. Creating and selecting use ExecuteEx, while updating puts all records into
 * one transaction, with a fresh text for each. Rows that the select finds don't come back from
 * here but go to the manager's read callback under the statement's key.
 */
#include "foundation/records/GlobalDataBase.h"

#include "foundation/records/DBLock.h"

using namespace Tavo::DB;

namespace {
constexpr int myClub = 2, myClubSeason = 11;  // GameMode and GameSubMode of all rows written here
}

bool GlobalDataBase::OnExec_CREATE_GAMERECORD() {
    auto& query = dbMgr.Query(+DATABASE_KEY::CREATE_GAMERECORD, USEDB);
    query.Line("CREATE TABLE IF NOT EXISTS GameRecord (")
        .Line("GameIndex BIGINT NOT NULL, GameMode TINYINT NOT NULL, GameSubMode TINYINT NOT NULL, ")
        .Line("CardUID INT NOT NULL, CardTID INT NOT NULL, ");
    // IF NOT EXISTS skips the whole statement for a table that is there, so a higher
    // GameRecord::counters wouldn't add columns to it.
    for (int i = 1; i <= GameRecord::counters; ++i) query.Line("Rec{0:D2} INT DEFAULT 0, ", i);
    query.Line("CONSTRAINT PK_GameRecord PRIMARY KEY (GameIndex, GameMode, GameSubMode, CardUID) )");
    return dbMgr.ExecuteEx();
}

bool GlobalDataBase::OnExec_UPDATE_MYCLUB_SEASON_RECORD(int accountID, std::span<const GameRecord> records) {
    if (records.empty()) return true;
    dbMgr.UseDB(USEDB);
    bool isDone = dbMgr.Ready();
    for (auto& record : records) {
        if (!isDone) break;
        WriteUpdate(accountID, record);
        isDone = dbMgr.Execute();
    }
    // After a failed record the commit is left out, and Finish then undoes the records before it.
    isDone = isDone && dbMgr.CommitTran();
    dbMgr.Finish();
    return isDone;
}

void GlobalDataBase::WriteUpdate(int accountID, const GameRecord& record) {
    auto& query = dbMgr.Query(+DATABASE_KEY::UPDATE_GAMERECORD);
    // No columns are named, so the values must keep the order of the CREATE statement, with
    // accountID as GameIndex.
    query.Line("INSERT INTO GameRecord VALUES ( {0}, {1}, {2}, {3}, {4}", accountID, myClub, myClubSeason,
               record.cardUID, record.cardTID);
    for (int value : record.rec) query.Line(", {0}", value);
    // For a card already stored the counters are summed: 3 in the table and 2 in the record make
    // 5. Its CardTID stays as it was.
    query.Line(") ON CONFLICT DO UPDATE SET ");
    for (int i = 1; i <= GameRecord::counters; ++i) query.Line("Rec{0:D2} = Rec{0:D2} + excluded.Rec{0:D2}, ", i);
    // Takes off the comma and space that the loop leaves behind the last counter.
    query.Delete(2);
}

bool GlobalDataBase::OnExec_SELECT_MYCLUB_SEASON_RECORD(int accountID) {
    constexpr int key = +DATABASE_KEY::SELECT_MYCLUB_SEASON_RECORD;
    if (!DBLock::Lock(key)) return false;
    auto& query = dbMgr.Query(key, USEDB);
    query.Line("SELECT CardUID, CardTID");
    for (int i = 1; i <= GameRecord::counters; ++i) query.Line(", Rec{0:D2}", i);
    query.Line(" FROM GameRecord WHERE GameIndex = {0} AND GameMode = {1} AND GameSubMode = {2}", accountID, myClub,
               myClubSeason);
    bool isDone = dbMgr.ExecuteEx();
    // Reached after a failure too, since ExecuteEx answers false where a statement throws.
    DBLock::Unlock(key);
    return isDone;
}

#pragma once
#include <array>
#include <span>

#include "foundation/Singleton.h"
#include "foundation/records/DataBaseManager.h"

namespace Tavo::DB {
enum class DATABASE_KEY {
    DBKEY_BEGIN = 10000,
    CREATE_GAMERECORD,
    UPDATE_GAMERECORD,
    SELECT_MYCLUB_SEASON_RECORD,
    DBKEY_END
};

// What a card did, in the order of the record types of pitchers or batters.
struct GameRecord {
    static constexpr int counters = 18;

    int cardUID = 0, cardTID = 0;
    std::array<int, counters> rec{};
};

// The season records of the player's cards that stay on this machine.
class GlobalDataBase : public Singleton<GlobalDataBase> {
public:
    static constexpr const char* USEDB = "RLX3_LocaL_DataBase";

    // Hears of statements while no scene does.
    void OnReadDataBase(int key, DataBaseReader& reader) {}

    bool OnExec_CREATE_GAMERECORD();
    // Adds a match day's records to the stored ones: all of them or, answering false, none.
    bool OnExec_UPDATE_MYCLUB_SEASON_RECORD(int accountID, std::span<const GameRecord> records);
    // The read handler gets CardUID, CardTID and the counters of each card.
    bool OnExec_SELECT_MYCLUB_SEASON_RECORD(int accountID);

    DataBaseManager& dbMgr = DataBaseManager::Inst();

private:
    void WriteUpdate(int accountID, const GameRecord& record);
};
}  // namespace Tavo::DB

/*
 * Holds the records and pitcher stamina of one side as flat lists, which the AddRecord overloads
 * and AddPitcherStamina fill and Reset empties.
 */
#pragma once
#include <vector>

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "cards/records/StreakRecord.h"

namespace Match {
// AddRecord fills these fields by position, so their order matters.
struct xPlayerRecord {
    int cardUID = 0, cardTID = 0;
    int recordType = 0, recordValue = 0;
};
// It shares the names cardTID, recordType and recordValue with xPlayerRecord because one template
// updates both.
struct xStreakRecord {
    int cardTID = 0;
    int recordType = 0;
    StreakRecord::Value recordValue;
};
struct xPlayerValue {
    int cardTID = 0, statValue = 0;
};

// What a side's records have become since the service last heard of them: the latest value of each.
class TeamKeepData {
public:
    explicit TeamKeepData(int userID = 0) : userID(userID) {}

    // Assigning a fresh object empties all the lists at once and carries only userID over.
    void Reset() { *this = TeamKeepData(userID); }
    void AddRecord(int cardUID, int cardTID, BatterRecord::Type type, int value);
    void AddRecord(int cardUID, int cardTID, PitcherRecord::Type type, int value);
    void AddRecord(int cardTID, StreakRecord::Type type, StreakRecord::Value value);
    void AddPitcherStamina(int cardTID, int value);

    int userID;
    std::vector<xPlayerRecord> batterRecords, pitcherRecords;
    std::vector<xStreakRecord> streakRecords;
    std::vector<xPlayerValue> pitcherStamina;
};
}  // namespace Match

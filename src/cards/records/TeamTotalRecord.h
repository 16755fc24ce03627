#pragma once
#include "cards/records/TeamRecord.h"

// All plays of a team, whoever made them.
class TeamTotalRecord {
public:
    TeamTotalRecord(int userID, int teamTID)
        : userID(userID), teamTID(teamTID), batterRecords(userID, 0, teamTID), pitcherRecords(userID, 0, teamTID) {}

    void Reset() {
        batterRecords.Reset();
        pitcherRecords.Reset();
    }
    void Add(const BatterRecord& record) { batterRecords.Add(record); }
    void Add(const PitcherRecord& record) { pitcherRecords.Add(record); }
    void Add(const TeamRecord& record) {
        for (auto& batter : record.batterRecords) Add(*batter);
        for (auto& pitcher : record.pitcherRecords) Add(*pitcher);
    }

    int userID = 0;
    int teamTID = 0;
    BatterRecord batterRecords;
    PitcherRecord pitcherRecords;
};

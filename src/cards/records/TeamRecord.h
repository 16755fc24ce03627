#pragma once
#include <vector>

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "cards/records/StreakRecord.h"
#include "runtime/object/Shared.h"

// What the cards of a team did. A card is found by its uniqueID and its cardTID; a 0 stands for any.
class TeamRecord {
public:
    TeamRecord() = default;
    // Streaks are kept of the player's own team only.
    TeamRecord(int userID, int teamTID, bool isUser) : userID(userID), teamTID(teamTID), hasStreaks(isUser) {}

    void Reset();

    Shared<BatterRecord> FindBatterRecord(int uniqueID, int cardTID) const;
    Shared<PitcherRecord> FindPitcherRecord(int uniqueID, int cardTID) const;
    Shared<StreakRecord> FindStreakRecord(int uniqueID, int cardTID) const;
    // With isOverlapCheck it takes the place of the card's record.
    void InsertBatterRecord(Shared<BatterRecord> record, bool isOverlapCheck);
    void InsertPitcherRecord(Shared<PitcherRecord> record, bool isOverlapCheck);
    void InsertStreakRecord(Shared<StreakRecord> record, bool isOverlapCheck);
    void OnUpgrade(int uniqueID, int cardTID);  // what the card has done stays with its new design
    void RemoveBatterRecord(int uniqueID, int cardTID);
    void RemovePitcherRecord(int uniqueID, int cardTID);
    void RemoveStreakRecord(int uniqueID, int cardTID);
    // The card's record; a new one when it has none.
    Shared<BatterRecord> MakeBatterRecord(int uniqueID, int cardTID, int cardTeamTID);
    Shared<PitcherRecord> MakePitcherRecord(int uniqueID, int cardTID, int cardTeamTID);
    Shared<StreakRecord> MakeStreakRecord(int uniqueID, int cardTID, int cardTeamTID);
    // Adds to the card's record here, and gives that.
    Shared<BatterRecord> AddBatterRecord(const BatterRecord& record);
    Shared<PitcherRecord> AddPitcherRecord(const PitcherRecord& record);
    Shared<StreakRecord> CopyStreakRecord(const StreakRecord& record, bool isLastValue);  // takes its place

    // Append the records themselves, or copies.
    void GatherBatterRecord(std::vector<Shared<BatterRecord>>& target, bool isClone) const;
    void GatherPitcherRecord(std::vector<Shared<PitcherRecord>>& target, bool isClone) const;
    void GatherStreakRecord(std::vector<Shared<StreakRecord>>& target, bool isClone) const;
    // False when there are none.
    bool GatherBatterLineupRecord(std::vector<Shared<IRecord>>& records) const;
    bool GatherPitcherLineupRecord(std::vector<Shared<IRecord>>& records) const;
    bool GatherStreakLineupRecord(std::vector<Shared<IRecord>>& records) const;
    BatterRecord GetTeamBatterRecord() const;  // the sum of all
    PitcherRecord GetTeamPitcherRecord() const;
    void GatherHoldPitcherIDs(std::vector<int>& cardTIDs) const;  // appends those with a hold

    int userID = 0;
    int teamTID = 0;
    std::vector<Shared<BatterRecord>> batterRecords;
    std::vector<Shared<PitcherRecord>> pitcherRecords;
    std::vector<Shared<StreakRecord>> streakRecords;
    bool hasStreaks = false;
};

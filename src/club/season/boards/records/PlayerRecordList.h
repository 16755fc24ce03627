#pragma once
#include <span>
#include <vector>

#include "cards/records/IRecord.h"
#include "cards/records/PlayerRecord.h"
#include "runtime/object/Shared.h"

class PlayerBase;
class Roster;
class TeamRecord;

namespace MyClub::Season {
class ScheduleManager;

// The league's batters or its pitchers, as their table shows them: who is in it, in which order, with which columns.
class PlayerRecordList {
public:
    using Column = UnitEnum::PlayerRecord;
    struct Entry {
        int teamTID = 0;
        bool isOwn = false, isQualified = false;
        Shared<PlayerBase> pBase;
        Shared<IRecord> record;
    };

    PlayerRecordList() = default;
    PlayerRecordList(const ScheduleManager& league, RecordType kind);
    PlayerRecordList(const TeamRecord& team, const Roster& roster, RecordType kind);  // of one club, by rank

    std::span<const Column> columns() const;
    void ChangeSort(Column column);  // the same one again turns the order round
    bool isAscending() const;
    std::vector<Entry> Select(bool isQualifiedOnly) const;

    bool isBatter = true;
    bool isSecondPage = false, isAllTeams = false;
    Column sortColumn{};
    bool isReversed = false;

private:
    explicit PlayerRecordList(RecordType kind);
    void Add(const TeamRecord& team, const Roster& roster, int teamTID, bool isOwn, int teamGames);

    std::vector<Entry> entries;
    bool isByRank = false;  // in RecordOrder, which also tells equals apart
};
}  // namespace MyClub::Season

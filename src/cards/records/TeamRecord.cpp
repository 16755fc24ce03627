#include "cards/records/TeamRecord.h"

#include <algorithm>

namespace {
template <class List>
auto Position(List& records, int uniqueID, int cardTID) {
    return std::ranges::find_if(records, [&](auto& record) {
        return (uniqueID || cardTID) && (!uniqueID || record->uniqueID == uniqueID) &&
               (!cardTID || record->cardTID == cardTID);
    });
}

template <class Record>
Shared<Record> Find(const std::vector<Shared<Record>>& records, int uniqueID, int cardTID) {
    auto found = Position(records, uniqueID, cardTID);
    return found == records.end() ? Shared<Record>() : *found;
}

template <class Record>
void Remove(std::vector<Shared<Record>>& records, int uniqueID, int cardTID) {
    auto found = Position(records, uniqueID, cardTID);
    if (found != records.end()) records.erase(found);
}

template <class Record>
void Insert(std::vector<Shared<Record>>& records, Shared<Record> record, bool isOverlapCheck) {
    if (isOverlapCheck) Remove(records, record->uniqueID, record->cardTID);
    records.push_back(std::move(record));
}

template <class Record>
Shared<Record> Make(std::vector<Shared<Record>>& records, int uniqueID, int cardTID, int teamTID) {
    if (auto found = Find(records, uniqueID, cardTID)) return found;
    return records.emplace_back(MakeShared<Record>(uniqueID, cardTID, teamTID));
}

template <class Record>
Shared<Record> Add(std::vector<Shared<Record>>& records, const Record& record) {
    auto held = Find(records, record.uniqueID, record.cardTID);
    if (!held) return records.emplace_back(MakeShared<Record>(record));
    held->Add(record);
    return held;
}

template <class Record>
void Gather(const std::vector<Shared<Record>>& records, std::vector<Shared<Record>>& target, bool isClone) {
    for (auto& record : records) target.push_back(isClone ? MakeShared<Record>(*record) : record);
}

template <class Record>
bool GatherAll(const std::vector<Shared<Record>>& records, std::vector<Shared<IRecord>>& target) {
    target.assign(records.begin(), records.end());
    return !target.empty();
}

template <class Record>
Record Sum(const std::vector<Shared<Record>>& records, int userID, int teamTID) {
    Record sum(userID, 0, teamTID);
    for (auto& record : records)
        for (int i = 0; i < +Record::Type::RecordMax; ++i) sum.record[size_t(i)] += record->record[size_t(i)];
    return sum;
}
}  // namespace

void TeamRecord::Reset() {
    batterRecords.clear();
    pitcherRecords.clear();
    streakRecords.clear();
}

Shared<BatterRecord> TeamRecord::FindBatterRecord(int uniqueID, int cardTID) const {
    return Find(batterRecords, uniqueID, cardTID);
}

Shared<PitcherRecord> TeamRecord::FindPitcherRecord(int uniqueID, int cardTID) const {
    return Find(pitcherRecords, uniqueID, cardTID);
}

Shared<StreakRecord> TeamRecord::FindStreakRecord(int uniqueID, int cardTID) const {
    return Find(streakRecords, uniqueID, cardTID);
}

void TeamRecord::InsertBatterRecord(Shared<BatterRecord> record, bool isOverlapCheck) {
    Insert(batterRecords, std::move(record), isOverlapCheck);
}

void TeamRecord::InsertPitcherRecord(Shared<PitcherRecord> record, bool isOverlapCheck) {
    Insert(pitcherRecords, std::move(record), isOverlapCheck);
}

void TeamRecord::InsertStreakRecord(Shared<StreakRecord> record, bool isOverlapCheck) {
    if (hasStreaks) Insert(streakRecords, std::move(record), isOverlapCheck);
}

void TeamRecord::OnUpgrade(int uniqueID, int cardTID) {
    auto follow = [=](auto& records) {
        for (auto& record : records)
            if (record->uniqueID == uniqueID) record->cardTID = cardTID;
    };
    follow(batterRecords), follow(pitcherRecords), follow(streakRecords);
}

void TeamRecord::RemoveBatterRecord(int uniqueID, int cardTID) { Remove(batterRecords, uniqueID, cardTID); }

void TeamRecord::RemovePitcherRecord(int uniqueID, int cardTID) { Remove(pitcherRecords, uniqueID, cardTID); }

void TeamRecord::RemoveStreakRecord(int uniqueID, int cardTID) { Remove(streakRecords, uniqueID, cardTID); }

Shared<BatterRecord> TeamRecord::MakeBatterRecord(int uniqueID, int cardTID, int cardTeamTID) {
    return Make(batterRecords, uniqueID, cardTID, cardTeamTID);
}

Shared<PitcherRecord> TeamRecord::MakePitcherRecord(int uniqueID, int cardTID, int cardTeamTID) {
    return Make(pitcherRecords, uniqueID, cardTID, cardTeamTID);
}

Shared<StreakRecord> TeamRecord::MakeStreakRecord(int uniqueID, int cardTID, int cardTeamTID) {
    return hasStreaks ? Make(streakRecords, uniqueID, cardTID, cardTeamTID) : Shared<StreakRecord>();
}

Shared<BatterRecord> TeamRecord::AddBatterRecord(const BatterRecord& record) { return Add(batterRecords, record); }

Shared<PitcherRecord> TeamRecord::AddPitcherRecord(const PitcherRecord& record) { return Add(pitcherRecords, record); }

Shared<StreakRecord> TeamRecord::CopyStreakRecord(const StreakRecord& record, bool isLastValue) {
    auto held = MakeStreakRecord(record.uniqueID, record.cardTID, record.teamTID);
    if (held) record.CopyTo(*held, isLastValue);
    return held;
}

void TeamRecord::GatherBatterRecord(std::vector<Shared<BatterRecord>>& target, bool isClone) const {
    Gather(batterRecords, target, isClone);
}

void TeamRecord::GatherPitcherRecord(std::vector<Shared<PitcherRecord>>& target, bool isClone) const {
    Gather(pitcherRecords, target, isClone);
}

void TeamRecord::GatherStreakRecord(std::vector<Shared<StreakRecord>>& target, bool isClone) const {
    Gather(streakRecords, target, isClone);
}

bool TeamRecord::GatherBatterLineupRecord(std::vector<Shared<IRecord>>& records) const {
    return GatherAll(batterRecords, records);
}

bool TeamRecord::GatherPitcherLineupRecord(std::vector<Shared<IRecord>>& records) const {
    return GatherAll(pitcherRecords, records);
}

bool TeamRecord::GatherStreakLineupRecord(std::vector<Shared<IRecord>>& records) const {
    return GatherAll(streakRecords, records);
}

BatterRecord TeamRecord::GetTeamBatterRecord() const { return Sum(batterRecords, userID, teamTID); }

PitcherRecord TeamRecord::GetTeamPitcherRecord() const { return Sum(pitcherRecords, userID, teamTID); }

void TeamRecord::GatherHoldPitcherIDs(std::vector<int>& cardTIDs) const {
    for (auto& record : pitcherRecords)
        if (record->GetRecord(PitcherRecord::Type::Hold) > 0) cardTIDs.push_back(record->cardTID);
}

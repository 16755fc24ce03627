#include "cards/records/TotalRecord.h"

template <class Record>
static Record Sum(const TotalRecord& total, const Record* game, const Record* season) {
    Record sum(total.uniqueID, total.cardTID, total.teamTID);
    for (const Record* record : {game, season})
        for (size_t i = 0; record && i < sum.record.size(); ++i) sum.record[i] += record->record[i];
    return sum;
}

void TotalRecord::Reset() { *this = TotalRecord(uniqueID, cardTID, teamTID); }

void TotalRecord::SetBatterRecord(const BatterRecord* game, Shared<BatterRecord> season) {
    gameBatter = game;
    seasonBatter = std::move(season);
    realRecord = {};
}

void TotalRecord::SetRecord(const PitcherRecord* game, Shared<PitcherRecord> season) {
    gamePitcher = game;
    seasonPitcher = std::move(season);
}

void TotalRecord::SetRecord(Shared<RealRecord> record) {
    SetBatterRecord(nullptr, {});
    realRecord = std::move(record);
}

BatterRecord TotalRecord::batter() const { return Sum<BatterRecord>(*this, gameBatter, seasonBatter.get()); }

PitcherRecord TotalRecord::pitcher() const { return Sum<PitcherRecord>(*this, gamePitcher, seasonPitcher.get()); }

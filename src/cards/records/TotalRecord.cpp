#include "cards/records/TotalRecord.h"

template <class Record>
static Record Sum(const TotalRecord& total, const Shared<Record>& game, const Shared<Record>& season) {
    Record sum(total.uniqueID, total.cardTID, total.teamTID);
    for (auto* record : {game.get(), season.get()})
        for (size_t i = 0; record && i < sum.record.size(); ++i) sum.record[i] += record->record[i];
    return sum;
}

void TotalRecord::Reset() { *this = TotalRecord(uniqueID, cardTID, teamTID); }

void TotalRecord::SetBatterRecord(Shared<BatterRecord> game, Shared<BatterRecord> season) {
    gameBatter = std::move(game);
    seasonBatter = std::move(season);
    realRecord = {};
}

void TotalRecord::SetRecord(Shared<PitcherRecord> game, Shared<PitcherRecord> season) {
    gamePitcher = std::move(game);
    seasonPitcher = std::move(season);
}

void TotalRecord::SetRecord(Shared<RealRecord> record) {
    SetBatterRecord({}, {});
    realRecord = std::move(record);
}

BatterRecord TotalRecord::batter() const { return Sum(*this, gameBatter, seasonBatter); }

PitcherRecord TotalRecord::pitcher() const { return Sum(*this, gamePitcher, seasonPitcher); }
